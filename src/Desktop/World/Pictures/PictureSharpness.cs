using System.Diagnostics;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>
/// How many points the world's picture has for each pixel of the screen, to a side. Twice as many give perfect edges;
/// whether this machine draws them quickly enough is tried once, in the first moments.
/// </summary>
internal sealed class PictureSharpness
{
    private const int FirstFrame = 12; // those before load models
    private const int LastFrame = 15;
    private const double MostMilliseconds = 8;

    // Beyond this height more points are not seen any more, only paid for.
    private const float MostHeight = 2200f;

    private int _frame;
    private long _began;
    private double _best = double.MaxValue;
    private bool _isQuick;

    /// <summary>Known after the first moments.</summary>
    public bool IsSlow => _frame > LastFrame && !_isQuick;

    private bool IsTrying => _frame is >= FirstFrame and <= LastFrame;

    public float For(int height) => _isQuick ? Math.Clamp(MostHeight / height, 1f, 2f) : 1f;

    public void Begin()
    {
        if (_frame <= LastFrame)
            _frame++;
        _began = Stopwatch.GetTimestamp();
    }

    public unsafe void End(WorldPicture drawn)
    {
        if (!IsTrying)
            return;
        // Reading it waits until the graphics card is done.
        Raylib.MemFree(Rlgl.ReadTexturePixels(drawn.Color.Id, drawn.Width, drawn.Height, drawn.Color.Format));
        _best = Math.Min(_best, Stopwatch.GetElapsedTime(_began).TotalMilliseconds);
        _isQuick = _frame == LastFrame && _best < MostMilliseconds;
    }
}
