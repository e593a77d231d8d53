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
    private const int Tries = 4;
    private const double MostMilliseconds = 5;

    // Beyond this height more points are not seen any more, only paid for.
    private const float MostHeight = 2200f;

    private int _frame;
    private long _began;
    private double _best = double.MaxValue;
    private bool _isQuick;

    public float For(int height) => _isQuick ? Math.Clamp(MostHeight / height, 1f, 2f) : 1f;

    public void Begin()
    {
        if (_frame < FirstFrame + Tries)
            _frame++;
        _began = IsTrying ? Stopwatch.GetTimestamp() : 0;
    }

    /// <param name="last">What was drawn last: reading it waits until the graphics card is done.</param>
    public unsafe void End(Texture2D last)
    {
        if (_began == 0)
            return;
        Raylib.MemFree(Rlgl.ReadTexturePixels(last.Id, last.Width, last.Height, last.Format));
        _best = Math.Min(_best, Stopwatch.GetElapsedTime(_began).TotalMilliseconds);
        _isQuick = _frame == FirstFrame + Tries - 1 && _best < MostMilliseconds;
    }

    private bool IsTrying => _frame is >= FirstFrame and < FirstFrame + Tries;
}
