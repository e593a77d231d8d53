/*
 * Polls the window's aspect ratio and orientation and dispatches an event through the system
 * events for each that differs from the last look. Initialize and Refresh both start the watch
 * through Play, and Release ends it. IsChecking keeps a second watch from starting, while the
 * watch number retires one that slept through a restart.
 */
namespace InGame.System;

/// <summary>Looks once a second whether the window has another shape, and tells those who fit the screen to it.</summary>
public class ScreenOrientationSystem : BaseSystem
{
    private const float SecondsBetweenLooks = 1f;

    private int _watchNumber;

    public bool IsChecking { get; set; }

    public override async Task Initialize(GameSystem gameSystem)
    {
        await base.Initialize(gameSystem);
        Play();
    }

    public override Task Refresh()
    {
        Play();
        return base.Refresh();
    }

    public override Task Release()
    {
        Stop();
        return base.Release();
    }

    public void Play()
    {
        // Refresh comes here while a watch runs already, and must not add another.
        if (IsChecking)
            return;
        IsChecking = true;
        CheckScreenChanged(++_watchNumber).Forget();
    }

    /// <summary>
    /// Interrupts no wait: the sleeping watch wakes, looks once more and then leaves its loop.
    /// </summary>
    public void Stop() => IsChecking = false;

    private async Task CheckScreenChanged(int watchNumber)
    {
        var lastAspect = Screen.AspectRatio;
        var lastOrientation = Screen.Orientation;
        while (IsChecking)
        {
            await Wait.Seconds(SecondsBetweenLooks);
            // With watch 1 asleep, Stop and Play make the number 2 and IsChecking true again; only
            // this comparison ends watch 1.
            if (watchNumber != _watchNumber)
                return; // stopped and started again during the wait: another watch has taken over

            if (Screen.AspectRatio != lastAspect)
            {
                GameSystem.SystemEvent.DispatchEvent(new AspectChanged(lastAspect, Screen.AspectRatio));
                lastAspect = Screen.AspectRatio;
                Log.Info("Aspect is Changed");
            }
            if (Screen.Orientation != lastOrientation)
            {
                GameSystem.SystemEvent.DispatchEvent(new OrientationChanged(lastOrientation, Screen.Orientation));
                lastOrientation = Screen.Orientation;
                Log.Info("Orientation is Changed");
            }
        }
    }
}
