namespace Config;

public enum TintType
{
    /// <summary>The unit can move again.</summary>
    FullMoveCoolTime = 0,
}

/// <summary>A flash that runs over a unit.</summary>
public sealed class TintConfig
{
    public TintType TintType { get; init; }

    public Gradient TintGradient { get; init; } = new();

    /// <summary>In seconds.</summary>
    public float TintDuration { get; init; }
}
