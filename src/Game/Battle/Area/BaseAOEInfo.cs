namespace InGame.AOE;

/// <summary>What an area is told when it is placed. It never changes the record that it was given.</summary>
public record BaseAOEInfo
{
    /// <summary>Kills the area, without what its end would bring. Mostly that of the stage.</summary>
    public CancellationToken CancellationToken { get; set; }

    /// <summary>Seconds before the first action.</summary>
    public float StartDelay { get; set; }

    /// <summary>Seconds from the first action on. With no duration and no interval it acts once.</summary>
    public float Duration { get; set; }

    /// <summary>Seconds between two actions; 0 is every frame.</summary>
    public float Interval { get; set; }
}

public record BaseAOECastInfo : BaseAOEInfo
{
    public Physics2D.CastFilter CastFilter { get; set; } = new();

    public float Radius { get; set; }
}

public record BaseAOECollisionInfo : BaseAOEInfo
{
    public Physics2D.CastFilter CastFilter { get; set; } = new();
}
