using System.Numerics;
using Quarnel.Engine;
using Quarnel.Engine.World;

namespace Quarnel.Desktop.World;

/// <summary>Brings the painted world onto the screen: smooths its edges and lets what glows shine over its surroundings.</summary>
internal sealed class PictureFinisher : IDisposable
{
    // The shine is soft: a quarter of the sharpness is plenty.
    private const int GlowShare = 4;

    // No power of two: for such sizes drivers compile apart.
    private const int RehearsedSize = 3;

    private readonly ScreenPass _gather = new("glow", "GATHER");
    private readonly ScreenPass _blur = new("glow");
    private readonly ScreenPass _finish = new("finish");
    private readonly ScreenPass _finishExact = new("finish", "EXACT");
    private readonly ScreenPass _smooth = new("finish", "EDGES");
    private readonly ScreenPass _blowUp = new("copy");
    private readonly PlainPicture _glow = new();
    private readonly PlainPicture _blurred = new();
    private readonly WorldPicture _finished = new();

    private bool _isRehearsed;

    /// <summary>Beside the screen: what shines, and how far.</summary>
    /// <param name="hasFlatEdges">Lines lie on the ground that need smoothing as much as figures do.</param>
    public void Prepare(WorldPicture picture, int height, bool hasFlatEdges)
    {
        var width = height * picture.Width / picture.Height;
        _glow.Fit(width / GlowShare, height / GlowShare);
        _blurred.Fit(width / GlowShare, height / GlowShare);
        var pixel = Vector2.One / new Vector2(_glow.Texture.Width, _glow.Texture.Height);
        Blur(_gather, picture.Color.Id, _glow, pixel / 4f);
        Blur(_blur, _glow.Texture.Id, _blurred, pixel * new Vector2(1.6f, 0f));
        Blur(_blur, _blurred.Texture.Id, _glow, pixel * new Vector2(0f, 1.6f));

        // With fewer points than the screen it is finished beside it, and then blown up: that leaves less to do.
        if (picture.Height >= height && _isRehearsed)
            return;
        var isSmall = picture.Height < height;
        _finished.Fit(isSmall ? picture.Width : RehearsedSize, isSmall ? picture.Height : RehearsedSize);
        _finished.Begin(ViewBox.Whole);
        Paint(_finishExact, picture);
        if (hasFlatEdges || !_isRehearsed)
            Paint(_smooth, picture);
        if (!hasFlatEdges || !_isRehearsed)
            Paint(_smooth, picture, onlyFigures: true); // the ground is smooth by itself
        _finished.End();
    }

    /// <summary>On the screen, over the whole viewport.</summary>
    public void Paint(WorldPicture picture)
    {
        var height = (int)(ScreenSpace.Height * ScreenSpace.Scale);
        var isSmall = picture.Height < height;
        if (isSmall || !_isRehearsed) // once in any case: a driver that compiles it only now would hold up the battle that steps down
        {
            _blowUp.Begin().SetTexture("picture", _finished.Color.Id, 1);
            _blowUp.Draw();
        }
        _isRehearsed = true;
        if (isSmall)
            return;
        Paint(picture.Height == height ? _finishExact : _finish, picture);
        // With several points for each pixel the edges are smooth already.
        if (picture.Height < ScreenSpace.Height * ScreenSpace.Scale * 1.5f)
            Paint(_smooth, picture);
    }

    public void Dispose()
    {
        _finished.Dispose();
        _glow.Dispose();
        _blurred.Dispose();
        _gather.Dispose();
        _blur.Dispose();
        _finishExact.Dispose();
        _finish.Dispose();
        _smooth.Dispose();
        _blowUp.Dispose();
    }

    /// <param name="onlyFigures">Where the world's depth, which all pictures of its size share, has some.</param>
    private void Paint(ScreenPass pass, WorldPicture picture, bool onlyFigures = false)
    {
        var shader = pass.Begin();
        shader.Set("size", new Vector2(picture.Width, picture.Height));
        shader.SetTexture("picture", picture.Color.Id, 1);
        shader.SetTexture("glow", _glow.Texture.Id, 2);
        if (onlyFigures)
            pass.DrawBehind();
        else
            pass.Draw();
    }

    private static void Blur(ScreenPass pass, uint from, PlainPicture to, Vector2 pace)
    {
        to.Begin();
        var shader = pass.Begin();
        shader.Set("pace", pace);
        shader.SetTexture("picture", from, 1);
        pass.Draw();
        to.End();
    }
}
