namespace Quarnel.Playtest;

// He knows of a blow only what is drawn on the ground.
public sealed partial class ScriptedPlayer
{
    /// <summary>Beyond a troop's own edge. Who stops nearer has run back to his enemy before the blow lands.</summary>
    private const float SafetyMargin = 1f;
    private const float StepOfSearch = 0.5f;

    /// <summary>A shorter drag counts as called off.</summary>
    private const int ShortestDodgeSteps = 3;
    private const int LongestDodgeSteps = 9;
    private const int DodgeDirections = 16;

    /// <summary>A troop can't be put nearer to the ends of the field.</summary>
    private const float FieldPadding = 1f;

    private Task? TryDodge(InGameModeStage mode)
    {
        if (mode.ModeType != ModeType.Defense)
            return null;
        foreach (var troop in mode.SubAliveUnits.Where(troop => CanBeSent(troop) && _warnings.Touch(troop.Position, troop.SizeRadius)))
        {
            foreach (var place in PlacesAround(troop.Position))
            {
                if (mode.Map!.ClampPositionToFightArea(place, FieldPadding) == place
                    && !_warnings.Touch(place, troop.SizeRadius + SafetyMargin))
                    return Send(troop, place);
            }
        }
        return null;
    }

    private static bool CanBeSent(IActionActor troop) =>
        troop.Info.MoveCoolTime >= troop.Info.MaxMoveCoolTime && troop.Info.Stamina > 0f && !troop.State.IsCommand;

    /// <summary>The nearest first; of equally near ones, those that lead the enemy away from the rover.</summary>
    private static IEnumerable<Vector3> PlacesAround(Vector3 middle) =>
        from steps in Enumerable.Range(ShortestDodgeSteps, LongestDodgeSteps - ShortestDodgeSteps + 1)
        from turn in Enumerable.Range(0, DodgeDirections)
        let way = Vector3.UnitX.TurnedOnGround(360f * turn / DodgeDirections)
        orderby steps, way.X descending
        select middle + (way * steps * StepOfSearch);
}
