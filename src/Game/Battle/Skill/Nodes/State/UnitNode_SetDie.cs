namespace Quarnel;

/// <summary>Kills the actor at once.</summary>
public sealed class UnitNode_SetDie : UnitNode_Base
{
    /// <summary>Leaves it to its main tree instead, which lets it die with all that belongs to that.</summary>
    public SharedBool? IsRequestDieSequenceOnBt { get; init; }

    protected override NodeStatus OnUpdate()
    {
        if (IsRequestDieSequenceOnBt is { Value: true })
            Actor.Kill();
        else
            Actor.ForceKill();
        return NodeStatus.Success;
    }
}
