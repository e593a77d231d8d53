namespace InGame;

/// <summary>A chip that is more than a number, at work on its troop. Mark the class with <see cref="ModuleForAttribute"/>.</summary>
public class BaseUpgradeChipModule(UpgradeChipModuleInfo info) : ActorModule<UpgradeChipModuleInfo>(info)
{
    public IReadOnlyList<float> EffectValues => Info.EffectValues;
}

public sealed class UpgradeChipModuleInfo(IReadOnlyList<float> effectValues, IReadOnlyList<float> gachaValues) : IActorModuleInfo
{
    /// <summary>First those that every chip of its grade has, then those that this one has rolled.</summary>
    public IReadOnlyList<float> EffectValues { get; } = [.. effectValues, .. gachaValues];
}
