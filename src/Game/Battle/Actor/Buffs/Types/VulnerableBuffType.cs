namespace InGame.Actor;

/// <summary>Its bearer takes more damage. The first of several that ends takes the effect of all along.</summary>
public class VulnerableBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info)
{
    private const float DamageTakenStatValue = 10f;

    private StatContainer<ExternalStatType> Source => Actor.Info.ExternalStatGroup.GetOrCreateStatContainer(nameof(VulnerableBuffType));

    public override void OnAddBuff(Buff buff) => Source.SetValue(ExternalStatType.DamageTaken, DamageTakenStatValue);

    public override void OnRemoveBuff(Buff buff) => Source.Reset();
}
