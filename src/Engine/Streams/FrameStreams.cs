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
}
