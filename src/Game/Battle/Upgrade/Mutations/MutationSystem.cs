/*
 * Keeps one actor's list of running mutation modules in step with its module system. Initialize
 * must come first, since adding or removing throws while there is no actor. AddMutation creates a
 * module, starts it through the module system and lists it, one for each mutation type.
 * RemoveMutation also strikes the type from the troop's settings, while Release stops the modules
 * and leaves the settings as they are.
 */
namespace InGame.Actor.System;

/// <summary>Runs a troop's mutations on its actor, and notes them in the troop's settings for its next spawn.</summary>
public class MutationSystem
{
    private readonly List<MutationModule> _currentMutations = [];

    private IActionActor? _actor;

    public IReadOnlyList<MutationModule> CurrentMutations => _currentMutations;

    private IActionActor Actor => _actor ?? throw new InvalidOperationException("The actor has not begun its life");

    public void Initialize(IActionActor actor) => _actor = actor;

    public void Release()
    {
        // Remove shortens the list itself, so a foreach would break here; taking the first until
        // none is left does not.
        while (_currentMutations is [var first, ..])
            Remove(first);
    }

    public MutationModule? GetMutation(MutationType mutationId) =>
        _currentMutations.Find(module => module.Info.Mutation.Type == mutationId);

    /// <param name="isReconnect">the troop's settings have it already</param>
    public void AddMutation(UserData.Mutation mutation, bool isReconnect)
    {
        if (GetMutation(mutation.Type) != null)
        {
            Log.Error($"Already exist mutation : {mutation.Type}");
            return;
        }
        var module = MutationFactory.Create(mutation);
        Actor.ActorSystems.ModuleSystem.AddModule(module, isReconnect);
        _currentMutations.Add(module);
        if (!isReconnect)
            Actor.GetTroopSettings()?.Mutations.Add(mutation);
    }

    public void RemoveMutation(MutationType mutationId)
    {
        if (GetMutation(mutationId) is { } module)
            Remove(module);
        // Done even when no such module is running, so that a saved entry can't bring the mutation
        // back.
        Actor.GetTroopSettings()?.Mutations.RemoveAll(saved => saved.Type == mutationId);
    }

    public void CheatAddMutation(UserData.Mutation mutation) => AddMutation(mutation, isReconnect: false);

    public void CheatRemoveMutation(MutationType mutationId) => RemoveMutation(mutationId);

    private void Remove(MutationModule module)
    {
        _currentMutations.Remove(module);
        Actor.ActorSystems.ModuleSystem.RemoveModule(module);
    }
}
