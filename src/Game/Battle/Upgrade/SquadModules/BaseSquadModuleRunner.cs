namespace InGame;

/// <summary>A squad module at work on one actor.</summary>
public abstract class BaseSquadModuleRunner(SquadModuleInfo info) : Actor.ActorModule<SquadModuleInfo>(info);
