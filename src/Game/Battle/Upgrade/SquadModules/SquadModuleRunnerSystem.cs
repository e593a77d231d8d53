namespace InGame.Actor.System;

/// <summary>Runs the squad modules of a player on one actor.</summary>
public class SquadModuleRunnerSystem : ISquadModuleRunner
{
    private readonly Dictionary<SquadModuleType, BaseSquadModuleRunner> _runners = [];

    public IReadOnlyDictionary<SquadModuleType, BaseSquadModuleRunner> Runners => _runners;

    public void Initialize(IActionActor actor, SquadModuleSystem? squadModuleSystem) { }

    public void Release() => _runners.Clear();
}
