using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The rift as the lobby shows it: a tear full of light, and stones that drift before it.</summary>
public sealed class RiftPicture : Component
{
    /// <summary>Place and size as shares of the picture, and the turn in degrees.</summary>
    private static readonly (float X, float Y, float Size, float Turn)[] Stones =
        [(-0.34f, -0.2f, 0.24f, 20f), (0.33f, 0.14f, 0.18f, -30f), (0.25f, -0.3f, 0.13f, -10f), (-0.24f, 0.26f, 0.11f, 45f)];

    private readonly List<ElementRect> _stones = [];
    private float _size;

    public static Piece Make(float size)
    {
        var drift = new RiftPicture { _size = size };
        var picture = Layers(
            Picture("kit_glow").Color(Ink.Rift).With(new Breathing()).Size(size * 1.1f, size * 1.4f).On(Pin.Middle),
            Picture("img_tear").Size(size * 0.56f, size * 1.1f).On(Pin.Middle)).Size(size).With(drift);
        foreach (var stone in Stones)
            drift._stones.Add(Icon(ExcavationView.StoneSprite, size * stone.Size).On(Pin.Middle).Turned(stone.Turn).AddTo(picture.Object)
                .Object.Rect);
        return picture;
    }

    /// <summary>The stand beside the mining machine, with the living tear behind it.</summary>
    public static Piece MakePoster(float width, float height)
        => Layers(
            Picture("kit_backing_rift").Cover(),
            Picture("kit_glow").Color(Ink.Rift).With(new Breathing()).Size(width * 1.3f, height * 1.5f).On(Pin.Top, width * 0.17f, height * -0.3f),
            Picture("img_tear").Size(height * 0.39f, height * 0.82f).On(Pin.Top, width * 0.17f, height * -0.22f),
            Picture("img_rift").Cover(),
            Specks(14, Color.FromHex(0xC9A2FF), width * 0.9f, height * 0.7f, 9f).At(Pin.Bottom)).Size(width, height).With(new Mask());

    protected override void OnUpdate()
    {
        for (var i = 0; i < Stones.Length; i++)
            _stones[i].AnchoredPosition = new Vector2(Stones[i].X, Stones[i].Y
                + (0.025f * (float)Math.Sin((Time.RealNow * 1.3) + (i * 1.7)))) * _size;
    }
}
