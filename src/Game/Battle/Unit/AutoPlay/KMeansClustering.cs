/*
 * Groups points around three moving centres, by turns giving each point to its nearest centre and
 * moving each centre to the mean of its points. Run ends when no centre moves any more, or after
 * 100 rounds. The result stays in clusters until the next Run, which clears it.
 */
namespace Quarnel;

/// <summary>Finds the three places about which points crowd.</summary>
public class KMeansClustering
{
    private const int k = 3;
    private const int maxIterations = 100;

    private float maxDistance = 1f;
    private List<DataPoint> dataPoints = [];

    public List<Cluster> clusters { get; } = [];

    /// <param name="dataPoints">at least one</param>
    /// <param name="maxDistance">a point farther than this from every centre belongs to none</param>
    public void Run(List<DataPoint> dataPoints, float maxDistance)
    {
        (this.dataPoints, this.maxDistance) = (dataPoints, maxDistance);
        clusters.Clear();
        // Each centre starts on a random point, and the same point may be drawn twice. There are
        // always three clusters, even for a single point, so some may stay empty.
        for (var i = 0; i < k; i++)
            clusters.Add(new Cluster(dataPoints[Dice.Range(0, dataPoints.Count)].position));
        for (var i = 0; i < maxIterations; i++)
        {
            AssignPoints();
            if (!UpdateCentroids())
                return;
        }
    }

    private void AssignPoints()
    {
        foreach (var cluster in clusters)
            cluster.points.Clear();
        foreach (var point in dataPoints)
        {
            var (nearest, distance) = (0, float.PositiveInfinity);
            for (var i = 0; i < clusters.Count; i++)
            {
                // Squares are compared to spare the root, so the limit below is squared too. On a
                // tie the lower index wins.
                var squared = Vector2.DistanceSquared(clusters[i].centroid, point.position);
                if (squared < distance)
                    (nearest, distance) = (i, squared);
            }
            // Such a point pulls on no centre in this round, but is tried again in the next. One
            // exactly at the limit still belongs.
            if (distance > maxDistance * maxDistance)
                continue;
            point.clusterId = nearest;
            clusters[nearest].points.Add(point);
        }
    }

    /// <returns>whether any has moved</returns>
    private bool UpdateCentroids()
    {
        var hasMoved = false;
        foreach (var cluster in clusters)
        {
            // An empty cluster keeps its centre, and the division by zero below is avoided.
            if (cluster.points.Count == 0)
                continue;
            var sum = Vector2.Zero;
            foreach (var point in cluster.points)
                sum += point.position;
            var mean = sum / cluster.points.Count;
            // A squared distance, so moves under 0.00001 count as standing still and let Run end.
            if (Vector2.DistanceSquared(mean, cluster.centroid) < 1e-10f)
                continue;
            // Points at (0, 0) and (2, 0) put the centre at (1, 0).
            cluster.centroid = mean;
            hasMoved = true;
        }
        return hasMoved;
    }
}

public class DataPoint(Vector2 position)
{
    public Vector2 position { get; } = position;

    /// <summary>-1 while it belongs to none.</summary>
    public int clusterId { get; set; } = -1;
}

/// <summary>
/// A centre and the points nearest to it, which AssignPoints clears and fills again each round.
/// </summary>
public class Cluster(Vector2 centroid)
{
    public Vector2 centroid { get; set; } = centroid;

    public List<DataPoint> points { get; } = [];
}
