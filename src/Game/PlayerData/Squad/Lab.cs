namespace UserData;

/// <summary>What the lab means for a battle. The defaults are those of a player without one.</summary>
public sealed class Lab
{
    /// <summary>The most mutations that one troop may hold.</summary>
    public int MutationAbsorbMax { get; set; }

    /// <summary>The chance in percent that a void factor is absorbed.</summary>
    public float MutationAbsorbRate { get; set; }

    public int VoidFactorMin { get; set; } = 3;

    /// <summary>Never reached, unless it equals the minimum.</summary>
    public int VoidFactorMax { get; set; } = 3;

    public Lab Copy() => (Lab)MemberwiseClone();
}
