namespace Quarnel.Engine;

/// <summary>
/// A part of an object. Override only the hooks you need: what is not overridden costs nothing each frame.
/// </summary>
public abstract class Component : ILife
{
    private static int _lastNumber;

    private GameObject _object = null!;
    private bool _isEnabled = true;
    private bool _isCreated;
    private bool _isEnding;
    private List<Routine>? _routines;

    public GameObject Object => _object;

    public Transform Transform { get; private set; } = null!;

    public ElementRect Rect => _object.Rect;

    public bool IsDestroyed { get; private set; }

    /// <summary>Whether it takes part: its own switch and its object's are both on.</summary>
    public bool IsOn { get; private set; }

    /// <summary>Its own switch.</summary>
    public bool Enabled
    {
        get => _isEnabled;
        set
        {
            _isEnabled = value;
            if (_object != null)
                RefreshOn();
        }
    }

    public CancellationToken DestroyToken => _object.DestroyToken;

    internal bool HasStarted { get; private set; }

    /// <summary>Higher than that of all that were created before: its place in each of the frame's lists.</summary>
    internal int CreationNumber { get; private set; }

    /// <summary>Those that its class overrides.</summary>
    internal ComponentHooks.Hooks Hooks { get; set; }

    /// <summary>Whether it gets its <see cref="OnUpdate"/> now, while it is on.</summary>
    protected virtual bool IsUpdating => true;

    /// <summary>
    /// Runs a routine until it ends, is stopped, or this object is switched off. Its first step runs inside this call.
    /// While the object is off nothing runs.
    /// </summary>
    public Routine StartRoutine(IEnumerator<RoutineStep> steps)
    {
        var routine = new Routine(steps, this);
        if (!_object.IsActive)
        {
            Log.Warning($"{GetType().Name} of '{_object.Name}' can't start a routine: it is switched off");
            routine.Stop();
            return routine;
        }
        _routines ??= [];
        _routines.RemoveAll(static old => old.IsOver);
        _routines.Add(routine);
        routine.Begin();
        return routine;
    }

    public void StopAllRoutines()
    {
        if (_routines == null)
            return;
        foreach (var routine in _routines.ToArray())
            routine.Stop();
        _routines.Clear();
    }

    /// <summary>Removes this component from its object, at once.</summary>
    public void Remove()
    {
        if (IsDestroyed)
            return;
        Destroy();
        _object.Remove(this);
    }

    /// <summary>Fills a new object from a template: elements, other components, fields. Runs before every other hook.</summary>
    protected internal virtual void Build() { }

    /// <summary>Once, inside the call that creates the object, or at its first activation.</summary>
    protected virtual void OnCreate() { }

    protected virtual void OnEnable() { }

    protected virtual void OnDisable() { }

    /// <summary>Before the first frame in which it is on.</summary>
    protected virtual void OnStart() { }

    protected virtual void OnFixedUpdate() { }

    protected virtual void OnUpdate() { }

    protected virtual void OnLateUpdate() { }

    /// <summary>True when the player leaves the window or minimises it, false when he is back.</summary>
    protected internal virtual void OnPause(bool isPaused) { }

    protected virtual void OnDestroy() { }

    internal void Attach(GameObject owner)
    {
        if (_object != null)
            throw new InvalidOperationException($"{GetType().Name} already belongs to '{_object.Name}'");
        (_object, Transform) = (owner, owner.Transform);
    }

    internal void Create()
    {
        if (_isCreated || _isEnding)
            return;
        (_isCreated, CreationNumber) = (true, ++_lastNumber);
        ObjectTree.Current.Hooks.Add(this);
        Guard.Run(this, static it => it.OnCreate());
    }

    internal void RefreshOn()
    {
        var isOn = _isEnabled && _isCreated && _object.IsActive && !_isEnding;
        if (isOn == IsOn)
            return;
        IsOn = isOn;
        ObjectTree.Current.Hooks.OnSwitched(this);
        if (isOn)
        {
            Guard.Run(this, static it => it.OnEnable());
        }
        else
        {
            if (!_object.IsActive)
                StopAllRoutines();
            Guard.Run(this, static it => it.OnDisable());
        }
    }

    internal void Destroy()
    {
        if (IsDestroyed)
            return;
        _isEnding = true;
        RefreshOn();
        StopAllRoutines();
        if (_isCreated)
        {
            _isCreated = false; // its last words may destroy the object once more
            ObjectTree.Current.Hooks.Remove(this);
            Guard.Run(this, static it => it.OnDestroy());
        }
        IsDestroyed = true;
    }

    internal void Start()
    {
        if (HasStarted)
            return;
        HasStarted = true;
        OnStart();
    }

    // Whatever comes into being in the middle of a frame starts before it takes part in the rest of it.
    internal void FixedUpdate()
    {
        Start();
        OnFixedUpdate();
    }

    internal void Update()
    {
        Start();
        if (IsUpdating)
            OnUpdate();
    }

    internal void LateUpdate()
    {
        Start();
        OnLateUpdate();
    }

    /// <summary>A copy that belongs to nothing yet; references still point at the original's surroundings.</summary>
    internal Component CopyBare()
    {
        var copy = (Component)MemberwiseClone();
        (copy._object, copy.Transform, copy.CreationNumber) = (null!, null!, 0);
        copy._isCreated = copy._isEnding = false;
        copy._routines = null;
        copy.IsOn = false;
        copy.IsDestroyed = false;
        copy.HasStarted = false;
        return copy;
    }
}
