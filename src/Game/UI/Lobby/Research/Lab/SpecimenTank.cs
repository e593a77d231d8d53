using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A glass tube full of a group's colour, in which a mutation drifts among bubbles.</summary>
[Element]
public sealed class SpecimenTank : Component
{
    private const int BubbleCount = 14;
    private const float BoilingSpeed = 3.5f;

    // Its multiples lie evenly between 0 and 1 without a pattern that the eye would find.
    private const float Golden = 0.618034f;

    private Image[] _liquid = [];
    private Image[] _bubbles = [];
    private Image _specimen = null!;
    private float _speed = 1f;
    private float _phase;
    private float _time;

    public static Piece Make(float width, float height)
    {
        Piece[] liquid =
        [
            Block(Color.White.WithAlpha(0.3f)).Cover(0f, 28f, 0f, 0f),
            Block(Color.White.WithAlpha(0.8f)).Size(width, 3f).At(Pin.Top, 0f, -26f),
            Picture("kit_glow").Color(Color.White.WithAlpha(0.9f)).Size(width * 1.6f, height * 1.1f).On(Pin.Bottom),
            Picture("kit_glow").Color(Color.White.WithAlpha(0.7f)).Size(width * 1.1f).On(Pin.Middle),
        ];
        Piece[] bubbles =
            [.. Enumerable.Range(0, BubbleCount).Select(static i => Picture("kit_bubble").Size(7f + (i % 4 * 4f)).On(Pin.Bottom))];
        var tank = new SpecimenTank { _liquid = ImagesOf(liquid), _bubbles = ImagesOf(bubbles) };
        var specimen = Icon(width * 0.62f).As(out tank._specimen).On(Pin.Middle);
        return Layers([Block(Ink.Dark.WithAlpha(0.8f)), .. liquid, .. bubbles, specimen, Picture("kit_glass")])
            .Size(width, height).With(new Mask()).With(tank);

        static Image[] ImagesOf(Piece[] pieces) => [.. pieces.Select(static piece => piece.Object.Get<Image>()!)];
    }

    /// <param name="specimen">Null leaves it empty.</param>
    public void Fill(MutationGroupType group, MutationType? specimen, bool isBoiling)
    {
        foreach (var layer in _liquid)
            layer.Tint(Config.ConfigAsset.Instance.MutationTypeColor[group]);
        _specimen.Object.SetActive(specimen != null);
        if (specimen is { } type)
            _specimen.SetSprite(Table.Mutation.ItemMap[type].IconName);
        (_speed, _phase) = (isBoiling ? BoilingSpeed : 1f, (int)group * 7.3f);
    }

    protected override void OnUpdate()
    {
        _time += Time.RealDelta * _speed;
        var (time, size) = (_time + _phase, Rect.Size);
        _specimen.Rect.AnchoredPosition = new Vector2(MathF.Sin(time * 0.6f) * 4f, 12f + (MathF.Sin(time * 0.9f) * 9f));
        for (var i = 0; i < _bubbles.Length; i++)
        {
            var risen = ((time * (0.07f + (i % 4 * 0.02f))) + (i * Golden * Golden * 3f)) % 1f;
            var across = ((i * Golden % 1f) - 0.5f) * size.X * 0.8f;
            _bubbles[i].Rect.AnchoredPosition = new Vector2(across + (MathF.Sin((time * 1.4f) + i) * 5f), risen * (size.Y - 34f));
            _bubbles[i].Alpha = Math.Min(0.5f, (1f - risen) * 4f);
        }
    }
}
