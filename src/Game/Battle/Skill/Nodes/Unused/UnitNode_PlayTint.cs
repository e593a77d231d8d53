using Config;

namespace Quarnel;

/// <summary>Lets a colour run over the actor.</summary>
public sealed class UnitNode_PlayTint : UnitNode_Base
{
    public TintType TintType { get; init; }

    protected override NodeStatus OnUpdate()
    {
        Actor.View.PlayTint(TintType);
        return NodeStatus.Success;
    }
}
