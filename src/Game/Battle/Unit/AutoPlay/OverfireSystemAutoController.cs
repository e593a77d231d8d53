/*
 * Tries eight directions around the unit and aims into the 90 degree arc that holds the most
 * enemies. GetTarget narrows the candidates, sets up one query and casts it once for each
 * direction. All casts share that query and the list that receives the hit ids.
 */
namespace InGame.Actor.System;

/// <summary>Fires where most enemies stand in one direction.</summary>
public class OverfireSystemAutoController(Unit actor, ActionSkillStatus actionSkill) : DragActionSkillAutoController(actor, actionSkill)
{
    private const float ShareOfRange = 0.8f;
    private const float Angle = 90f;

    private static readonly Vector2[] Directions =
        [new(1f, 0f), new(1f, -1f), new(0f, -1f), new(-1f, -1f), new(-1f, 0f), new(-1f, 1f), new(0f, 1f), new(1f, 1f)];

    private readonly List<int> _hitIds = [];
    private readonly Physics2D.CastParamBuilder<Physics2D.ArcShape> _query = new(default);

    protected override Target? GetTarget(Candidates enemies, float atkRange)
    {
        // The candidates shrink to 80% of the range, at range 10 to 8, though the arcs below reach
        // all of it.
        ActorHelper.SkillTargetSearch.InSearchRange(enemies, Actor.Position, ShareOfRange * atkRange);
        _query.SetMyTeam(Actor.Info.Team).SetTargetLayer(ActionSkill.Data.TargetLayers).SetRefList(_hitIds);
        var (most, first) = (0, -1);
        foreach (var direction in Directions)
        {
            _query.Shape = new Physics2D.ArcShape(Actor.Position.XZO(), direction, atkRange, Angle);
            // A tie keeps the earlier direction: of 2, 3 and 3 hits the second wins. Count and id
            // are taken at once, as the next cast uses the same list.
            if (Physics2D.Cast(_query.Build(), enemies).IsHit && _hitIds.Count > most)
                (most, first) = (_hitIds.Count, _hitIds[0]);
        }
        return most > 0 ? new Target(first) : null;
    }
}
