namespace Quarnel.Desktop.World;

/// <summary>
/// How many points the world's picture has for each pixel of the screen, to a side. Twice as many give perfect edges: a
/// graphics card begins with that, the processor with one. It steps down where frames stay slow, and up again only between
/// scenes, where nobody sees it. Names, numbers and cards are drawn apart, and stay sharp.
/// </summary>
public sealed class PictureSharpness(bool isSoftware)
{
    private const float SlowFrameSeconds = 1f / 45f;
    private const float Step = 0.5f;

    // Fewer points than pixels are seen. So that is only for who would else see it jerk, and not for a screen of 30 pictures a second.
    private const float JerkyFrameSeconds = 1f / 28f;
    private const float LeastSharpness = 0.5f;
    private const float ShareKept = 0.79f;

    // A window that grows a little shall not lose its exact picture.
    private const float NearlyOne = 0.9f;

    private const float SlowSecondsBorne = 2f;

    // A stall, as of loading, is one slow frame, however long it takes.
    private const float LongestSeconds = 0.1f;

    private const float SecondsRemembered = 5f;

    // Beyond this height more points are not seen any more, only paid for.
    private const float MostHeight = 2200f;

    private float _most = isSoftware ? 1f : 2f;

    // Below one it is the picture's height that this machine can bear: in a smaller window all is sharp again.
    private float _heightBorne = float.PositiveInfinity;

    private float _slowSeconds;
    private float _usualSeconds = JerkyFrameSeconds;
    private bool _hasRisen;
    private bool _hasRelapsed;

    /// <param name="height">of the screen's picture, in pixels</param>
    public float For(int height) => _heightBorne >= height * NearlyOne
        ? Math.Clamp(MostHeight / height, 1f, _most)
        : Math.Max(LeastSharpness, _heightBorne / height);

    /// <summary>
    /// Gives a step below one back once frames were fast for a while: of 45 a second, 28 are left with the next step's points.
    /// Where those are too many after all, as in a battle after a quick map, it was the last.
    /// </summary>
    public void BeginScene(int height)
    {
        var now = For(height);
        if (now >= 1f || _hasRelapsed || _usualSeconds > SlowFrameSeconds)
            return;
        _heightBorne = height * now / ShareKept;
        _hasRisen = true;
    }

    /// <summary>A single stall, as of loading, is soon forgotten.</summary>
    public void NoteFrame(float seconds, int height)
    {
        var now = For(height);
        var isSlow = seconds > (now > 1f ? SlowFrameSeconds : JerkyFrameSeconds);
        var counted = Math.Min(seconds, LongestSeconds);
        _usualSeconds += (counted - _usualSeconds) * counted / SecondsRemembered;
        _slowSeconds = Math.Max(0f, _slowSeconds + (isSlow ? counted : -counted));
        if (_slowSeconds <= SlowSecondsBorne)
            return;
        _slowSeconds = 0f;
        if (now > 1f)
            _most = Math.Max(1f, _most - Step);
        else if (now > LeastSharpness)
            (_heightBorne, _hasRelapsed) = (height * Math.Max(LeastSharpness, now * ShareKept), _hasRisen);
    }
}
