using System.Numerics;
using Quarnel.Engine;
using SkiaSharp;

namespace Quarnel.Desktop.Interface;

/// <summary>
/// Draws the interface: everything is painted once for its pixels into an atlas and drawn as quads from there. While nothing
/// changes, a frame costs one look at a few counters and a handful of draw calls.
/// </summary>
public sealed class InterfacePainter : IDisposable
{
    /// <summary>Skia keeps the pictures that it has decoded. Portraits come again in other sizes; backgrounds are painted once.</summary>
    private const int MostDecodedBytes = 6 << 20;

    /// <summary>What is held back is painted as if it were fading in, and then not drawn.</summary>
    private const float HeldAlpha = 0.5f;

    private const string NoFont = "Quarnel has lost its fonts and can't write.\nInstall or unpack it again. Your progress is safe.";

    private readonly Atlas _atlas = new();
    private readonly QuadMesh _mesh = new();
    private readonly TextShaper _shaper = new();
    private readonly ImagePen _images;
    private readonly TextPen _texts;
    private readonly Dictionary<ElementGroup, bool> _held = [];
    private long _lastState = -1;
    private int _scene;
    private bool _isMoving;
    private Vector2 _picture;

    public InterfacePainter()
    {
        SKGraphics.SetResourceCacheTotalByteLimit(MostDecodedBytes);
        TextMeasure.Current = _shaper;
        _images = new ImagePen(_mesh, _atlas);
        _texts = new TextPen(_mesh, new GlyphAtlas(_atlas), _shaper);
    }

    private static long State
        => (long)ElementRect.Changes + InterfaceSystem.LookChanges + InterfaceSystem.StructureChanges + ObjectTree.Current.OrderVersion;

    /// <summary>
    /// Before anything is drawn on the screen: it fills textures, and wants screen and matrices as raylib leaves them.
    /// </summary>
    public void Prepare()
    {
        InterfaceSystem.Current.HasPainter = true;
        var picture = new Vector2((int)(ScreenSpace.Width * ScreenSpace.Scale), (int)(ScreenSpace.Height * ScreenSpace.Scale));
        if (State == _lastState && picture == _picture && !_isMoving)
            return;
        (_lastState, _picture) = (State, picture);
        Rebuild(picture / ScreenSpace.Size);
        _mesh.Upload();
    }

    /// <summary>Over the finished world, within a <see cref="CanvasView"/>.</summary>
    public void Paint() => _mesh.Draw(_picture);

    /// <summary>Last of all. Without fonts nothing else could tell the player why he sees no interface.</summary>
    public void PaintComplaint()
    {
        if (!_shaper.HasNoFont)
            return;
        Raylib_cs.Raylib.DrawRectangle(0, 0, 900, 130, Raylib_cs.Color.Black);
        Raylib_cs.Raylib.DrawText(NoFont, 40, 30, 30, Raylib_cs.Color.White);
    }

    public void Dispose()
    {
        _mesh.Dispose();
        _atlas.Dispose();
    }

    private void Rebuild(Vector2 pixelsPerUnit)
    {
        _isMoving = false;
        if (_scene != SceneLoader.LoadCount && _scene > 0)
            _atlas.Clear(); // a battle has no use for the lobby's backgrounds
        _scene = SceneLoader.LoadCount;
        _atlas.BeginFrame();
        _images.Collect();
        _mesh.Clear();
        var elements = InterfaceSystem.Current.Elements;
        for (var i = 0; i < elements.Count; i++)
        {
            var element = elements[i];
            var group = element.HeldBack;
            var alpha = element.Graphic.Alpha * (group == null ? element.Alpha : HeldAlpha);
            if (alpha < 0.002f)
                continue;
            var before = _mesh.Count;
            var isWhole = TryDraw(element, alpha, pixelsPerUnit, canWait: group is not { IsHeldBack: false });
            _isMoving |= !isWhole;
            if (group == null)
                continue;
            _mesh.CutTo(before);
            _held[group] = isWhole && _held.GetValueOrDefault(group, true);
        }
        foreach (var (group, isWhole) in _held)
        {
            if (isWhole || !group.IsHeldBack)
                group.LetGo();
        }
        _held.Clear();
    }

    /// <param name="canWait">false: it is painted now, however long that takes</param>
    /// <returns>false when it wasn't painted yet, or not well</returns>
    private bool TryDraw(in DrawnElement element, float alpha, Vector2 pixelsPerUnit, bool canWait)
    {
        var view = (ElementView)(element.Graphic.Drawing ??= new ElementView());
        view.FadesIn = canWait && (view.FadesIn || alpha < 1f);
        if (view.IsNew && view.FadesIn && _atlas.IsLate) // nobody sees that it begins to fade in a frame later
            return false;
        _isMoving |= view.Follow(element.Graphic.Rect, pixelsPerUnit, _atlas.IsLate);
        var clip = Clip.Of(element.Mask, pixelsPerUnit);
        if (clip.IsEmpty)
            return true;
        switch (element.Graphic)
        {
            case Image image:
                return _images.TryDraw(image, view, alpha, clip);
            case Label label:
                return _texts.TryDraw(label, view, alpha, clip);
            case RawImage image:
                _images.Draw(image, view, alpha, clip);
                break;
        }
        return true;
    }
}
