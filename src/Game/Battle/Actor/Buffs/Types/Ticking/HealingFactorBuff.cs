namespace InGame.Actor;

/// <summary>Heals its bearer by a share of its maximum HP, twice a second.</summary>
public class HealingFactorBuff(BuffModuleInfo info, float interval) : TickingBuff(info, interval)
{
    protected override void Tick() => Actor.HealRatio(Info.Buff.StatValue / 100f);
}
