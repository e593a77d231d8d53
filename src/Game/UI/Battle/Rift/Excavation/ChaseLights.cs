using static Quarnel.Kit;

namespace View;

/// <summary>Lamps round the edge of a plate, along which light runs.</summary>
public sealed class ChaseLights : Component
{
    private const float Spacing = 34f;

    /// <summary>Lamps from one bright one to the next.</summary>
    private const int Period = 4;

    private readonly List<(Image Bulb, Image Glow)> _lamps = [];
    private float _head;

    public Color Color { get; set; }

    /// <summary>Lamps a second; with 0 all are out.</summary>
    public float Pace { get; set; }

    /// <summary>The share of them that has power.</summary>
    public float Awake { get; set; } = 1f;

    /// <param name="corner">How far from the corners they keep, which are cut.</param>
    public static Piece Make(Vector2 size, float corner)
    {
        var lights = new ChaseLights();
        var ring = Empty().Size(0f).With(lights);
        var (x, y) = (size.X / 2f, size.Y / 2f);
        Line(new(corner - x, y), new(x - corner, y));
        Line(new(x, y - corner), new(x, corner - y));
        Line(new(x - corner, -y), new(corner - x, -y));
        Line(new(-x, corner - y), new(-x, y - corner));
        return ring;

        void Line(Vector2 from, Vector2 to)
        {
            var steps = (int)MathF.Round(Vector2.Distance(from, to) / Spacing);
            for (var i = 0; i <= steps; i++)
            {
                var at = Vector2.Lerp(from, to, (float)i / steps);
                Picture("kit_glow").Size(48f).As(out Image glow).On(Pin.Middle, at.X, at.Y).AddTo(ring.Object);
                Picture("kit_bulb").Size(13f).As(out Image bulb).On(Pin.Middle, at.X, at.Y).AddTo(ring.Object);
                lights._lamps.Add((bulb, glow));
            }
        }
    }

    protected override void OnUpdate()
    {
        _head = (_head + (Pace * Time.Delta)) % Period;
        for (var i = 0; i < _lamps.Count; i++)
        {
            var behind = (_head - (i % Period) + Period) % Period / Period;
            var light = Pace > 0f && i < Awake * _lamps.Count ? (1f - behind) * (1f - behind) : 0f;
            _lamps[i].Bulb.Color = Color.Lerp(Color.Times(0.4f).WithAlpha(1f), Color.Lerp(Color, Color.White, 0.7f), light);
            _lamps[i].Glow.Color = Color.WithAlpha(light);
        }
    }
}
