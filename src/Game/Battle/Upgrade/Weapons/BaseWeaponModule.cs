namespace InGame;

/// <summary>What a weapon has learned, at work on its bearer.</summary>
public abstract class BaseWeaponModule(BaseWeaponModule.WeaponModuleInfo info) : Actor.ActorModule<BaseWeaponModule.WeaponModuleInfo>(info)
{
    public IReadOnlyList<float> EffectValues => Info.EffectValues;

    public class WeaponModuleInfo(IReadOnlyList<float> effectValues) : Actor.IActorModuleInfo
    {
        public IReadOnlyList<float> EffectValues { get; } = effectValues;
    }
}
