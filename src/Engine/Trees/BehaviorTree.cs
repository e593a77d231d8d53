using Quarnel.Engine.Space;

namespace Quarnel.Engine.Trees;

/// <summary>
/// Runs a behaviour tree on its object. Starting or restarting never runs a task at once: the first one runs in the next
/// tree pass. Any task may stop or destroy the tree that it belongs to.
/// </summary>
public sealed class BehaviorTree : Component, IContactReceiver
{
    private Dictionary<string, object?>? _events;
    private TreeDefinition? _definition;
    private Node? _root;
    private bool _isAwake;
    private int _tickedRun;

    public string TreeName { get; set; } = "";

    public bool StartWhenEnabled { get; set; } = true;

    public bool RestartWhenComplete { get; set; }

    public bool ResetValuesOnRestart { get; set; }

    public TreeVariables Variables { get => field ??= new(); private set; }

    /// <summary>How the last or present run stands.</summary>
    public NodeStatus Status
    {
        get;
        private set
        {
            field = value;
            FrameLoop.Current.Trees.SetAwake(CreationNumber, IsRunning);
        }
    }

    public bool IsRunning => Status == NodeStatus.Running;

    /// <summary>Whether an event waits for its branch.</summary>
    public bool HasEvents => _events is { Count: > 0 };

    /// <summary>What it runs. Variables that nodes need when they wake must be given before.</summary>
    public TreeDefinition? Definition
    {
        get => _definition;
        set
        {
            Stop();
            _definition = value;
            _isAwake = false;
            _root = value?.Build(Variables);
            Variables.Remember();
            if (_root != null && IsOn && StartWhenEnabled)
                Run();
        }
    }

    /// <summary>Grows whenever a run begins or ends: a task sees by it that its own run is over.</summary>
    internal int RunNumber { get; private set; }

    /// <summary>Whether the run that this tick began with has ended meanwhile: then no further task may begin.</summary>
    internal bool IsTickOver => _tickedRun != RunNumber;

    /// <summary>
    /// In place of a definition: takes the tasks and variables of a destroyed tree, which saves building them anew. The
    /// variables are back at their first values, and the tasks wake again.
    /// </summary>
    public void Inherit(BehaviorTree spent)
    {
        (_definition, _root, Variables) = (spent._definition, spent._root, spent.Variables);
        Variables.Reset();
    }

    /// <summary>Begins, unless it runs already.</summary>
    public void Run()
    {
        if (!IsRunning)
            Restart();
    }

    /// <summary>Breaks off what runs and begins anew.</summary>
    public void Restart()
    {
        Stop();
        if (_root == null || IsDestroyed)
            return;
        if (ResetValuesOnRestart)
            Variables.Reset();
        RunNumber++;
        Status = NodeStatus.Running;
    }

    public void Stop()
    {
        if (!IsRunning)
            return;
        _events?.Clear();
        End(NodeStatus.Inactive);
    }

    /// <summary>Wakes the branches that wait for this event. It waits for them, too: events sent by a task aren't lost.</summary>
    public void SendEvent(string name, object? argument = null)
    {
        if (IsRunning)
            (_events ??= [])[name] = argument;
    }

    public void OnContactEnter(Contact contact) => _root?.Tell(contact, isEnter: true);

    public void OnContactExit(Contact contact) => _root?.Tell(contact, isEnter: false);

    protected override void OnCreate() => FrameLoop.Current.Trees.Add(CreationNumber, this, IsRunning);

    protected override void OnEnable()
    {
        if (StartWhenEnabled)
            Run();
    }

    protected override void OnDisable() => Stop();

    protected override void OnDestroy()
    {
        Stop();
        FrameLoop.Current.Trees.Remove(CreationNumber);
    }

    internal bool HasEvent(string name) => HasEvents && _events!.ContainsKey(name);

    internal bool TryTakeEvent(string name, out object? argument)
    {
        argument = null;
        return HasEvents && _events!.Remove(name, out argument);
    }

    internal void Tick()
    {
        if (!IsRunning || !IsOn || _root == null)
            return;
        var run = _tickedRun = RunNumber;
        if ((!_isAwake && !TryWake(_root)) || IsTickOver)
            return;
        NodeStatus status;
        try
        {
            status = _root.Tick();
        }
        catch (Exception failure)
        {
            Log.ErrorOnce($"Tree {TreeName} of {Object}: {failure}");
            status = NodeStatus.Failure;
        }
        if (IsTickOver || status == NodeStatus.Running)
            return;
        End(status);
        if (RestartWhenComplete && IsOn && run + 1 == RunNumber)
            Restart();
    }

    private bool TryWake(Node root)
    {
        try
        {
            root.Awake(this);
            _isAwake = true;
            return true;
        }
        catch (Exception failure)
        {
            Log.ErrorOnce($"Tree {TreeName} of {Object}: {failure}");
            Status = NodeStatus.Failure;
            return false;
        }
    }

    private void End(NodeStatus status)
    {
        RunNumber++;
        Status = status;
        if (!_isAwake)
            return;
        _root!.Abort();
        _root.Complete();
    }
}
