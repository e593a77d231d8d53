using Quarnel.Engine.Trees;

namespace Quarnel.Engine;

/// <summary>
/// Objects and behaviour trees that are built while a scene loads, so that no frame has to. Unlike what waits in a pool they
/// have not come into being yet: no hook runs before one is taken, and so all happens in the same order with or without a stock.
/// What is left over goes with the object that carries it.
/// </summary>
public sealed class Stock : Component
{
    private readonly Dictionary<string, Stack<GameObject>> _objects = new(StringComparer.OrdinalIgnoreCase);
    private readonly Dictionary<string, Stack<BehaviorTree>> _trees = [];

    /// <summary>The one that was made last, as long as it lives.</summary>
    public static Stock? Current { get; private set; }

    /// <summary>For <see cref="Templates.Make"/>. Nothing for an unknown address.</summary>
    public void AddObjects(string address, int count)
    {
        for (var i = 0; i < count && Templates.Build(address) is { } built; i++)
        {
            built.SetParent(Object, keepWorldPlace: false);
            ShelfOf(_objects, address).Push(built);
        }
    }

    /// <summary>For <see cref="TakeTree"/>. Nothing for an unknown name.</summary>
    public void AddTrees(string name, int count)
    {
        for (var i = 0; i < count && TreeDefinition.Find(name) is { } definition; i++)
            ShelfOf(_trees, definition.Name).Push(new BehaviorTree { Definition = definition });
    }

    /// <summary>One to <see cref="BehaviorTree.Inherit"/> from.</summary>
    public BehaviorTree? TakeTree(TreeDefinition? definition) => definition == null ? null : Take(_trees, definition.Name);

    internal GameObject? TakeObject(string address) => Take(_objects, address) is { IsDestroyed: false } built ? built : null;

    protected override void OnCreate() => Current = this;

    protected override void OnDestroy()
    {
        if (Current == this)
            Current = null;
    }

    private static Stack<T> ShelfOf<T>(Dictionary<string, Stack<T>> shelves, string name)
        => shelves.TryGetValue(name, out var shelf) ? shelf : shelves[name] = [];

    private static T? Take<T>(Dictionary<string, Stack<T>> shelves, string name) where T : class
        => shelves.TryGetValue(name, out var shelf) && shelf.TryPop(out var taken) ? taken : null;
}
