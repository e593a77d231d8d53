namespace InGame.Actor.System;

/// <summary>
/// Takes the orders for one actor. Only one waits at a time. At the end of each frame it is handed to the main tree, if that
/// would listen.
/// </summary>
public class CommandSystem
{
    /// <summary>To the tree: cancel what you do and send this order.</summary>
    public const string DispatchEvent = "DISPATCH_USER_COMMAND";

    /// <summary>To the tree: walk there.</summary>
    public const string MoveEvent = "RUN_USER_COMMAND_MOVE";

    /// <summary>To the tree: use this skill.</summary>
    public const string SkillEvent = "RUN_USER_COMMAND_SKILL";

    private IActionActor? _actionActor;

    /// <summary>The last order that the tree was given. It may be done by now.</summary>
    private BaseActorCommand? _latest;

    private FrameSubscription _frames;
    private Action? _step;

    public BaseActorCommand? NextCommand { get; private set; }

    public bool IsNextMoveCommand => HasCommandType<MoveCommand>();

    /// <summary>Whether it would begin an order at once, and drop no earlier one for it.</summary>
    public bool IsFree => NextCommand is null or StopCommand
        && _actionActor is { State.IsCommand: false, ActorBt.HasEvents: false } actor && BaseActorCommand.IsHeardBy(actor);

    public void Initialize(IActionActor actionActor)
    {
        Release();
        (_actionActor, NextCommand, _latest) = (actionActor, null, null);
        _frames = FrameLoop.Current.Streams.FrameEnd.Subscribe(_step ??= RunNextCommand, isAwake: false);
    }

    public void Release() => _frames.Dispose();

    public void ReserveCommand(BaseActorCommand command)
    {
        var isTaken = NextCommand == null || command.Priority >= NextCommand.Priority;
        var dropped = isTaken ? NextCommand : command;
        if (isTaken)
            NextCommand = command;
        _frames.SetAwake(true);

        // Who thinks better of it himself knows what becomes of his first order.
        if (_actionActor is { } actor && !(isTaken && command.IsPlayers))
            dropped?.Refuse(actor);
        if (command is CancelAllBts && _actionActor is { State.IsCommand: true })
            RefuseLatest();
    }

    /// <summary>Nothing comes of what the actor has begun.</summary>
    public void RefuseLatest() => _latest?.Refuse(_actionActor!);

    public bool HasCommandType<T>() where T : BaseActorCommand => NextCommand is T;

    public void RunNextCommand()
    {
        if (_actionActor is not { } actor || NextCommand is not { } command)
            return;
        // Or the dead would run off when they are revived, and a dog that was a turret would leap long after the call.
        var isForgotten = (actor.IsDie || actor.IsLockMainBt) && command is not CancelAllBts;
        if (!isForgotten && !command.CanSendCommand(actor))
            return;
        if (command.IsPointless)
            command.Refuse(actor);
        else if (!isForgotten)
            actor.ActorBt?.SendEvent(DispatchEvent, new DispatchCommand(_latest = command));
        NextCommand = null;
        _frames.SetAwake(false);
    }
}
