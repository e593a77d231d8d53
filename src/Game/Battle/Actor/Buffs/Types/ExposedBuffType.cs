namespace InGame.Actor;

/// <summary>Its bearer takes more critical hits. The first of several that ends takes the effect of all along.</summary>
public class ExposedBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    private const float CritTakenChanceStatValue = 5f;

    private StatContainer<ExternalStatType> Source => Actor.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(ExposedBuffType));

    public override void OnAddBuff(Buff buff) => Source.SetValue(ExternalStatType.CritTakenChance, CritTakenChanceStatValue);

    public override void OnRemoveBuff(Buff buff) => Source.Reset();
}
