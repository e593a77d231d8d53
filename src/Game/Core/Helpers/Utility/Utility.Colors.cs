namespace Quarnel;

public static partial class Utility
{
    /// <summary>From 0xAARRGGBB.</summary>
    public static Color ColorFrom(uint packed) => Unpack(packed).ToColor();

    /// <inheritdoc cref="ColorFrom(uint)"/>
    public static Color ColorFrom(ulong packed) => ColorFrom((uint)packed);

    /// <summary>From "r,g,b" or "r,g,b,a", each 0 to 255.</summary>
    public static Color ColorFrom(string text)
    {
        var channels = text.Trim().Split(',').Select(static channel => unchecked((byte)int.Parse(channel))).ToArray();
        return new Color32(channels[0], channels[1], channels[2], channels.Length > 3 ? channels[3] : (byte)255).ToColor();
    }

    /// <summary>As 0xAARRGGBB.</summary>
    public static uint ToColor(Color32 color) => (uint)((color.A << 24) | (color.R << 16) | (color.G << 8) | color.B);

    /// <inheritdoc cref="ToColor(Color32)"/>
    public static uint ToColor(Color color) => ToColor(color.ToBytes());

    /// <summary>"RRGGBBAA", as text labels read it.</summary>
    public static string ColorToHex(Color32 color) => $"{color.R:X2}{color.G:X2}{color.B:X2}{color.A:X2}";

    /// <summary>From "AARRGGBB": not the order that <see cref="ColorToHex"/> writes.</summary>
    public static Color HexToColor(string hex) => ColorFrom(Convert.ToUInt32(hex[..8], 16));

    public static string ColorText(string text, uint packed) => $"<color=#{ColorToHex(Unpack(packed))}>{text}</color>";

    private static Color32 Unpack(uint packed) => new((byte)(packed >> 16), (byte)(packed >> 8), (byte)packed, (byte)(packed >> 24));
}
