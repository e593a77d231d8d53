namespace InGame.Actor.System;

/// <summary>Runs on one actor what the squad modules of its player do to it.</summary>
public interface ISquadModuleRunner
{
    IReadOnlyDictionary<SquadModuleType, BaseSquadModuleRunner> Runners { get; }

    void Initialize(IActionActor actor, SquadModuleSystem? squadModuleSystem);

    void Release();
}
