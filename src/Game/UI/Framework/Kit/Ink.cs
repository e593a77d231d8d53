namespace Quarnel;

/// <summary>The interface's colours, named by what they mean.</summary>
public static class Ink
{
    public static readonly Color Bone = Color.FromHex(0xF2EEDF);
    public static readonly Color Second = Color.FromHex(0xB9BCAF);
    public static readonly Color Disabled = Color.FromHex(0x7D857E);

    /// <summary>Text on tags and green buttons.</summary>
    public static readonly Color Dark = Color.FromHex(0x121615);

    /// <summary>A gain told on a tag, where the bright green would vanish.</summary>
    public static readonly Color GainOnTag = Color.FromHex(0x2F6A00);

    public static readonly Color Gain = Color.FromHex(0x96FF1E);
    public static readonly Color Danger = Color.FromHex(0xFF1E1E);
    public static readonly Color Loss = Color.FromHex(0xFF5A4C);
    public static readonly Color Caution = Color.FromHex(0xFFB52E);
    public static readonly Color Rift = Color.FromHex(0xA566FF);
    public static readonly Color Shield = Color.FromHex(0x8FE6FF);

    public static readonly Color Crystal = Color.FromHex(0x7FE0FF);
    public static readonly Color Metal = Color.FromHex(0xC9D6DC);
    public static readonly Color Power = Color.FromHex(0xFFD23E);

    private static readonly Color[] Grades =
        [Color.FromHex(0x8B958F), Color.FromHex(0xDEDACA), Color.FromHex(0x3C86B8), Color.FromHex(0x4AC3FF), Color.FromHex(0xBD7F28),
            Color.FromHex(0xFFC02E)];

    /// <param name="number">1 (semi-common) to 6 (superior).</param>
    public static Color OfGrade(int number) => Grades[Math.Clamp(number, 1, Grades.Length) - 1];
}
