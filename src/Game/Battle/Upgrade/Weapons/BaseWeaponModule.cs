namespace InGame;

/// <summary>What a weapon has learned, at work on its bearer. Many only carry values that a skill asks for, and need no class.</summary>
public class BaseWeaponModule(WeaponModuleInfo info) : ActorModule<WeaponModuleInfo>(info)
{
    public IReadOnlyList<float> EffectValues => Info.EffectValues;
}

public sealed record WeaponModuleInfo(IReadOnlyList<float> EffectValues) : IActorModuleInfo;
