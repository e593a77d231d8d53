namespace Quarnel;

/// <summary>Does nothing, for as long as it is let.</summary>
public sealed class UnitNode_Hold : UnitNode_Base
{
    protected override NodeStatus OnUpdate()
    {
        // An order that came on its way in the very moment of the blow goes back to those that wait.
        if (Tree.HasEvents)
        {
            Tree.DropEvent(CommandSystem.MoveEvent);
            Tree.DropEvent(CommandSystem.SkillEvent);
            Actor.ActorSystems.CommandSystem.Resume(Actor.ActorSystems.CommandSystem.Latest);
        }
        return NodeStatus.Running;
    }
}
