using Quarnel.Engine.Trees;

namespace InGameHelper;

/// <summary>Binds a behaviour tree to its actor. Its tasks find the actor by the id.</summary>
public static class BtHelper
{
    public const string ActorId = "ActorId";

    /// <summary>Before the tree gets its definition: tasks look the actor up when they wake.</summary>
    public static void SetActorIdToBt(BehaviorTree tree, int actorId) => tree.Variables.Give(ActorId, new SharedInt { Value = actorId });

    public static int GetActorId(BehaviorTree tree) =>
        (tree.Variables.Find(ActorId) as SharedInt)?.Value ?? throw new InvalidOperationException($"The tree has no variable '{ActorId}'");

    public static void DestroyBT(BehaviorTree? tree) => tree?.Remove();
}
