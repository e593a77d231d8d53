/*
 * Ticks the listed trees that are not destroyed, walking a copy so that ticks may add or remove
 * trees; one added during a walk first runs in the next.
 */
namespace Quarnel.Engine.Trees;

internal sealed class TreeList
{
    private readonly List<BehaviorTree> _trees = [];
    private readonly List<BehaviorTree> _walked = [];

    public int Count => _trees.Count;

    public void Add(BehaviorTree tree) => _trees.Add(tree);

    public void Remove(BehaviorTree tree) => _trees.Remove(tree);

    public void Run()
    {
        _walked.AddRange(_trees); // tasks make and destroy trees
        foreach (var tree in _walked)
        {
            if (!tree.IsDestroyed)
                Guard.Run(tree, static it => it.Tick());
        }
        _walked.Clear();
    }
}
