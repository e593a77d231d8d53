using System.Diagnostics;
using System.Globalization;

namespace Quarnel.Desktop;

/// <summary>What frames cost: the engine's part, the drawing, and the garbage they leave.</summary>
public sealed class FrameMeter
{
    // The first frames load models and compile code.
    private const int FirstFrames = 30;
    private const int StallMilliseconds = 16;

    private readonly List<double> _engine = [];
    private readonly List<double> _drawing = [];
    private readonly List<double> _whole = [];

    private int _frames;
    private long _frameBegan;
    private long _drawingTicks;
    private long _waitingTicks;
    private long _bytes;
    private long _garbage;
    private TimeSpan _busyBefore;
    private double _secondsToFirst;

    public void BeginFrame()
    {
        var now = Stopwatch.GetTimestamp();
        if (_frames++ > FirstFrames)
            _whole.Add(Milliseconds(now - _frameBegan));
        else
            _busyBefore = Environment.CpuUsage.TotalTime;
        (_frameBegan, _drawingTicks, _waitingTicks, _bytes) = (now, 0, 0, GC.GetAllocatedBytesForCurrentThread());
    }

    public void AddDrawing(long ticks) => _drawingTicks += ticks;

    /// <summary>For the screen, or for the time of the next frame: counts as nobody's work.</summary>
    public void AddWaiting(long ticks) => _waitingTicks += ticks;

    public void EndFrame()
    {
        if (_frames == 1)
        {
            using var program = Process.GetCurrentProcess();
            _secondsToFirst = (DateTime.Now - program.StartTime).TotalSeconds;
        }
        if (_frames <= FirstFrames)
            return;
        _garbage += GC.GetAllocatedBytesForCurrentThread() - _bytes;
        _drawing.Add(Milliseconds(_drawingTicks));
        _engine.Add(Milliseconds(Stopwatch.GetTimestamp() - _frameBegan - _drawingTicks - _waitingTicks));
    }

    public override string ToString()
    {
        if (_whole.Count == 0)
            return "Too few frames to measure";
        return string.Create(CultureInfo.InvariantCulture, $"""
            first picture after {_secondsToFirst:0.0} s
            {_whole.Count} frames, {1000 / _whole.Average():0.0} a second
            engine   {Median(_engine):0.00} ms (worst {_engine.Max():0.0}, {_engine.Count(IsStall)} frames over {StallMilliseconds})
            drawing  {Median(_drawing):0.00} ms (worst {_drawing.Max():0.0}, {_drawing.Count(IsStall)} frames over {StallMilliseconds})
            all cores together {(Environment.CpuUsage.TotalTime - _busyBefore).TotalMilliseconds / _whole.Count:0} ms
            garbage  {_garbage / _whole.Count} bytes a frame
            memory   {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB at most
            """);
    }

    private static bool IsStall(double milliseconds) => milliseconds > StallMilliseconds;

    private static double Milliseconds(long ticks) => ticks * 1000.0 / Stopwatch.Frequency;

    private static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);
}
