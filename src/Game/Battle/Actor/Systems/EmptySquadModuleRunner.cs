/*
 * Fills the place of a runner where there is nothing to run; it keeps no actor, so a single
 * instance can serve all of them.
 */
namespace InGame.Actor.System;

/// <summary>For actors that squad modules don't concern.</summary>
public class EmptySquadModuleRunner : ISquadModuleRunner
{
    public static EmptySquadModuleRunner Instance { get; } = new();

    public IReadOnlyDictionary<SquadModuleType, BaseSquadModuleRunner> Runners { get; } =
        new Dictionary<SquadModuleType, BaseSquadModuleRunner>();

    public void Initialize(IActionActor actor, SquadModuleSystem? squadModuleSystem) { }

    public void Release() { }
}
