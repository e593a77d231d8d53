namespace InGame;

/// <summary>Asks again and again which enemies stand in a shape, without making garbage.</summary>
public sealed class AreaSearch
{
    private readonly Physics2D.CastFilter _filter = new();
    private readonly List<int> _hitIds = [];
    private readonly List<IActionActor> _found = [];

    /// <returns>its own list, good until the next question</returns>
    public IReadOnlyList<IActionActor> Find<TShape>(TShape shape, IActionActor asker, Layer layers) where TShape : struct, Physics2D.IShape
    {
        Physics2D.Cast(new Physics2D.CastParam<TShape>
        {
            Shape = shape,
            Filter = _filter.SetMyTeam(asker.Info.Team).SetTargetLayer(layers),
            HitIds = _hitIds,
            LimitCount = int.MaxValue,
        });
        _found.Clear();
        foreach (var id in _hitIds)
            _found.Add(GameSystem.Instance.ActionActorContainer.Get(id)!);
        return _found;
    }
}
