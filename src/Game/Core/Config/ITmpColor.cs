namespace Config;

/// <summary>How a text label is coloured.</summary>
public interface ITmpColor;

/// <summary>One colour for all of it.</summary>
public sealed record TmpColor(Color Color) : ITmpColor;

/// <summary>A colour for each corner of the letters.</summary>
public sealed record FourCornersTmpGradient(Color TopLeft, Color TopRight, Color BottomLeft, Color BottomRight) : ITmpColor;
