namespace Quarnel;

public static partial class Kit
{
    /// <summary>Of the lobby's column at the right edge.</summary>
    public const float FeatureWidth = 376f;

    public const float SmallFeatureWidth = (FeatureWidth - Gap) / 2f;
    public const float SmallFeatureHeight = 76f;

    /// <summary>A way out of the lobby's column: a picture in a light of its own, a name, a line below. "RedDot" starts hidden.</summary>
    public static Piece WideFeature(Piece picture, Color light, string key, params ReadOnlySpan<Piece> below)
        => Pressable(
            "kit_plate_20",
            "kit_plate_20_hover",
            "kit_focus_20",
            Picture("kit_glow").Color(light.WithAlpha(0.55f)).Size(120f).On(Pin.Left, 56f),
            picture.On(Pin.Left, 56f),
            Column([Write(key, 27f, TextFace.Bold), .. below]).Gap(0f).Gather(LayoutAlign.Middle).Padding(106f, 0f, 16f, 0f),
            RedDot().On(Pin.TopRight, -4f, -4f).Hidden()).Size(FeatureWidth, 88f);

    /// <summary>The same, half as wide.</summary>
    public static Piece SmallFeature(Piece icon, string key, params ReadOnlySpan<Piece> below)
        => Pressable(
            "kit_plate_12",
            "kit_plate_12_hover",
            "kit_focus_12",
            icon.On(Pin.Left, 32f),
            Column([Write(key, 20f, TextFace.Bold), .. below]).Gap(0f).Gather(LayoutAlign.Middle).Padding(60f, 0f, 6f, 0f),
            RedDot().On(Pin.TopRight, -4f, -4f).Hidden()).Size(SmallFeatureWidth, SmallFeatureHeight);
}
