namespace Quarnel;

/// <summary>Keeps the actor from acting, at most until this tree ends.</summary>
public sealed class UnitNode_SetCanAct : UnitNode_Base
{
    public required SharedBool CanAct { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.SetCanAct(CanAct.Value, this, immediateCancelBt: false);
        return NodeStatus.Success;
    }

    protected override void OnBehaviorCompleteAfterStart() => Actor.SetCanAct(true, this, immediateCancelBt: false);
}
