namespace InGame;

// How long a warning must last so that nobody is hit who heeds it.
public sealed partial class DangerZone
{
    /// <summary>To notice it and to drag.</summary>
    private const float ReactionSeconds = 0.9f;

    /// <summary>One hand drags one troop at a time.</summary>
    private const float SecondsPerFurtherTroop = 0.6f;
    private const int MostFurtherTroops = 2;
    private const float SlowestTroopSpeed = 1.9f;
    private const float WidestTroopRadius = 0.4f;

    /// <summary>To be added to a warning of a fixed length: fingers don't get faster when the battle does.</summary>
    public static float SecondsForHaste => ReactionSeconds * (GameSystem.Instance.TimeScale.GetHaste() - 1f);

    /// <summary>
    /// How long before its blow an area must be shown, so that all troops who stand in it can be dragged out, however fast the
    /// battle runs. Who has only just been moved can't be moved again at once: he needs longer.
    /// </summary>
    public static float GetSecondsToEscape(Physics2D.IShape area)
    {
        var (caught, rest) = (0, 0f);
        foreach (var troop in GameSystem.Instance.InGameModeBase!.SubAliveUnits)
        {
            var (place, secondsToIt) = FindNextStop(troop);
            if (!Physics2D.IsInner(area, place, troop.SizeRadius))
                continue;
            caught++;
            rest = MathF.Max(rest, secondsToIt + troop.Info.MaxMoveCoolTime - troop.Info.MoveCoolTime);
        }
        var haste = GameSystem.Instance.TimeScale.GetHaste();
        var drags = ReactionSeconds + (Math.Clamp(caught - 1, 0, MostFurtherTroops) * SecondsPerFurtherTroop);
        var lastDrag = rest + (SecondsPerFurtherTroop * haste);
        return MathF.Max(drags * haste, lastDrag) + ((ShapeOf(area).Depth + WidestTroopRadius) / SlowestTroopSpeed);
    }

    /// <summary>Where the player has sent him, or else where he stands. Nobody rests while he walks.</summary>
    private static (Vector3 Place, float Seconds) FindNextStop(IActionActor troop)
    {
        if (troop is not Unit { State: { CurrentState: ActorStateType.Move } state, NavMeshAgent.Destination: var goal })
            return (troop.Position, 0f);
        var seconds = goal.GroundDistance(troop.Position) / MathF.Max(troop.Info.MoveSpeed, SlowestTroopSpeed);
        return (state.IsCommand ? goal : troop.Position, seconds);
    }
}
