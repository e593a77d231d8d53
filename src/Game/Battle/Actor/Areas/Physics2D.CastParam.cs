namespace InGame;

public static partial class Physics2D
{
    /// <summary>One area query, as <see cref="CastParamBuilder{TShape}"/> makes it.</summary>
    public struct CastParam<TShape> where TShape : struct, IShape
    {
        /// <summary>Refilled by the query, and its answer.</summary>
        public List<int> HitIds { get; set; }

        public TShape Shape { get; set; }

        public int LimitCount { get; set; }

        /// <summary>Whether chance decides who remains within the limit.</summary>
        public bool Random { get; set; }

        public CastFilter Filter { get; set; }
    }

    /// <param name="HitIds">the query's own list: it holds until the next query that uses it</param>
    public readonly record struct CastResult(List<int>? HitIds)
    {
        public bool IsHit => HitIds is { Count: > 0 };
    }
}
