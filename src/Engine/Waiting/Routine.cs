using Quarnel.Engine.Waiting;

namespace Quarnel.Engine;

/// <summary>What a routine waits for before its next step.</summary>
public readonly record struct RoutineStep
{
    internal WaitKind Kind { get; private init; }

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

    internal Routine(IEnumerator<RoutineStep> steps, Component owner) => (_steps, _owner) = (steps, owner);

    public bool IsOver { get; private set; }

    internal bool IsAtEndOfFrame => _waitsFor.Kind == WaitKind.EndOfFrame;

    public void Stop() => IsOver = true;

    internal void Begin()
    {
        Advance();
        if (!IsOver)
            FrameLoop.Current.Routines.Add(this);
    }

    internal void RunIfDue()
    {
        if (!IsOver && IsDue())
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
        try
        {
            if (!_steps.MoveNext() || !_owner.IsAlive())
            {
                IsOver = true;
                return;
            }
            _waitsFor = _steps.Current;
            _due = _waitsFor.Due + _waitsFor.Kind switch
            {
                WaitKind.Frames => Time.FrameCount,
                WaitKind.GameTime => Time.Now,
                WaitKind.RealTime => Time.RealNow,
                _ => 0,
            };
        }
        catch (Exception failure)
        {
            IsOver = true;
            Log.Error(failure);
        }
    }
}
