/*
 * Keeps one actor's runners in step with the modules of its player's squad. Initialize must come
 * first: it sets the actor, equips what the squad already has and then starts listening. From then
 * on each squad module event of the same owner leads to Equip, Remove or ChangeLevel. A runner is
 * held twice, in the dictionary by its type and in the actor's ModuleSystem, so both must change
 * together.
 */
using static InGame.SquadModuleEvent;

namespace InGame.Actor.System;

/// <summary>Runs the squad modules of a player on one actor: those that were taken before it came, and all that follow.</summary>
public class SquadModuleRunnerSystem : ISquadModuleRunner
{
    private readonly Dictionary<SquadModuleType, BaseSquadModuleRunner> _runners = [];

    private IActionActor? _actor;

    public IReadOnlyDictionary<SquadModuleType, BaseSquadModuleRunner> Runners => _runners;

    private IActionActor Actor => _actor ?? throw new InvalidOperationException("The actor has not begun its life");

    /// <returns>null for a module that needs no runner: whatever it changes asks for its values</returns>
    public static BaseSquadModuleRunner? CreateSquadModule(SquadModuleInfo info) =>
        ModuleCatalog<SquadModuleType, SquadModuleInfo, BaseSquadModuleRunner>.Create(info.Id, info);

    public void Initialize(IActionActor actor, SquadModuleSystem? squadModuleSystem)
    {
        _actor = actor;

        // By their numbers: a weapon comes before the modules that need it in hand.
        foreach (var info in squadModuleSystem?.SquadModuleInfos.Values ?? [])
        {
            if (info.IsEquipped)
                Equip(info);
        }
        GameSystem.Instance.InGameEvent.AddListener(OnInGameEvent, (int)InGameEventType.SquadModule);
    }

    public void Release()
    {
        _runners.Clear();
        GameSystem.Instance.InGameEvent.RemoveListener(OnInGameEvent);
    }

    private void OnInGameEvent(InGameEventType type, object[] args)
    {
        // Events of other players' squads arrive here too, so the owner decides. Actor, which
        // throws before Initialize, is read only once the arguments have matched.
        if (args is not [SquadModuleEvent change] || change.OwnerPlayerId != Actor.OwnerPlayerId)
            return;

        switch (change.State)
        {
            case SquadModuleState.Equip:
                Equip(change.Info);
                break;
            case SquadModuleState.Remove:
                Remove(change.Info);
                break;
            case SquadModuleState.ChangeLevel:
                ChangeLevel(change.Info);
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(args), change.State, null);
        }
    }

    private void Equip(SquadModuleInfo info)
    {
        // Asks for the target the module acts on, not the one it is offered for. A module that
        // fails here or has no runner never enters the dictionary, which is why Remove and
        // ChangeLevel quietly skip unknown types.
        if (!SquadModuleSystem.CanAddActor(info.Id, Actor, isCheckAppear: false) || CreateSquadModule(info) is not { } runner)
            return;
        // Throws on a type that is already there: a module must be removed before it is equipped
        // again.
        _runners.Add(info.Id, runner);
        Actor.ActorSystems.ModuleSystem.AddModule(runner, isReconnect: false);
        Log.Info($"Equip: {info.Id}");
    }

    private void Remove(SquadModuleInfo info)
    {
        if (!_runners.Remove(info.Id, out var runner))
            return;
        Actor.ActorSystems.ModuleSystem.RemoveModule(runner);
        Log.Info($"Remove: {info.Id}");
    }

    private void ChangeLevel(SquadModuleInfo info)
    {
        if (!_runners.TryGetValue(info.Id, out var runner))
            return;
        // The level is already the new one, because SquadModuleSystem raises it before it
        // announces the change.
        runner.ChangeLevel(info.Level);
        Log.Info($"ChangeLevel: {info.Id}");
    }
}
