namespace InGame;

/// <summary>What a projectile takes along. It never changes the record that it was given: it goes on with a copy.</summary>
public record ProjectileInfo
{
    /// <summary>The attacker's, as they were at the shot.</summary>
    public StatContainer<ActorStatType> Stats { get => field ??= new(); set; }

    public Target OwnerActor { get; set; } = Target.Empty;

    /// <summary>It hits the enemies of this team.</summary>
    public int Team { get; set; }

    /// <summary>Where it can hit; nowhere unless somebody says so.</summary>
    public Layer Layer { get; set; }

    public ActorHelper.BaseDamageFrom DamageFrom { get; set; } = ActorHelper.EmptyDamageFrom.Nameless;

    /// <summary>The actor or the place that it flies to. A chain without one looks for its first.</summary>
    public Target Target { get; set; } = Target.Empty;

    public float Damage { get; set; }

    /// <summary>Hears whom it struck, also those who dodged.</summary>
    public Action<Target[]>? OnDoDamage { get; set; }
}
