namespace Quarnel;

/// <summary>The languages that every text is written in.</summary>
public enum LocalizationType { Korean, English, ChineseTraditional, Thai, Spanish, Japanese }
