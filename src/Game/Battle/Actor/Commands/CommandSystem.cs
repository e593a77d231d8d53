namespace InGame.Actor.System;

/// <summary>
/// Takes the orders for one actor. Only one waits at a time, and at most one is handed to the main tree at the end of each
/// frame.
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
    private BaseActorCommand? _nextCommand;
    private FrameSubscription _frames;
    private Action? _step;

    public BaseActorCommand? NextCommand => _nextCommand;

    public bool IsNextMoveCommand => HasCommandType<MoveCommand>();

    public void Initialize(IActionActor actionActor)
    {
        Release();
        _actionActor = actionActor;
        _nextCommand = null;
        _frames = FrameLoop.Current.Streams.FrameEnd.Subscribe(_step ??= RunNextCommand, isAwake: false);
    }

    public void Release() => _frames.Dispose();

    public void ReserveCommand(BaseActorCommand command)
    {
        if (_nextCommand == null || command.Priority >= _nextCommand.Priority)
            _nextCommand = command;
        _frames.SetAwake(true);
    }

    public bool HasCommandType<T>() where T : BaseActorCommand => _nextCommand is T;

    public void RunNextCommand()
    {
        if (_nextCommand is not { } command || _actionActor == null || !command.CanSendCommand(_actionActor))
            return;
        _actionActor.ActorBt?.SendEvent(DispatchEvent, new DispatchCommand(command));
        _nextCommand = null;
        _frames.SetAwake(false);
    }
}
