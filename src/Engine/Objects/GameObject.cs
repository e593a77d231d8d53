using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

namespace Quarnel.Engine;

/// <summary>A node of the one tree that holds the world and the interface. What it does and shows lies in its components.</summary>
public sealed partial class GameObject : ILife
{
    private readonly List<GameObject> _children = [];
    private readonly List<Component> _components = [];

    private GameObject? _parent;
    private bool _activeSelf = true;
    private bool _isBuilding;
    private bool _isPart;
    private CancellationTokenSource? _destroyed;

    /// <summary>A world object; with <paramref name="isElement"/> one that has a rectangle and belongs to a canvas.</summary>
    public GameObject(string name = "", GameObject? parent = null, bool isElement = false)
    {
        Name = name;
        Transform = isElement ? new ElementRect(this) : new Transform(this);
        ObjectTree.Current.Adopt(this);
        IsActive = true;
        if (parent != null)
            SetParent(parent, keepWorldPlace: false);
    }

    /// <summary>
    /// A part of a layout that is still being put together: it sleeps until it gets its place below a parent, so that its
    /// components find everything in order when they are created.
    /// </summary>
    public static GameObject Part(string name = "")
    {
        var part = new GameObject(name, isElement: true) { _isPart = true };
        part.BeginBuilding();
        return part;
    }

    public string Name { get; set; }

    public Transform Transform { get; }

    /// <summary>The rectangle of an interface element; asking a world object for it is a mistake.</summary>
    public ElementRect Rect => (ElementRect)Transform;

    public GameObject? Parent => _parent;

    public IReadOnlyList<GameObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    /// <summary>Which cameras draw it. Has nothing to do with contacts.</summary>
    public string Layer { get; set; } = "Default";

    /// <summary>What contacts and rays tell objects apart by ("Actor", "Walkable").</summary>
    public string Tag { get; set; } = "";

    /// <summary>Its own switch; it is on only when all its parents are too (<see cref="IsActive"/>).</summary>
    public bool ActiveSelf => _activeSelf;

    public bool IsActive { get; private set; }

    public bool IsDestroyed { get; private set; }

    /// <summary>Stays when scenes change.</summary>
    public bool SurvivesScenes { get; private set; }

    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.RemoveSame(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            NoteChange(_parent);
        }
    }

    /// <summary>Cancelled when the object is destroyed.</summary>
    public CancellationToken DestroyToken
    {
        get
        {
            _destroyed ??= new CancellationTokenSource();
            if (IsDestroyed && !_destroyed.IsCancellationRequested)
                _destroyed.Cancel();
            return _destroyed.Token;
        }
    }

    /// <summary>For walks that change nothing, in every frame.</summary>
    internal ReadOnlySpan<GameObject> ChildSpan => CollectionsMarshal.AsSpan(_children);

    internal ReadOnlySpan<Component> ComponentSpan => CollectionsMarshal.AsSpan(_components);

    /// <summary>Something that layout depends on has changed, in it or below it.</summary>
    internal bool NeedsLayout { get; set; } = true;

    private List<GameObject> Siblings => _parent?._children ?? ObjectTree.Current.Roots;

    /// <summary>Below a destroyed parent it belongs to nobody, as without one.</summary>
    public void SetParent(GameObject? parent, bool keepWorldPlace = true)
    {
        if (!parent.IsAlive())
            parent = null;
        if (parent == _parent || IsDestroyed)
            return;
        if (parent != null && IsAbove(parent))
            throw new InvalidOperationException($"'{Name}' can't be put below itself, into '{parent.Name}'");
        var place = keepWorldPlace ? Transform.WorldPlace : default;

        Siblings.RemoveSame(this);
        NoteChange(_parent);
        _parent = parent;
        Siblings.Add(this);
        NoteChange(_parent);
        Transform.OnParentChanged();

        if (keepWorldPlace)
            Transform.WorldPlace = place;
        if (_isPart && parent != null)
            _isPart = _isBuilding = false;
        RefreshActive(hasMoved: true);
    }

    public void KeepAcrossScenes()
    {
        SetParent(null);
        SurvivesScenes = true;
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component whose fields may be filled already, so that its creation hook finds them.</summary>
    public T Add<T>(T component) where T : Component
    {
        component.Attach(this);
        if (IsDestroyed)
            component.Destroy();
        _components.Add(component);
        AskForLayout();
        _partsVersion++;
        if (IsActive)
        {
            component.Create();
            component.RefreshOn();
        }
        return component;
    }

    /// <summary>The first component of a class or interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
        {
            if (component is T found)
                return found;
        }
        return null;
    }

    public bool TryGet<T>([NotNullWhen(true)] out T? component) where T : class
        => (component = Get<T>()) != null;

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>The component on this object or the nearest parent that has one.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at != null; at = at._parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }
        return null;
    }

    /// <summary>The first component below, this object included, in the order of the tree.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActive)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
        {
            if (child.GetInChildren<T>(includeInactive) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Fills the list with all components below, this object included, in the order of the tree.</summary>
    public void CollectInChildren<T>(List<T> into, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !IsActive)
            return;
        foreach (var component in _components)
        {
            if (component is T found)
                into.Add(found);
        }
        foreach (var child in _children)
            child.CollectInChildren(into, includeInactive);
    }

    /// <summary>The first object of that name, depth first, this one included.</summary>
    public GameObject? Find(string name)
    {
        if (Name == name)
            return this;
        foreach (var child in _children)
        {
            if (child.Find(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>A component of the first object of that name, which has to be there.</summary>
    public T GetNamed<T>(string name) where T : class
        => Find(name)?.Get<T>() ?? throw new InvalidOperationException($"There is no {typeof(T).Name} named '{name}' in '{Name}'");

    /// <summary>A copy with everything below it, beside the original or below another parent.</summary>
    public GameObject Clone(GameObject? parent = null) => Cloning.Clone(this, parent ?? _parent);

    public override string ToString() => Name;

    internal void Remove(Component component)
    {
        _components.Remove(component);
        AskForLayout();
        _partsVersion++;
    }

    internal void AskForLayout()
    {
        for (var at = this; at is { Transform: ElementRect }; at = at._parent)
            at.NeedsLayout = true;
    }

    private bool IsAbove(GameObject other)
    {
        for (var at = other; at != null; at = at._parent)
        {
            if (at == this)
                return true;
        }
        return false;
    }

    private void NoteChange(GameObject? parent)
    {
        if (parent != null)
            parent._partsVersion++;
        if (Transform is not ElementRect)
            return;
        parent?.AskForLayout();
        ObjectTree.Current.OrderVersion++;
    }
}
