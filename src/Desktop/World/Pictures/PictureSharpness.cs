namespace Quarnel.Desktop.World;

/// <summary>
/// How many points the world's picture has for each pixel of the screen, to a side. Twice as many give perfect edges: a
/// graphics card begins with that, and steps down when its frames stay slow.
/// </summary>
internal sealed class PictureSharpness(bool isSoftware)
{
    private const float SlowFrameSeconds = 1f / 45f;
    private const int SlowFramesBorne = 90;
    private const float Step = 0.5f;

    // Beyond this height more points are not seen any more, only paid for.
    private const float MostHeight = 2200f;

    private float _most = isSoftware ? 1f : 2f;
    private int _slowFrames;

    public float For(int height) => Math.Clamp(MostHeight / height, 1f, _most);

    /// <summary>A single stall, as of loading, is soon forgotten.</summary>
    public void NoteFrame(float seconds)
    {
        _slowFrames = Math.Max(0, _slowFrames + (seconds > SlowFrameSeconds ? 1 : -1));
        if (_slowFrames > SlowFramesBorne)
            (_most, _slowFrames) = (Math.Max(1f, _most - Step), 0);
    }
}
