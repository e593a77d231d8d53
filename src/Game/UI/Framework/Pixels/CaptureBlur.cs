using System.Diagnostics;
using System.Runtime.InteropServices;
using RawTextureDataProcessingExamples;

namespace Quarnel;

/// <summary>Shows the game as it stood when its object was switched on, small and blurred: what lies behind a popup.</summary>
[Element]
public sealed class CaptureBlur : Component
{
    /// <summary>The picture is so many times smaller than the screen on each side.</summary>
    private const int Share = 10;
    private const int Radius = 2;

    private RawImage? _imgBlur;
    private PixelTexture? _capture;
    private bool _isDue;

    public void UpdateBlur()
    {
        if (Camera.Main is not { } camera || _imgBlur == null)
            return;
        var size = ScreenSpace.Size * ScreenSpace.Scale / Share;

        // Odd sizes: for a power of two the driver would stop to compile its shader anew.
        using var seen = CameraPicture.Make((int)(size.X * camera.Viewport.Width) | 1, (int)(size.Y * camera.Viewport.Height) | 1);
        seen.Take(camera);
        _capture?.Dispose();
        _capture = seen.toTexture2D();
        GaussianBlur(_capture, Radius);
        _imgBlur.Texture = _capture;
    }

    protected override void OnCreate() => _imgBlur = Object.Get<RawImage>();

    protected override void OnEnable() => _isDue = true;

    /// <summary>Still before this frame is drawn, but only once: a view is switched on and off before it is shown.</summary>
    protected override void OnLateUpdate()
    {
        if (_isDue)
            UpdateBlur();
        _isDue = false;
    }

    protected override void OnDestroy() => _capture?.Dispose();

    private static void GaussianBlur(PixelTexture tex, int radius)
    {
        var began = Stopwatch.GetTimestamp();
        new GaussianBlurRGB24Job(MemoryMarshal.Cast<byte, RGB24>(tex.Pixels.AsSpan()), tex.Width, tex.Height, radius).Execute();
        var blurred = Stopwatch.GetTimestamp();
        tex.Apply();
        var (job, upload) = (Stopwatch.GetElapsedTime(began, blurred), Stopwatch.GetElapsedTime(blurred));
        Log.Info($"{nameof(GaussianBlur)} took:\t<b>{job.TotalMilliseconds:0.00} [ms]</b>\t\t"
            + $"upload to GPU:\t<b>{upload.TotalMilliseconds:0.00} [ms]</b>");
    }
}
