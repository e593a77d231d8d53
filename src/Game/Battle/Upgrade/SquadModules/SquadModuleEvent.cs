namespace InGame;

/// <summary>Comes with <see cref="InGameEventType.SquadModule"/>: a squad has gained, raised or lost a module.</summary>
public sealed record SquadModuleEvent(SquadModuleInfo Info, SquadModuleEvent.SquadModuleState State, int OwnerPlayerId)
{
    public enum SquadModuleState { Equip, Remove, ChangeLevel }
}
