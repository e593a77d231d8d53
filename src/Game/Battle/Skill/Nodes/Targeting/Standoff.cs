namespace Quarnel;

/// <summary>How near an enemy who shoots comes to his target. At one distance for all they would queue in a column.</summary>
internal sealed class Standoff(IActionActor shooter)
{
    private const float ShortestShot = 3f;

    /// <summary>Of his reach.</summary>
    private const float NearestShare = 0.55f;

    private const float Room = 1.5f;

    /// <summary>Of his reach; none while he stands.</summary>
    private float? _share;

    /// <summary>He stops at a distance of his own, beside nobody. Once there, he shoots as far as he can.</summary>
    public bool IsReached(float gap, float reach)
    {
        if (reach < ShortestShot || GameSystem.Instance.InGameModeBase?.IsEnemyUnit(shooter) != true)
            return gap <= reach;
        if (gap > reach)
            _share ??= Dice.Range(NearestShare, 1f);
        if (gap > reach * (_share ?? 1f) || (_share != null && gap > reach * NearestShare && StandsBesideSomebody()))
            return false;
        _share = null;
        return true;
    }

    private bool StandsBesideSomebody()
    {
        foreach (var other in GameSystem.Instance.ActionActorContainer.ByTeam[shooter.Info.Team].Values)
        {
            if (other != shooter && other.State.CurrentState != ActorStateType.Move
                && other.Position.GroundDistance(shooter.Position) < Room)
                return true;
        }
        return false;
    }
}
