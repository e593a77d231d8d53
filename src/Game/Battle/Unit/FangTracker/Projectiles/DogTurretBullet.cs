/*
 * Flies straight on from its start and reacts to what it touches. A touch deals damage, the damage
 * callback shows the hit and may stagger, and then a second roll decides whether the bullet lives
 * on. Both chances come with the projectile info, so the bullet never asks the turret for its
 * modules. Whatever the rolls gave, arrival ends it.
 */
namespace InGame;

/// <summary>Hurts the first enemy that it touches. With upgrades and luck it staggers him and flies on.</summary>
public sealed class DogTurretBullet : BaseProjectile<DogTurretBullet.ProjectileInfo, ProgressMove>
{
    [Template("projectile_dogturret_bullet")]
    private static void Build(GameObject bullet) => bullet.Add(new DogTurretBullet
    {
        Look = "effect_projectile_shot",
        UseCollision = true,
        Collider = { Radius = 0.15f, Height = 1f },
        ProjectileMove = { Speed = 26f },
    });

    protected override void OnAfterInitialize() => ProjectileMove.StartMove();

    protected override void OnTriggerActor(IActionActor actor)
    {
        DoDamage(actor.Self);
        // Rolled anew at each touch, so a bullet that has passed one enemy may still stop at the
        // next.
        if (!IsLucky(CachedInfo.DogTurretPenetrationEffectValues))
            Kill();
    }

    protected override void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits)
    {
        foreach (var victim in targets.GetAll<IActionActor>())
        {
            GameSystem.EffectService.SpawnWithHolder("effect_hit_1", victim, ViewLocation.Middle);
            BattleSound.Play("rifleman_smartbullet_hit");
            // Each victim has a roll of its own, apart from the one for flying on.
            if (IsLucky(CachedInfo.DogTurretStaggerEffectValues))
                victim.ActorSystems.BuffSystem.AddBuff(CachedInfo.OwnerActor.Id, BuffInfoFactory.Stagger(), 0);
        }
    }

    protected override void OnArrive() => Kill();

    /// <summary>
    /// Missing or empty values fail without a roll; only the first value is read.
    /// </summary>
    private static bool IsLucky(IReadOnlyList<float>? values) => values is [var chance, ..] && Utility.IsPassProbability(chance);

    public record ProjectileInfo : InGame.ProjectileInfo
    {
        /// <summary>The first is a chance in percent; none without that module.</summary>
        public IReadOnlyList<float>? DogTurretStaggerEffectValues { get; set; }

        /// <inheritdoc cref="DogTurretStaggerEffectValues"/>
        public IReadOnlyList<float>? DogTurretPenetrationEffectValues { get; set; }
    }
}
