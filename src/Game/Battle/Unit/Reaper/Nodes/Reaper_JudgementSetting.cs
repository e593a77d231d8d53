namespace Quarnel;

/// <summary>Begins or ends a leap, in which he passes over everybody and nothing touches him.</summary>
public sealed class Reaper_JudgementSetting : UnitNode_Base<Reaper>
{
    private const string key = nameof(Reaper_JudgementSetting);

    public required SharedBool IsStart { get; init; }

    protected override void OnStart()
    {
        base.OnStart();
        SetLeaping(IsStart.Value);
    }

    /// <summary>A leap that is broken off never reaches the task that ends it.</summary>
    protected override void OnBehaviorCompleteAfterStart() => SetLeaping(false);

    private void SetLeaping(bool isLeaping)
    {
        Actor.SetCanBeTarget(!isLeaping, key);
        Actor.SetInvincible(isLeaping, key);
        Actor.ActorSystems.PhysicsSystem.SetMoveSystem(isLeaping ? MoveType.Transform : MoveType.NavMeshAgent);
    }
}
