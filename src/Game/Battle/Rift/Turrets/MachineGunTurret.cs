/*
 * Fires bullets that do damage on touch. The turret adds nothing to the common shot info, and its
 * base class spawns the template "projectile_" plus Name, which BuildBullet fills. A touch leads
 * to DoDamage and the bullet's end; OnDoDamage adds a push if the owner has the expansion for it.
 */
namespace InGame.Actor;

public sealed class MachineGunTurret(MiningMachineWeaponMainModuleInfo info, bool isLeft) : MiningMachineTurretMainModule(info, isLeft)
{
    protected override string Name => "machinegunturret";

    protected override ProjectileInfo MakeProjectileInfo(Target target) => GetProjectileInfo<ProjectileInfo>(target);
}

/// <summary>Hurts the first enemy that it touches, and nobody if it gets to the end of its way.</summary>
public sealed class MachinegunTurretProjectile : BaseProjectile<ProjectileInfo, ProgressMove>
{
    public IReadOnlyList<float>? HugeMachineGunEffectValues { get; private set; }

    protected override void OnAfterInitialize()
    {
        // Looked up before the bullet moves, so that the values are there at its first touch.
        HugeMachineGunEffectValues = Owner.FindValues(Expansion.HugeMachineGun);
        ProjectileMove.StartMove();
    }

    protected override void OnTriggerActor(IActionActor actor)
    {
        DoDamage(actor.Self);
        Kill();
    }

    protected override void OnArrive() => Kill();

    protected override void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits)
    {
        // Null or an empty list means no push. The push is reckoned from the owner's position, not
        // the bullet's, and only targets that are a Unit get it.
        if (HugeMachineGunEffectValues is [var force, ..])
            ActorHelper.Behaviour.KnockBack(CachedInfo.OwnerActor.Position, force, CachedInfo.OwnerActor.Id, [.. targets.GetAll<Unit>()]);
    }

    [Template("projectile_machinegunturret")]
    private static void BuildBullet(GameObject bullet) => bullet.Add(new MachinegunTurretProjectile
    {
        Look = "effect_projectile_machinegunturret",
        DestroyEffect = "effect_hit_1",
        DestroySound = "machinegunturret_hit",
        UseCollision = true,
        ProjectileMove = { Speed = 30f },
    });
}
