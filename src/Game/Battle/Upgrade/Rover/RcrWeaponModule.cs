namespace InGame;

public record RcrWeaponModuleInfo(IReadOnlyList<float> EffectValues) : IActorModuleInfo;

/// <summary>An upgrade of one of the rover's weapons. It only carries the values that the weapon reads.</summary>
public class RcrWeaponModule(RcrWeaponModuleInfo info) : ActorModule<RcrWeaponModuleInfo>(info)
{
    public new Rcr Actor => (Rcr)base.Actor;

    public IReadOnlyList<float> EffectValues => Info.EffectValues;
}

public static class RcrWeaponModuleFactory
{
    public static RcrWeaponModule Create(RcrWeaponModuleType moduleType, IReadOnlyList<float> effectValues) =>
        new(new RcrWeaponModuleInfo(effectValues));
}
