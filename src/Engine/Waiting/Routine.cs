/*
 * Runs an iterator's steps across frames on behalf of a component. Begin takes the first step at
 * once and lists the routine only if more is to come; RunIfDue then checks whether the last
 * yielded RoutineStep is fulfilled, and Advance takes the next. The iterator is disposed when the
 * steps run out, one throws, the owner is gone after a step, or Stop is called.
 */
using Quarnel.Engine.Waiting;

namespace Quarnel.Engine;

/// <summary>What a routine waits for before its next step.</summary>
public readonly record struct RoutineStep
{
    internal WaitKind Kind { get; private init; }

    /// <summary>
    /// Relative, in frames or seconds; Advance turns it into a moment once the step is yielded.
    /// </summary>
    internal double Due { get; private init; }

    internal Func<bool>? Condition { get; private init; }

    public static RoutineStep NextFrame => new() { Kind = WaitKind.Frames, Due = 1 };

    public static RoutineStep EndOfFrame => new() { Kind = WaitKind.EndOfFrame };

    public static RoutineStep Seconds(float seconds) => new() { Kind = WaitKind.GameTime, Due = seconds };

    public static RoutineStep RealSeconds(float seconds) => new() { Kind = WaitKind.RealTime, Due = seconds };

    public static RoutineStep Until(Func<bool> condition) => new() { Kind = WaitKind.Condition, Condition = condition };
}

/// <summary>A run of steps that belongs to a component and dies with it.</summary>
public sealed class Routine
{
    private readonly IEnumerator<RoutineStep> _steps;
    private readonly Component _owner;
    private RoutineStep _waitsFor;
    private double _due;
    private bool _isStepping;

    internal Routine(IEnumerator<RoutineStep> steps, Component owner) => (_steps, _owner) = (steps, owner);

    public bool IsOver { get; private set; }

    internal bool IsAtEndOfFrame => _waitsFor.Kind == WaitKind.EndOfFrame;

    /// <summary>Ends it where it is. What its steps do <c>finally</c> is done.</summary>
    public void Stop()
    {
        if (IsOver)
            return;
        // Set before the disposal, so that a finally block that calls Stop again returns at once.
        IsOver = true;
        if (!_isStepping)
            Guard.Run(_steps, static steps => steps.Dispose());
    }

    internal void Begin()
    {
        Advance();
        if (!IsOver)
            FrameLoop.Current.Routines.Add(this);
    }

    internal void RunIfDue()
    {
        if (IsOver)
            return;
        // The condition given to Until may throw; that is logged and ends the routine.
        try
        {
            if (!IsDue())
                return;
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            Stop();
            return;
        }
        Advance();
    }

    private bool IsDue() => _waitsFor.Kind switch
    {
        WaitKind.Frames => Time.FrameCount >= _due,
        WaitKind.GameTime => Time.Now >= _due,
        WaitKind.RealTime => Time.RealNow >= _due,
        WaitKind.Condition => _waitsFor.Condition!(),
        _ => true,
    };

    private void Advance()
    {
        if (!Step())
            IsOver = true;
        if (IsOver)
        {
            // A step may have stopped its own routine, which could not end before the step did.
            Guard.Run(_steps, static steps => steps.Dispose());
            return;
        }
        _waitsFor = _steps.Current;
        // Counted from the end of the step: Seconds(2) yielded at game time 10.5 is due at 12.5.
        // Conditions and end of frame get 0, which IsDue does not read.
        _due = _waitsFor.Due + _waitsFor.Kind switch
        {
            WaitKind.Frames => Time.FrameCount,
            WaitKind.GameTime => Time.Now,
            WaitKind.RealTime => Time.RealNow,
            _ => 0,
        };
    }

    /// <summary>Whether there is more to come.</summary>
    private bool Step()
    {
        _isStepping = true;
        try
        {
            // The owner is asked after the step, because the step itself may have destroyed it.
            return _steps.MoveNext() && _owner.IsAlive();
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return false;
        }
        finally
        {
            _isStepping = false;
        }
    }
}
