namespace InGame.Actor.System;

/// <summary>For actors that squad modules don't concern.</summary>
public class EmptySquadModuleRunner : ISquadModuleRunner
{
    public IReadOnlyDictionary<SquadModuleType, BaseSquadModuleRunner> Runners { get; private set; } =
        new Dictionary<SquadModuleType, BaseSquadModuleRunner>();

    public void Initialize(IActionActor actor, SquadModuleSystem? squadModuleSystem) =>
        Runners = new Dictionary<SquadModuleType, BaseSquadModuleRunner>();

    public void Release() { }
}
