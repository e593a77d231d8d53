namespace InGame.Actor;

/// <summary>Flies into the thick of it, and back to where he left his flag.</summary>
public class AssaultJumper : Unit
{
    /// <summary>Flights since he planted the flag.</summary>
    public int CurrentFlightAssaultUseCount { get; set; }

    public bool CanReturnFlightAssault => CurrentFlightAssaultUseCount > (this.Has(SquadModuleType.ManueverAssault) ? 1 : 0);
}
