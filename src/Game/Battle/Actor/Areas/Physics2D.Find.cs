namespace InGame;

public static partial class Physics2D
{
    private static readonly List<int> _foundIds = [];
    private static readonly List<IActionActor> _everybody = [];

    /// <summary>Who stands in a circle on the ground and passes the filter: a new list, in the order of the registry.</summary>
    public static List<IActionActor> FindInCircle(Vector3 center, float radius, CastFilter filter)
    {
        var shape = new CircleShape(center.XZO(), radius);
        Cast(new CastParam<CircleShape> { Shape = shape, Filter = filter, HitIds = _foundIds, LimitCount = int.MaxValue });
        var found = new List<IActionActor>(_foundIds.Count);
        GameSystem.Instance.ActionActorContainer.Collect(_everybody);
        foreach (var actor in _everybody)
        {
            if (_foundIds.Contains(actor.Id))
                found.Add(actor);
        }
        _everybody.Clear();
        return found;
    }

    /// <summary>Who stands in a shape and passes the filter, for an attack: targets stay safe while some of them die.</summary>
    public static Target[] FindTargets<TShape>(TShape shape, CastFilter filter) where TShape : struct, IShape
    {
        Cast(new CastParam<TShape> { Shape = shape, Filter = filter, HitIds = _foundIds, LimitCount = int.MaxValue });
        return [.. _foundIds.Select(static id => GameSystem.Instance.ActionActorContainer.Get(id)!.Self)];
    }
}
