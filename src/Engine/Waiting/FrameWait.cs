/*
 * Lets async methods wait inside the frame loop through pooled ValueTask sources. Start takes an
 * instance from Spare or makes one, lists it with the current FrameLoop and hands out a ValueTask
 * that carries its version. The walk over the waits calls TryEnd until the wait is over, and End
 * then invokes the awaiting continuation. GetResult closes the cycle: it raises the version,
 * clears the fields and puts the instance back.
 */
using System.Runtime.ExceptionServices;
using System.Threading.Tasks.Sources;

namespace Quarnel.Engine.Waiting;

internal enum WaitKind
{
    Frames,
    GameTime,
    RealTime,
    Condition,
    EndOfFrame,
}

/// <summary>One pending wait. Reused, so that waiting makes no garbage; the version tells an old wait from its successor.</summary>
internal sealed class FrameWait : IValueTaskSource
{
    private static readonly Stack<FrameWait> Spare = new();

    private WaitKind _kind;
    private double _due;
    private Func<bool>? _condition;
    private CancellationToken _ended;
    private Action<object?>? _continuation;
    private object? _state;
    private Exception? _failure;
    private ValueTaskSourceStatus _status;
    private short _version;

    public static ValueTask Start(WaitKind kind, double due, Func<bool>? condition, CancellationToken ended)
    {
        if (ended.IsCancellationRequested)
            return ValueTask.FromCanceled(ended);
        var wait = Spare.Count > 0 ? Spare.Pop() : new FrameWait();
        wait._kind = kind;
        // Frames arrive as a count and become a frame number, so 3 in frame 100 gives 103; times
        // arrive as absolute moments already.
        wait._due = kind == WaitKind.Frames ? Time.FrameCount + due : due;
        wait._condition = condition;
        wait._ended = ended;
        wait._status = ValueTaskSourceStatus.Pending;
        FrameLoop.Current.Waits.Add(wait, isAtEndOfFrame: kind == WaitKind.EndOfFrame);
        return new ValueTask(wait, wait._version);
    }

    /// <summary>Ends the wait if it is due or cancelled; true when it is over.</summary>
    public bool TryEnd(bool onlyCancelled)
    {
        // Cancellation goes first: a wait both due and cancelled ends as cancelled, and its
        // condition is not asked.
        if (_ended.IsCancellationRequested)
        {
            End(ValueTaskSourceStatus.Canceled);
            return true;
        }
        if (onlyCancelled || !IsDue())
            return false;
        // IsDue may just have set _failure, so it is read only afterwards.
        End(_failure == null ? ValueTaskSourceStatus.Succeeded : ValueTaskSourceStatus.Faulted);
        return true;
    }

    public ValueTaskSourceStatus GetStatus(short token) => Check(token)._status;

    public void OnCompleted(Action<object?> continuation, object? state, short token, ValueTaskSourceOnCompletedFlags flags)
    {
        Check(token);
        if (_status == ValueTaskSourceStatus.Pending)
            (_continuation, _state) = (continuation, state); // everything runs on the one thread of the frame
        else
            continuation(state);
    }

    public void GetResult(short token)
    {
        Check(token);
        // Copied before the reset; the instance is put back before anything is thrown, so failed
        // and cancelled waits are reused too.
        var (status, failure, ended) = (_status, _failure, _ended);
        _version++;
        (_continuation, _state, _condition, _failure, _ended) = (null, null, null, null, default);
        Spare.Push(this);
        if (status == ValueTaskSourceStatus.Canceled)
            throw new OperationCanceledException(ended);
        if (failure != null)
            ExceptionDispatchInfo.Throw(failure);
    }

    private bool IsDue()
    {
        switch (_kind)
        {
            case WaitKind.Frames:
                return Time.FrameCount >= _due;
            case WaitKind.GameTime:
                return Time.Now >= _due;
            case WaitKind.RealTime:
                return Time.RealNow >= _due;
            case WaitKind.EndOfFrame:
                return true;
            default:
                try
                {
                    return _condition!();
                }
                catch (Exception failure)
                {
                    // Kept for GetResult, so that the condition's exception reaches the awaiting
                    // method instead of the walk.
                    _failure = failure;
                    return true;
                }
        }
    }

    private void End(ValueTaskSourceStatus status)
    {
        _status = status;
        // Invoke can lead straight to GetResult, and the instance may already serve a new wait
        // when it returns: nothing may touch the fields after it.
        var (continuation, state) = (_continuation, _state);
        _continuation = null;
        continuation?.Invoke(state);
    }

    private FrameWait Check(short token)
        => token == _version ? this : throw new InvalidOperationException("A wait can be awaited only once");
}
