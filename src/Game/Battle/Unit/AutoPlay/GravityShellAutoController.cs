/*
 * Aims at the centre of the largest of three clusters of enemies in range. The clusters start from
 * random enemies, so the same field may give another point the next time.
 */
namespace InGame.Actor.System;

/// <summary>Fires into the thick of the enemies.</summary>
public class GravityShellAutoController(Unit actor, ActionSkillStatus actionSkill) : DragActionSkillAutoController(actor, actionSkill)
{
    private readonly KMeansClustering _clustering = new();
    private readonly List<DataPoint> _dataPoints = [];

    protected override Target? GetTarget(Candidates enemies, float atkRange)
    {
        // Shortens the list in place. The check after it matters, as the clustering needs at least
        // one point.
        ActorHelper.SkillTargetSearch.InSearchRange(enemies, Actor.Position, atkRange);
        if (enemies.Count == 0)
            return null;
        _dataPoints.Clear();
        foreach (var enemy in enemies)
            _dataPoints.Add(new DataPoint(enemy.Position.XZO()));
        // Half the skill's extent is the limit, so enemies farther from a centre don't count
        // towards it.
        _clustering.Run(_dataPoints, ActionSkill.Extent[0] / 2f);

        var largest = _clustering.clusters[0];
        foreach (var cluster in _clustering.clusters)
        {
            // Of equal clusters the first stays.
            if (cluster.points.Count > largest.points.Count)
                largest = cluster;
        }
        return new Target(largest.centroid.XOY());
    }
}
