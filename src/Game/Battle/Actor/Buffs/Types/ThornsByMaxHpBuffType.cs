namespace InGame.Actor;

/// <summary>Gives its bearer thorns that grow with its maximum HP.</summary>
public class ThornsByMaxHpBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    public override void OnAddBuff(Buff buff)
    {
        var thorns = BuffInfoFactory.Thorns(Actor.Info.MaxHp * buff.StatValue / 100f, buff.Info.Duration, buff.Info.Arg?.ToString());
        Actor.ActorSystems.BuffSystem.AddBuff(buff.CasterId, thorns, 0);
    }
}
