namespace Quarnel.Playtest;

/// <summary>What a measured value is counted in.</summary>
public enum Measure
{
    /// <summary>HP, damage, pieces, units per second: whatever has no sign of its own.</summary>
    Plain,

    /// <summary>How often of a hundred times, or a share.</summary>
    Percent,
    Seconds,
    Meters,
}

/// <summary>A value that a battle showed, again and again or once.</summary>
/// <param name="What">"hits of rifleman_attack_rifleshot"</param>
/// <param name="Slack">how far off it may be, where that is known; else it depends on what was measured</param>
public readonly record struct Reading(string What, Measure Measure, float Value, float Slack = 0f)
{
    /// <summary>A width that may be greater: there was nobody to hit.</summary>
    public bool IsAtLeast { get; init; }

    public override string ToString() => $"{What} {Value:0.##}{Measure switch
    {
        Measure.Percent => "%",
        Measure.Seconds => " s",
        Measure.Meters => " m",
        _ => "",
    }}";
}
