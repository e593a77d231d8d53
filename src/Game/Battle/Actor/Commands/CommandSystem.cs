namespace InGame.Actor.System;

/// <summary>
/// Takes the orders for one actor. At the end of each frame the next is handed to the main tree, if the actor is free for it.
/// Whatever but an order breaks one off, it is carried out all the same.
/// </summary>
public class CommandSystem
{
    /// <summary>To the tree: cancel what you do and send this order.</summary>
    public const string DispatchEvent = "DISPATCH_USER_COMMAND";

    /// <summary>To the tree: walk there.</summary>
    public const string MoveEvent = "RUN_USER_COMMAND_MOVE";

    /// <summary>To the tree: use this skill.</summary>
    public const string SkillEvent = "RUN_USER_COMMAND_SKILL";

    /// <summary>The next first. It has its room at once: most orders come in the middle of a fight.</summary>
    private readonly List<BaseActorCommand> _waiting = new(3);

    private IActionActor? _actionActor;
    private StopCommand? _pause;
    private MoveCommand? _paused;
    private FrameSubscription _frames;
    private Action? _step;

    public BaseActorCommand? NextCommand => _waiting.Count > 0 ? _waiting[0] : null;

    /// <summary>The last order that was handed over. It may be done by now.</summary>
    public BaseActorCommand? Latest { get; private set; }

    /// <summary>Whether an order is being thought over, waits, is on its way to the tree, or is being carried out.</summary>
    public bool IsBusy => _pause != null || _waiting.Count > 0 || _actionActor is { State.IsCommand: true } or { ActorBt.HasEvents: true };

    public bool IsNextMoveCommand => HasCommandType<MoveCommand>();

    public void Initialize(IActionActor actionActor)
    {
        Release();
        _actionActor = actionActor;
        _waiting.Clear();
        (Latest, _pause, _paused) = (null, null, null);
        _frames = FrameLoop.Current.Streams.FrameEnd.Subscribe(_step ??= RunNextCommand, isAwake: false);
    }

    public void Release() => _frames.Dispose();

    public void ReserveCommand(BaseActorCommand command)
    {
        for (var i = _waiting.Count - 1; i >= 0; i--)
        {
            if (command.Replaces(_waiting[i]))
                _waiting.RemoveAt(i);
        }
        if (command is CancelAllBts { SparesOrders: false })
            (Latest, _paused) = (null, null);
        Insert(command);
    }

    /// <summary>Forgets an order that still waits.</summary>
    public void Withdraw(BaseActorCommand command) => _waiting.Remove(command);

    /// <summary>Lets the actor stand while its next order is thought over.</summary>
    public void Pause()
    {
        _paused = _waiting.Find(static it => it is MoveCommand) as MoveCommand
            ?? (_actionActor is { State.IsCommandMove: true } ? Latest as MoveCommand : null);
        ReserveCommand(_pause = new StopCommand());
    }

    /// <summary>If no order has come of it, the actor goes on as if nothing had been thought of.</summary>
    public void EndPause()
    {
        var (pause, paused) = (_pause, _paused);
        (_pause, _paused) = (null, null);
        if (pause != null)
            _waiting.Remove(pause);
        var walksOn = Latest == paused && _actionActor is { State.IsCommandMove: true };
        if (paused != null && !walksOn && !_waiting.Exists(static it => it is not CancelAllBts))
            Insert(paused);
    }

    /// <summary>Gives an order again that was broken off, unless there has been another since.</summary>
    public void Resume(BaseActorCommand? order)
    {
        if (order == null || order != Latest || _actionActor is not { IsDie: false } actor || !order.IsToBeFinished(actor))
            return;
        foreach (var later in _waiting)
        {
            if (later is not CancelAllBts && later.Replaces(order))
                return;
        }
        Insert(order);
    }

    public bool HasCommandType<T>() where T : BaseActorCommand => NextCommand is T;

    public void RunNextCommand()
    {
        if (_actionActor is not { } actor || NextCommand is not { } command)
            return;
        if (actor.IsDie && command is not CancelAllBts)
            _waiting.Clear(); // or it would run off when it is revived
        else if (command.CanSendCommand(actor))
            Send(command, actor);
        _frames.SetAwake(_waiting.Count > 0);
    }

    private void Send(BaseActorCommand command, IActionActor actor)
    {
        _waiting.RemoveAt(0);
        if (command is not CancelAllBts)
            Latest = command;
        actor.ActorBt?.SendEvent(DispatchEvent, new DispatchCommand(command));
    }

    private void Insert(BaseActorCommand command)
    {
        var at = 0;
        while (at < _waiting.Count && _waiting[at].Priority >= command.Priority)
            at++;
        _waiting.Insert(at, command);
        _frames.SetAwake(true);
    }
}
