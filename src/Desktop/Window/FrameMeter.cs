using System.Diagnostics;
using System.Globalization;

namespace Quarnel.Desktop;

/// <summary>
/// What frames cost; all between two pictures count as one. The engine's part counts by the clock, its waits for the disk
/// included. Drawing calls count as long as this thread works on them. For the rest of their time they wait: for the driver, which
/// in software has threads of its own (<see cref="SoftwareDriver"/>), for the screen, or for the next frame to be due.
/// </summary>
/// <param name="find">the scene that is measured, if it is there. Without it: all frames after the first second or so</param>
/// <param name="tell">what goes on, asked only after the slowest frames</param>
public sealed class FrameMeter(Func<object?>? find = null, Func<string>? tell = null)
{
    private const int FirstFrames = 30;
    private const int StallMilliseconds = 16;
    private const int SlowestTold = 8;

    private readonly List<Frame> _frames = [];
    private readonly List<(Frame Frame, string Story)> _slowest = [];

    private int _frameCount;
    private object? _scene;
    private bool _isCounted;
    private Cost _began;
    private Cost _drawing;
    private Cost _showing;
    private long _bytes;
    private TimeSpan _busy;
    private double _secondsToFirst;
    private double _loading;

    private readonly record struct Frame(double Began, Cost Engine, double Drawing, double Whole, double AllCores, long Garbage)
    {
        public double Own => Engine.Passed + Drawing;
    }

    public override string ToString()
    {
        if (_frames.Count == 0)
            return "Too few frames to measure";
        using var program = Process.GetCurrentProcess();
        return string.Create(CultureInfo.InvariantCulture, $"""
            first picture after {_secondsToFirst:0.00} s; the longest frame of loading took {_loading:0} ms
            {_frames.Count} frames, {1000 / _frames.Average(static it => it.Whole):0.0} a second; times are medians
            engine         {Describe(static it => it.Engine.Passed)}
              at work      {Describe(static it => it.Engine.Worked)}
            drawing calls  {Describe(static it => it.Drawing)}
            both together  {Describe(static it => it.Own)}
            waiting for rasteriser and screen {Median(static it => it.Whole - it.Own):0.0} ms
            all cores together {Median(static it => it.AllCores):0.0} ms
            garbage  {_frames.Average(static it => it.Garbage):0} bytes a frame on average
            memory   {program.PeakWorkingSet64 >> 20} MB at most
            the slowest:
            {string.Join('\n', _slowest.Select(it => Describe(it.Frame, it.Story)))}
            """);
    }

    internal void BeginFrame()
    {
        _frameCount++;

        // A scene's first picture, still dark, is part of its loading: it draws the ground and rehearses the shaders.
        var last = _scene;
        _scene = FindScene();
        _isCounted = _scene != null && _scene == last;
        (_busy, _bytes) = (Environment.CpuUsage.TotalTime, GC.GetAllocatedBytesForCurrentThread());
        (_drawing, _showing, _began) = (default, default, Cost.Now);
    }

    internal void AddDrawing(Cost cost) => _drawing += cost;

    /// <summary>Handing the picture to the screen, and resting until the next is due.</summary>
    internal void AddShowing(Cost cost) => _showing += cost;

    internal void EndFrame()
    {
        var whole = Cost.Now - _began;
        var garbage = GC.GetAllocatedBytesForCurrentThread() - _bytes;
        var allCores = (Environment.CpuUsage.TotalTime - _busy).TotalMilliseconds;
        var frame = new Frame(_began.Passed, whole - _drawing - _showing, _drawing.Worked, whole.Passed, allCores, garbage);
        if (_isCounted && _scene == FindScene())
            Keep(frame);
        else
            _loading = Math.Max(_loading, frame.Own);
        if (_frameCount == 1)
        {
            using var program = Process.GetCurrentProcess();
            _secondsToFirst = (DateTime.Now - program.StartTime).TotalSeconds;
        }
    }

    private object? FindScene() => find != null ? find() : _frameCount >= FirstFrames ? this : null;

    private void Keep(in Frame frame)
    {
        _frames.Add(frame);
        if (_slowest.Count == SlowestTold && frame.Own <= _slowest[^1].Frame.Own)
            return;
        if (_slowest.Count == SlowestTold)
            _slowest.RemoveAt(SlowestTold - 1);
        var own = frame.Own;
        _slowest.Insert(_slowest.TakeWhile(it => it.Frame.Own >= own).Count(), (frame, tell?.Invoke() ?? ""));
    }

    private string Describe(in Frame frame, string story) =>
        string.Create(CultureInfo.InvariantCulture, $"{frame.Own,7:0.0} ms at {SecondOf(frame):0.0} s: ")
        + string.Create(CultureInfo.InvariantCulture, $"engine {frame.Engine.Passed:0.0} ({frame.Engine.Worked:0.0} at work), ")
        + string.Create(CultureInfo.InvariantCulture, $"drawing calls {frame.Drawing:0.0}, {frame.Garbage >> 10} KB. {story}");

    private double SecondOf(in Frame frame) => (frame.Began - _frames[0].Began) / 1000;

    private string Describe(Func<Frame, double> time)
    {
        var (worst, stalls) = (_frames.MaxBy(time), _frames.Count(it => time(it) > StallMilliseconds));
        return string.Create(CultureInfo.InvariantCulture,
            $"{Median(time):0.00} ms (worst {time(worst):0.0} at {SecondOf(worst):0.0} s, {stalls} over {StallMilliseconds})");
    }

    private double Median(Func<Frame, double> time) => _frames.Select(time).Order().ElementAt(_frames.Count / 2);
}
