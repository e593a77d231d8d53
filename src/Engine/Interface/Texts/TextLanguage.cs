namespace Quarnel.Engine;

/// <summary>What a text's letters, line breaks and line height follow.</summary>
public enum TextLanguage
{
    Korean,
    English,
    ChineseTraditional,
    Thai,
    Spanish,
    Japanese,
}

public enum TextFace
{
    Regular,
    Bold,

    /// <summary>Bold italic: values, timers, prices and levels lean in every language.</summary>
    Number,
}

public enum TextAlign
{
    Left,
    Middle,
    Right,
}

public enum TextPlace
{
    Top,
    Middle,
    Bottom,
}
