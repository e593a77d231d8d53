namespace InGame;

public static partial class Physics2D
{
    private static readonly CircleCaster _circleCaster = new();
    private static readonly BoxCaster _boxCaster = new();
    private static readonly ArcCaster _arcCaster = new();
    private static readonly List<int> _teams = [];

    /// <summary>
    /// Who stands in a shape. Within a limit it is the last ones of the registry that remain, unless chance decides.
    /// </summary>
    /// <param name="targetActors">the only ones to look at</param>
    public static CastResult Cast<TShape>(CastParam<TShape> param, IReadOnlyList<IActionActor>? targetActors = null)
        where TShape : struct, IShape
    {
        var hits = param.HitIds;
        param.Filter.CollectFindTeams(_teams);
        switch (param.Shape)
        {
            case CircleShape circle:
                CircleCast(circle, hits, targetActors, _teams);
                break;
            case BoxShape box:
                BoxCast(box, hits, targetActors, _teams);
                break;
            case ArcShape arc:
                ArcCast(arc, hits, targetActors, _teams);
                break;
        }
        if (param.Random)
            hits.Mix();

        var kept = 0;
        for (var i = hits.Count - 1; i >= 0; i--)
        {
            if (kept < param.LimitCount && param.Filter.IsPass(hits[i]))
                kept++;
            else
                hits.RemoveAt(i);
        }
        return new CastResult(hits);
    }

    /// <summary>Refills the list with the ids of all in the circle, the teams apart without any filter.</summary>
    public static void CircleCast(
        CircleShape shape, List<int> results, IReadOnlyList<IActionActor>? targetActors, IReadOnlyList<int> wantTeams)
    {
        _circleCaster.SetShape(shape);
        _circleCaster.Cast(results, targetActors, wantTeams);
    }

    /// <inheritdoc cref="CircleCast"/>
    public static void BoxCast(
        BoxShape shape, List<int> results, IReadOnlyList<IActionActor>? targetActors, IReadOnlyList<int> wantTeams)
    {
        _boxCaster.SetShape(shape);
        _boxCaster.Cast(results, targetActors, wantTeams);
    }

    /// <inheritdoc cref="CircleCast"/>
    public static void ArcCast(
        ArcShape shape, List<int> results, IReadOnlyList<IActionActor>? targetActors, IReadOnlyList<int> wantTeams)
    {
        _arcCaster.SetShape(shape);
        _arcCaster.Cast(results, targetActors, wantTeams);
    }

    /// <summary>Whether a disc reaches into the shape.</summary>
    public static bool IsInner(IShape? shape, Vector2 position, float radius) => shape switch
    {
        CircleShape circle => _circleCaster.IsInner(circle, position, radius),
        BoxShape box => _boxCaster.IsInner(box, position, radius),
        ArcShape arc => _arcCaster.IsInner(arc, position, radius),
        _ => false,
    };

    /// <inheritdoc cref="IsInner(IShape?, Vector2, float)"/>
    public static bool IsInner(IShape? shape, Vector3 position, float radius) => IsInner(shape, position.XZO(), radius);
}
