namespace InGameHelper;

/// <summary>
/// Binds a behaviour tree to its actor. Its tasks find the actor by the id. They serve the same body again in its next life:
/// what a task keeps of one life, it forgets in <c>OnAwake</c>.
/// </summary>
public static class BtHelper
{
    public const string ActorId = "ActorId";

    /// <summary>Before the tree gets its definition: tasks look the actor up when they wake.</summary>
    public static void SetActorIdToBt(BehaviorTree tree, int actorId) => tree.Variables.Give(ActorId, new SharedInt { Value = actorId });

    public static int GetActorId(BehaviorTree tree) => GetActorIdVariable(tree).Value;

    /// <summary>Gives a new tree its tasks, and adds it to the actor.</summary>
    public static BehaviorTree Plant(BehaviorTree tree, TreeDefinition? definition, IActionActor actor)
    {
        if (actor.Object.Get<SpentTrees>()?.Take(tree.TreeName, definition) is { } spent)
        {
            tree.Inherit(spent);
            GetActorIdVariable(tree).Value = actor.Id;
            tree.Variables.Remember();
        }
        else if (Stock.Current?.TakeTree(definition) is { } built)
        {
            tree.Inherit(built);
            SetActorIdToBt(tree, actor.Id);
            tree.Variables.Remember();
        }
        else
        {
            SetActorIdToBt(tree, actor.Id);
            tree.Definition = definition;
        }
        return actor.Object.Add(tree);
    }

    public static void DestroyBT(BehaviorTree? tree)
    {
        if (!tree.IsAlive())
            return;
        tree.Remove();
        tree.Object.GetOrAdd<SpentTrees>().Keep(tree);
    }

    private static SharedInt GetActorIdVariable(BehaviorTree tree) =>
        tree.Variables.Find(ActorId) as SharedInt ?? throw new InvalidOperationException($"The tree has no variable '{ActorId}'");

    /// <summary>Building its trees would be half the garbage of a spawn.</summary>
    private sealed class SpentTrees : Component
    {
        private readonly List<BehaviorTree> _trees = [];

        public void Keep(BehaviorTree tree)
        {
            if (!_trees.Contains(tree)) // a task's last words may destroy its tree once more
                _trees.Add(tree);
        }

        public BehaviorTree? Take(string name, TreeDefinition? definition)
        {
            foreach (var tree in _trees)
            {
                if (tree.TreeName == name && tree.Definition == definition && _trees.Remove(tree))
                    return tree;
            }
            return null;
        }
    }
}
