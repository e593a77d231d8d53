using Quarnel.Engine.Space;

namespace InGame;

/// <summary>What its move and the factory see of a projectile.</summary>
public interface IProjectile
{
    /// <summary>The part that is seen; the move turns and mirrors it.</summary>
    Transform ViewRoot { get; }

    ProjectileInfo Info { get; }

    Vector3 Position { get; set; }

    CapsuleCollider Collider { get; }

    /// <summary>Begins a flight from where it is.</summary>
    void Initialize(ProjectileInfo info);
}
