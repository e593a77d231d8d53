namespace InGame.Effect;

/// <summary>Shows how many marks the actor has on whom its effect sits.</summary>
public sealed class MarkingCount(WorldText txtCount) : Component
{
    private IActionActor? _actor;
    private int _buffCount;

    protected override void OnEnable() => (_actor, _buffCount) = (Object.GetInParents<IActionActor>(), -1);

    protected override void OnUpdate()
    {
        if (_actor == null)
            return;
        var count = Math.Max(1, FangTracker.CountMarks(_actor)); // the last one fades out as what it was
        if (count != _buffCount)
            (_buffCount, txtCount.Text) = (count, count.ToString());
    }
}
