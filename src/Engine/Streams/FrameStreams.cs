using R3;

namespace Quarnel.Engine;

/// <summary>Streams that the frame drives. Subscribers run in the order of their subscription.</summary>
public sealed class FrameStreams
{
    internal FrameStreams()
    {
        ObservableSystem.DefaultFrameProvider = EveryFrame;
        ObservableSystem.DefaultTimeProvider = new GameTimeProvider();
        ObservableSystem.RegisterUnhandledExceptionHandler(Log.Error);
    }

    /// <summary>Runs once a frame, at time scale 0 too.</summary>
    public FrameStream EveryFrame { get; } = new();

    /// <summary>Runs once in each fixed step, after the fixed hooks of the objects.</summary>
    public FrameStream EveryFixedStep { get; } = new();

    /// <summary>When all is in its place for the next picture. Nobody hears it without a window.</summary>
    public FrameStream Draw { get; } = new();

    /// <summary>After everything else, before waits for the end of the frame.</summary>
    public FrameStream FrameEnd { get; } = new();
}
