namespace Quarnel;

/// <summary>Those on whom hits have landed: not who dodged, blocked or countered. Fails when that is nobody.</summary>
public sealed class Node_SetSharedVictimIds : ActionNode
{
    private readonly List<int> _victimIds = [];

    public required SharedHitInfoList HitInfoList { get; init; }

    public required SharedIntList VictimIds { get; init; }

    protected override NodeStatus OnUpdate()
    {
        _victimIds.Clear();
        for (var i = 0; i < HitInfoList.Value?.Count; i++)
        {
            if (HitInfoList.Value[i].Victim is { HasActor: true } victim)
                _victimIds.Add(victim.Id);
        }
        VictimIds.Value = _victimIds;
        return SuccessIf(_victimIds.Count > 0);
    }
}
