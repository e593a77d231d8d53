namespace Quarnel.Engine;

/// <summary>The clocks of the running engine. Game time stands still at scale 0; real time never does.</summary>
public static class Time
{
    /// <summary>Length of a fixed step, in game seconds.</summary>
    public const float FixedStep = 0.02f;

    private static float _scale = 1f;

    /// <summary>How fast game time runs.</summary>
    public static float Scale
    {
        get => _scale;
        set => _scale = Math.Max(0f, value);
    }

    /// <summary>Game seconds since the last frame.</summary>
    public static float Delta { get; internal set; }

    /// <summary>Real seconds since the last frame.</summary>
    public static float RealDelta { get; internal set; }

    /// <summary>Real seconds from the last picture to the next; several frames may lie between them.</summary>
    public static float PictureDelta { get; internal set; }

    /// <summary>Game seconds since the engine started.</summary>
    public static double Now { get; internal set; }

    /// <summary>Real seconds since the engine started.</summary>
    public static double RealNow { get; internal set; }

    /// <summary>How far the frame lies between the last fixed step and the next, 0 to 1.</summary>
    public static float FixedShare { get; internal set; }

    public static int FrameCount { get; internal set; }

    internal static void Reset()
    {
        _scale = 1f;
        (Delta, RealDelta, PictureDelta, Now, RealNow, FrameCount) = (0f, 0f, 0f, 0, 0, 0);
    }
}
