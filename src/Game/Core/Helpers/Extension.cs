using System.Diagnostics.CodeAnalysis;
using Config;

namespace Quarnel;

public static partial class Extension
{
    /// <summary>A place on the ground as a pair.</summary>
    public static Vector2 XZO(this Vector3 value) => new(value.X, value.Z);

    /// <summary>Dropped onto the ground.</summary>
    public static Vector3 XOZ(this Vector3 value) => new(value.X, 0f, value.Z);

    /// <summary>A pair on the ground, back in space.</summary>
    public static Vector3 XOY(this Vector2 value) => new(value.X, 0f, value.Y);

    public static Vector3 XYO(this Vector3 value) => new(value.X, value.Y, 0f);

    public static bool IsNullOrEmpty([NotNullWhen(false)] this string? text) => string.IsNullOrEmpty(text);

    public static bool IsNullOrWhiteSpace([NotNullWhen(false)] this string? text) => string.IsNullOrWhiteSpace(text);

    public static bool IsNullOrEmptyOrWhiteSpace([NotNullWhen(false)] this string? text) => string.IsNullOrWhiteSpace(text);

    /// <summary>Keeps the colour and changes its opacity.</summary>
    public static void SetAlpha(this Image image, float alpha) => image.Alpha = alpha;

    public static void SetColor(this Label label, ITmpColor? color)
    {
        switch (color)
        {
            case TmpColor plain:
                label.Color = plain.Color;
                label.Gradient = null;
                break;
            case FourCornersTmpGradient corners:
                label.Color = Color.White;
                label.Gradient = new CornerColors(corners.TopLeft, corners.TopRight, corners.BottomLeft, corners.BottomRight);
                break;
        }
    }

    /// <summary>A copy that code can read and change.</summary>
    public static PixelTexture toTexture2D(this CameraPicture rTex) => new(rTex.Width, rTex.Height, rTex.ReadPixels());
}
