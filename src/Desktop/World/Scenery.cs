using System.Numerics;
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
    private readonly ScreenPass _cutSmaller = new("copy", "SMALLER");
    private readonly PlainPicture _whole = new(hasDepth: true);
    private readonly PlainPicture _seen = new();

    private GroundView? _ground;
    private WorldLight? _light;
    private CameraView _wholeView;
    private CameraView _seenView;
    private int _wholeHeight;
    private int _seenHeight;

    /// <summary>Alpha tells where the ground is level.</summary>
    public Texture2D Texture => _seen.Texture;

    /// <param name="wholeHeight">Fits a picture so high. It stays when the seen one steps down: to draw it anew would hold up the battle.</param>
    public void Prepare(GroundView ground, CameraView view, int height, int wholeHeight)
    {
        var isFirst = _ground == null;
        var isSame = ground == _ground && ground.Light == _light && wholeHeight == _wholeHeight;
        if (isSame && view == _seenView && height == _seenHeight)
            return;
        if (!isSame || !Holds(view))
            DrawWhole(ground, view, wholeHeight);

        (_seenView, _seenHeight) = (view, height);
        _seen.Fit((int)(height * view.Aspect), height);
        _seen.Begin();
        if (isFirst)
            Cut(_cutSmaller, view); // so that the driver has compiled it before a battle steps down
        Cut(height < wholeHeight ? _cutSmaller : _cut, view);
        _seen.End();
    }

    public void Dispose()
    {
        _whole.Dispose();
        _seen.Dispose();
        _cut.Dispose();
        _cutSmaller.Dispose();
    }

    private void Cut(ScreenPass pass, CameraView view)
    {
        var shift = _wholeView.Project(view.Position);
        var scale = view.HalfHeight / _wholeView.HalfHeight;
        var shader = pass.Begin(new ViewBox((shift.X + 1f - scale) / 2f, (shift.Y + 1f - scale) / 2f, scale, scale));
        shader.SetTexture("picture", _whole.Texture.Id, 1);
        shader.Set("pace", new Vector2(scale / _seen.Texture.Width, scale / _seen.Texture.Height) / 4f);
        pass.Draw();
    }

    private void DrawWhole(GroundView ground, CameraView view, int height)
    {
        (_ground, _light, _wholeHeight) = (ground, ground.Light, height);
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
