using Quarnel.Engine.Trees;

namespace Quarnel;

/// <summary>Does nothing, for as long as it is let. Orders that come meanwhile are lost.</summary>
public sealed class UnitNode_Hold : ActionNode
{
    protected override NodeStatus OnUpdate()
    {
        Tree.DropEvent(CommandSystem.MoveEvent);
        Tree.DropEvent(CommandSystem.SkillEvent);
        return NodeStatus.Running;
    }
}
