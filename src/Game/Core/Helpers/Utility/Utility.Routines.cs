using Quarnel.Engine.Animation;

namespace Quarnel;

public static partial class Utility
{
    public delegate void RunCallback();

    /// <summary>Calls back after that much game time, if the component's object stays on.</summary>
    public static Routine Run(Component owner, RunCallback callback, float time)
    {
        return owner.StartRoutine(Steps());

        IEnumerator<RoutineStep> Steps()
        {
            yield return RoutineStep.Seconds(time);
            callback();
        }
    }

    /// <summary>Calls back after that many frames: at once for none, never when the component isn't on.</summary>
    public static Routine? RunAfterFrame(Component? owner, RunCallback callback, int frames)
    {
        return owner.IsAlive() && owner.IsOn ? owner.StartRoutine(Steps()) : null;

        IEnumerator<RoutineStep> Steps()
        {
            for (var i = 0; i < frames; i++)
                yield return RoutineStep.NextFrame;
            callback();
        }
    }

    /// <summary>Plays a state from its beginning and calls back when it is all but over.</summary>
    public static void PlayAndThen(Component owner, Animator animator, string name, Action? callback)
    {
        owner.StartRoutine(Steps());

        IEnumerator<RoutineStep> Steps()
        {
            animator.Play(name);
            yield return RoutineStep.NextFrame;
            yield return RoutineStep.NextFrame;
            yield return RoutineStep.Until(() => animator.NormalizedTime >= 0.99f);
            callback?.Invoke();
        }
    }

    /// <summary>Waits for a request that runs elsewhere.</summary>
    public static IEnumerator<RoutineStep> PerformLoadResource(Task request)
    {
        yield return RoutineStep.Until(() => request.IsCompleted);
    }

    /// <summary>Ends what the old source stood for and gives a fresh one.</summary>
    public static CancellationTokenSource CancelAndRefresh(CancellationTokenSource? source)
    {
        source.CancelSafe();
        return new CancellationTokenSource();
    }
}
