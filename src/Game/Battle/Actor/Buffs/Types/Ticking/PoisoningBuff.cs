namespace InGame.Actor;

/// <summary>Hurts its bearer every second.</summary>
public class PoisoningBuff(BuffModuleInfo info) : TickingBuff(info, interval: 1f)
{
    protected override void Tick() => BuffDamage.Deal(Actor, Info.BuffTypeId, Info.Buff.StatValue);
}
