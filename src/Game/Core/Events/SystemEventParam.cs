namespace Quarnel;

/// <summary>What the system-event bus carries.</summary>
public abstract record SystemEventParam
{
    public int EventId { get; init; }
}

/// <summary>The window's width divided by its height has changed.</summary>
public record AspectChanged(float LastAspectRatio, float CurrentAspectRatio) : SystemEventParam;

public record OrientationChanged(int LastOrientation, int CurrentOrientation) : SystemEventParam;
