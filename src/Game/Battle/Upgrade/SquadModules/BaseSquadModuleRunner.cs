namespace InGame;

/// <summary>A squad module at work on one actor. Mark the class with <see cref="ModuleForAttribute"/>.</summary>
public abstract class BaseSquadModuleRunner(SquadModuleInfo info) : ActorModule<SquadModuleInfo>(info)
{
    /// <summary>Those of the module's present level.</summary>
    public IReadOnlyList<float> EffectValues { get; protected set; } = info.EffectValues;

    public void ChangeLevel(int level)
    {
        EffectValues = Info.EffectValues;
        OnChangeLevel(level);
    }

    protected virtual void OnChangeLevel(int level) { }
}
