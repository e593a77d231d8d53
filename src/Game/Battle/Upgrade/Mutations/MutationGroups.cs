namespace InGame;

public abstract class SurvivalMutation(MutationModuleInfo info) : MutationModule(info);

public abstract class RevelationMutation(MutationModuleInfo info) : MutationModule(info);

public abstract class AdaptationMutation(MutationModuleInfo info) : MutationModule(info);

public abstract class PredationMutation(MutationModuleInfo info) : MutationModule(info);

/// <summary>A mutation whose effect piles up.</summary>
public abstract class BrutalityMutation(MutationModuleInfo info) : MutationModule(info)
{
    /// <summary>Lets the pile fall back to nothing.</summary>
    public virtual void Reset() => OnReset();

    protected virtual void OnReset() => AllClear();
}
