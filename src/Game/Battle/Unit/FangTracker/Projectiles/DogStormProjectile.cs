namespace InGame;

/// <summary>The dog itself, in the air on its way to an enemy. It bites everybody whom it passes.</summary>
public sealed class DogStormProjectile : BaseProjectile<DogStormProjectile.DogStormProjectileInfo, DogStormMove>
{
    [Template("projectile_dogstorm_go")]
    private static void Build(GameObject dog) => dog.Add(new DogStormProjectile
    {
        Look = "effect_projectile_dog",
        UseCollision = true,
        Collider = { Radius = 0.4f },
    });

    protected override void OnAfterInitialize() =>
        ProjectileMove.StartMove(CachedInfo.Duration, CachedInfo.Target, CachedInfo.CancellationToken);

    protected override void OnMove()
    {
        if (Owner is DogUnit dog)
            dog.OverrideMiddlePosition = Position;
    }

    protected override void OnTriggerActor(IActionActor actor)
    {
        if (CachedInfo.Damage > 0f)
            DoDamage(actor.Self);
    }

    protected override void OnArrive() => Kill();

    public record DogStormProjectileInfo : ProjectileInfo
    {
        /// <summary>Seconds of flight.</summary>
        public float Duration { get; set; }

        /// <summary>Ends the flight wherever it is.</summary>
        public CancellationToken CancellationToken { get; set; }
    }
}
