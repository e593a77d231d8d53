/*
 * Plain settable data for projectiles: a base record with the common settings, and two derived
 * records that add what chaining and splitting need. Nothing here checks or computes a value; the
 * one behaviour to know is how the search radius relates to the hit radius.
 */
namespace Quarnel;

/// <summary>A projectile described whole, for a tree's variable. Shots themselves take a <see cref="ProjectileInfo"/>.</summary>
public record ProjectileInfoOld
{
    public StatContainer<ActorStatType>? Stats { get; set; }

    public string? ProjectileName { get; set; }

    public string? HitEffectName { get; set; }

    public string? DestroyEffectName { get; set; }

    public Vector3 StartPosition { get; set; }

    public float Duration { get; set; }

    public int OwnerActorId { get; set; }

    public int Team { get; set; }

    public virtual Target? Target { get; set; }

    public float Radius { get; set; }

    public Action<List<int>>? OnHit { get; set; }

    public Layer Layer { get; set; }

    public IReadOnlyList<float>? EffectValues { get; set; }

    /// <summary>
    /// Has no storage here: it reads and writes Radius, so setting it to 5 makes Radius 5 as well.
    /// </summary>
    public virtual float SearchRadius
    {
        get => Radius;
        set => Radius = value;
    }
}

public enum ChainFindType { Random, Farthest }

public record ChainProjectileInfoOld : ProjectileInfoOld
{
    public int MaxChainCount { get; set; }

    public int CurrentChainCount { get; set; }

    public float NextSearchWaitTime { get; set; }

    public List<int> ExceptIds { get; set; } = [];

    public int MaxExceptIdsCount { get; set; } = -1;

    public ChainFindType FindType { get; set; }

    /// <summary>
    /// Stored apart from Radius, unlike in the base: it starts at 0, and setting one leaves the
    /// other alone.
    /// </summary>
    public override float SearchRadius { get; set; }
}

public record SplitProjectileInfoOld : ProjectileInfoOld
{
    public int MaxSplitCount { get; set; }

    public int CurrentSplitCount { get; set; }

    public float Distance { get; set; }

    public List<float>? SplitProbabilities { get; set; }
}
