using Quarnel.Engine.World;
using Raylib_cs;

namespace Quarnel.Desktop.World;

/// <summary>
/// The ground of a place as the camera sees it now. It never moves, so it is drawn only once in each light, sharper and somewhat larger
/// than it is seen; from that comes the part that fits the camera, anew only when the camera moves.
/// </summary>
internal sealed class Scenery(SceneryPainter painter) : IDisposable
{
    private const float Reserve = 1.16f;

    // Twice the picture's own sharpness, unless that is plenty already.
    private const float Sharpness = 2f;
    private const float MostHeight = 2600f;

    private readonly ScreenPass _cut = new("copy");
    private readonly PlainPicture _whole = new(hasDepth: true);
    private readonly PlainPicture _seen = new();

    private GroundView? _ground;
    private WorldLight? _light;
    private CameraView _wholeView;
    private CameraView _seenView;
    private int _height;

    /// <summary>Alpha tells where the ground is level.</summary>
    public Texture2D Texture => _seen.Texture;

    public void Prepare(GroundView ground, CameraView view, int height)
    {
        var isSame = ground == _ground && ground.Light == _light && height == _height;
        if (isSame && view == _seenView)
            return;
        if (!isSame || !Holds(view))
            DrawWhole(ground, view, height);

        _seenView = view;
        var shift = _wholeView.Project(view.Position);
        var scale = view.HalfHeight / _wholeView.HalfHeight;
        _seen.Fit((int)(height * view.Aspect), height);
        _seen.Begin();
        _cut.Begin(new ViewBox((shift.X + 1f - scale) / 2f, (shift.Y + 1f - scale) / 2f, scale, scale))
            .SetTexture("picture", _whole.Texture.Id, 1);
        _cut.Draw();
        _seen.End();
    }

    public void Dispose()
    {
        _whole.Dispose();
        _seen.Dispose();
        _cut.Dispose();
    }

    private void DrawWhole(GroundView ground, CameraView view, int height)
    {
        (_ground, _light, _height) = (ground, ground.Light, height);
        _wholeView = view with { HalfHeight = view.HalfHeight * Reserve };
        var sharpHeight = (int)(height * Math.Clamp(MostHeight / height, 1f, Sharpness) * Reserve);
        var depth = Engine.Color.FromHex(ground.Light.Depth).ToBytes();
        _whole.Fit((int)(sharpHeight * view.Aspect), sharpHeight);
        _whole.Begin(new Color(depth.R, depth.G, depth.B, (byte)0));
        painter.Paint(ground.Model, new Eye(_wholeView, 200f), ground.Light);
        _whole.End();
    }

    private bool Holds(CameraView view)
    {
        if (view.Rotation != _wholeView.Rotation || view.Aspect != _wholeView.Aspect)
            return false;
        var shift = _wholeView.Project(view.Position);
        var room = 1f - (view.HalfHeight / _wholeView.HalfHeight);
        // Far closer than drawn it would look soft.
        return MathF.Abs(shift.X) <= room && MathF.Abs(shift.Y) <= room && room < 0.5f;
    }
}
