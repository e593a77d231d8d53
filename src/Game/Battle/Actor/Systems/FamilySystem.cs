namespace InGame.Actor.System;

/// <summary>Who belongs to whom: pets, drones and summoned units have a parent.</summary>
public class FamilySystem
{
    private IActionActor? _my;

    public IActionActor My => _my ?? throw new InvalidOperationException("The actor has not begun its life");

    /// <summary>-1 without a parent. A parent that is gone leaves its id behind.</summary>
    public int ParentId { get; private set; } = -1;

    /// <summary>In the order of their coming, those that are gone included.</summary>
    public List<int> ChildrenIds { get; } = [];

    private static ActionActorContainer ActionActorContainer => GameSystem.Instance.ActionActorContainer;

    public void Initialize(IActionActor actor) => _my = actor;

    public void Release()
    {
        RemoveParent();
        ChildrenIds.Clear();
    }

    public void SetParent(IActionActor? actor)
    {
        if (actor?.Id != ParentId)
            RemoveParent();
        if (actor == null)
            return;
        ParentId = actor.Id;
        ActionActorContainer.Get(ParentId)?.ActorSystems.FamilySystem.AddChild(My);
    }

    public void RemoveParent()
    {
        GetParent()?.ActorSystems.FamilySystem.RemoveChild(My);
        ParentId = -1;
    }

    public IActionActor? GetParent() => ActionActorContainer.Get(ParentId);

    /// <summary>Those that are still there.</summary>
    public List<IActionActor> GetChildren()
    {
        var children = new List<IActionActor>(ChildrenIds.Count);
        foreach (var id in ChildrenIds)
        {
            if (ActionActorContainer.TryGet(id, out var child))
                children.Add(child);
        }
        return children;
    }

    /// <inheritdoc cref="GetChildren()"/>
    public List<T> GetChildren<T>() where T : class => [.. GetChildren().OfType<T>()];

    /// <summary>The same without a list: how many of a kind there are, or how many came before one of them.</summary>
    public int CountChildren<T>(IActionActor? before = null) where T : class
    {
        var count = 0;
        foreach (var id in ChildrenIds)
        {
            if (id == before?.Id)
                break;
            if (ActionActorContainer.TryGet(id, out var child) && child is T)
                count++;
        }
        return count;
    }

    public void AddChild(IActionActor actor)
    {
        if (!ChildrenIds.Contains(actor.Id))
            ChildrenIds.Add(actor.Id);
    }

    public void RemoveChild(IActionActor actor) => ChildrenIds.Remove(actor.Id);
}
