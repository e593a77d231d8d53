using Quarnel.Engine.World;
using static Quarnel.EffectKit;

namespace InGame.Actor;

/// <summary>What is seen of a barrier: rings of light that close above the squad, and cells that glint between them.</summary>
public sealed class BarrierDome : Component
{
    /// <summary>Height by radius. Half a ball would hide the machine's head behind its rings.</summary>
    private const float Flatness = 0.8f;
    private const int Rings = 6;
    private const float RaiseSeconds = 0.6f;
    private const float HitSeconds = 0.2f;

    private readonly List<(SpriteView Line, float Alpha)> _lines = [];
    private GameObject _shell = null!;
    private ParticleView _shards = null!;
    private float _hit;

    public static BarrierDome AddTo(GameObject barrier, float radius, uint color, uint pale)
    {
        var dome = new GameObject("Dome", barrier).Add<BarrierDome>();
        dome.Assemble(radius, color, pale);
        return dome;
    }

    public void Raise()
    {
        _shell.SetActive(true);
        _shell.Transform.LocalScale = Vector3.Zero;
        Tween.Scale(_shell.Transform, 1f, RaiseSeconds).With(Ease.OutBack);
        ShowHit();
    }

    public void Break()
    {
        _shell.SetActive(false);
        _shards.Play();
    }

    public void ShowHit() => _hit = 1f;

    /// <summary>Light climbs from ring to ring.</summary>
    protected override void OnUpdate()
    {
        _hit = Math.Max(_hit - (Time.Delta / HitSeconds), 0f);
        for (var i = 0; i < _lines.Count; i++)
        {
            var (line, alpha) = _lines[i];
            var swell = 0.8f + (0.2f * (float)Math.Sin((Time.Now * 2.5) - (i * 0.9)));
            line.Color = line.Color.WithAlpha(Math.Min(alpha * (swell + (0.7f * _hit)), 1f));
        }
    }

    [Template("effect_flamebarrier_pulse")]
    private static void BuildPulse(GameObject effect) => Show(effect, new Emitter(Figure.Ball)
    {
        Count = 72,
        Colors = [0xFFC24A, 0xF26A1E, 0xB53A1E],
        Size = (0.15f, 0.4f),
        Flight = Flight.Ground,
        Radius = (4.1f, 4.3f),
        Offset = new Vector3(0f, 0.2f, 0f),
        Speed = (2f, 6f),
        Life = (0.3f, 0.5f),
        IsEven = true,
        FadeOut = 0.5f,
    });

    [Template("effect_repulsivebarrier_counter")]
    private static void BuildCounter(GameObject effect) =>
        Show(effect, [Halo(PaleSpark, 1.8f, 0.25f), .. Cells(1f)]).LimitSpawnCount = MostHits;

    private void Assemble(float radius, uint color, uint pale)
    {
        _shell = new GameObject("Shell", Object);
        _shell.SetActive(false);
        AddLine(new SpriteView(Figure.Disc) { Size = new Vector2(2f * radius), IsFlat = true }, color, 0.1f, 0f);
        AddLine(new SpriteView(Figure.Ring) { Size = new Vector2(2f * radius), IsFlat = true, Line = 0.012f }, pale, 0.9f, 0f);
        AddLine(new SpriteView(Figure.Ring) { Size = new Vector2(2f * radius), IsFlat = true, Line = 0.05f, IsLight = true }, color,
            0.35f, 0f);

        // From 45 degrees above, a level circle is an ellipse of this height.
        var slant = MathF.Sqrt(0.5f);
        List<Emitter> glints = [], shards = [Wave(pale, 2.6f * radius, 0.45f, 0.03f)];
        for (var ring = 0; ring < Rings; ring++)
        {
            var (sin, cos) = MathF.SinCos((ring + 0.6f) / Rings * MathF.PI / 2f);
            var (across, height) = (radius * cos, radius * Flatness * sin);
            var size = new Vector2(2f * across, 2f * across * slant);
            AddLine(new SpriteView(Figure.Ring) { Size = size, Line = 0.025f / across, IsLight = true }, color, 0.24f, height);

            var cells = new Emitter(Figure.Hexagon)
            {
                Count = 0,
                Colors = [pale, color],
                Size = (0.5f, 0.7f),
                Line = 0.07f,
                Flight = Flight.Ground,
                Radius = across,
                Speed = 0f,
                Offset = new Vector3(0f, height, 0f),
                IsLight = true,
            };
            var glint = cells with { Life = (0.9f, 1.5f), Opacity = 0.45f, FadeIn = 0.4f, FadeOut = 0.5f, IsCarried = true };
            var shard = cells with { Life = (0.5f, 0.9f), Speed = (0.5f, 2f), Gravity = 6f, Spin = (-300f, 300f) };
            glints.Add(glint with { Rate = 1.6f * across });
            shards.Add(shard with { Count = (int)(5f * across) });
        }

        // Its outline against the sky.
        var outline = new Vector2(2f * radius, 2f * radius * slant * MathF.Sqrt(1f + (Flatness * Flatness)));
        AddLine(new SpriteView(Figure.Ring) { Size = outline, Line = 0.012f, IsLight = true, ArcFrom = 0f, ArcTo = 90f }, pale, 0.6f, 0f);
        AddLine(new SpriteView(Figure.Ring) { Size = outline, Line = 0.012f, IsLight = true, ArcFrom = 270f, ArcTo = 360f }, pale, 0.6f,
            0f);
        _shell.Add(new ParticleView([.. glints]));
        _shards = Object.Add(new ParticleView([.. shards]) { PlaysOnAwake = false });
    }

    private void AddLine(SpriteView line, uint color, float alpha, float height)
    {
        line.Color = Color.FromHex(color, alpha);
        new GameObject("Line", _shell).Add(line).Transform.LocalPosition = Vector3.UnitY * height;
        _lines.Add((line, alpha));
    }
}
