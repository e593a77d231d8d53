/*
 * Fires shells that fly in an arc and burst where they arrive. The turret's base class calls
 * MakeProjectileInfo for each shot and spawns the template "projectile_" plus Name, so
 * BuildShell's template name has to match Name. On arrival the shell does its blast and ends, and
 * OnDoDamage may then set those it hurt on fire.
 */
namespace InGame.Actor;

public sealed class HEShellLauncher(MiningMachineWeaponMainModuleInfo info, bool isLeft) : MiningMachineTurretMainModule(info, isLeft)
{
    protected override string Name => "heshelllauncher";

    /// <summary>
    /// The base info already holds the damage and layer; here the blast is added. Extent is a
    /// width, so 3 gives a radius of 1.5. EffectValues[0] is the turret's turning speed, so the
    /// force is taken from [1].
    /// </summary>
    protected override ProjectileInfo MakeProjectileInfo(Target target) => GetProjectileInfo<HEShellLauncherProjectile.Info>(target) with
    {
        Radius = TurretSkill.Extent[0] / 2f,
        KnockBackForce = TurretSkill.EffectValues[1],
    };
}

/// <summary>Bursts where it lands.</summary>
public sealed class HEShellLauncherProjectile : BaseProjectile<HEShellLauncherProjectile.Info, ProgressMove>
{
    /// <summary>It bursts a little short, so that whom it lands on is thrown away from the machine.</summary>
    private const float Shortfall = 0.1f;

    private Vector3 _startPosition;

    public sealed record Info : ProjectileInfo
    {
        public float Radius { get; set; }

        public float KnockBackForce { get; set; }
    }

    public IReadOnlyList<float>? FlammableAdditiveEffectValues { get; private set; }

    protected override float? BlastRadius => CachedInfo.Radius;

    protected override void OnAfterInitialize()
    {
        FlammableAdditiveEffectValues = Owner.FindValues(Expansion.FlammableAdditive);
        ProjectileMove.StartMove();
        _startPosition = Position;
    }

    protected override void OnArrive()
    {
        // It has to move before the blast, which starts from Position. The step ignores height:
        // launched at x 0 and landing at x 5, it bursts at x 4.9.
        Position += (_startPosition - Position).XOZ().Normalized() * Shortfall;
        Blast(CachedInfo.Damage, CachedInfo.KnockBackForce);
        Kill();
    }

    protected override void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits)
    {
        // Null or fewer than three values means no burning.
        if (FlammableAdditiveEffectValues is not [var chance, var percent, var seconds, ..])
            return;

        // A share of the damage done: 200 at 30 percent burns for 60. The chance is rolled for
        // each victim apart.
        var burning = BuffInfoFactory.Burning(damage * percent / 100f, seconds);
        foreach (var victim in targets.GetAll<IActionActor>().Where(_ => Utility.IsPassProbability(chance)))
            victim.ActorSystems.BuffSystem.AddBuff(CachedInfo.OwnerActor.Id, burning);
    }

    [Template("projectile_heshelllauncher")]
    private static void BuildShell(GameObject shell) => shell.Add(new HEShellLauncherProjectile
    {
        Look = "effect_projectile_shell",
        DestroyEffect = "effect_explosion_object_1",
        DestroySound = "heshelllauncher_hit",
        ProjectileMove = { Speed = 12f, HeightCurve = ProgressMove.Arc(0.5f) },
    });
}
