/*
 * Flies a bomb drone in two legs, with _startSpread telling which one is under way.
 * OnAfterInitialize reads the owner's modules once, prepares the bullets' data and calls Scatter,
 * which starts the first leg. OnArrive runs at the end of each leg: the first time it starts the
 * dive, the second time it strikes everybody in the blast radius and kills the drone. OnMove fires
 * the bullets during the dive alone.
 */
using static Quarnel.SquadModuleType;

namespace InGame;

/// <summary>Swarms out to a place above its pilot, then dives at its target and explodes.</summary>
public sealed class SuicideDrone : BaseProjectile<SuicideDrone.ProjectileInfo, ProgressMove>
{
    /// <summary>The share of the dive in which it fires its bullets.</summary>
    private const float FiringShare = 0.5f;

    private static readonly Curve _spreadProgressCurve = new((0f, 0f), (0.35f, 0.6f), (0.7f, 0.92f), (1f, 1f));

    /// <summary>
    /// True during the spread. It must be cleared before the dive, or OnMove fires nothing and
    /// OnArrive never gets to the blast.
    /// </summary>
    private bool _startSpread;
    private float _stunDamagePer;
    private float _stunChance;
    private float _stunDuration;
    private float _rangePer;
    /// <summary>
    /// A float, so that the division in OnMove yields a fraction instead of a whole number.
    /// </summary>
    private float _bulletCount;
    private int _spawnedBulletCount;
    private SuicideDroneBullet.ProjectileInfo _bulletInfo = null!;

    /// <summary>
    /// _rangePer is a fraction, so a radius of 2 with 0.3 becomes 2.6.
    /// </summary>
    protected override float? BlastRadius => CachedInfo.Radius * (1f + _rangePer);

    [Template("projectile_suicidedrone")]
    private static void Build(GameObject drone) => drone.Add(new SuicideDrone
    {
        Look = "effect_projectile_suicidedrone",
        DestroyEffect = "effect_explosion_missile",
        DestroySound = "assaultjumper_grenade_explosion",
        ProjectileMove = { Speed = 10f, ProgressCurve = new((0f, 0f), (0.4f, 0.18f), (0.7f, 0.5f), (1f, 1f)), LookDirection = false },
    });

    protected override void OnAfterInitialize()
    {
        (_stunChance, _rangePer) = (0f, 0f);
        // Chance and range are zeroed before this check, so a drone without an owner doesn't keep
        // values from an earlier use.
        if (Owner is not { } pilot)
        {
            Kill();
            return;
        }

        _stunDamagePer = pilot.GetValue(MachineStorm, 1);
        (_stunDuration, _stunChance) = (pilot.GetValue(SuicideShock, 0), pilot.GetValue(SuicideShock, 1));
        _rangePer = pilot.GetValue(OverloadedCore) / 100f;
        // The first module raises the damage and the second takes a share away: 100 with a factor
        // of 1.2 and a loss of 25 percent is 90.
        var damage = CachedInfo.Damage * pilot.GetFactor(BombingUpgrade) * (1f - (pilot.GetValue(OverloadedCore, 1) / 100f));
        CachedInfo = CachedInfo with { Damage = damage };

        (_bulletCount, _spawnedBulletCount) = (pilot.GetValue(SteelRain), 0);
        // The bullets aim at the place where the target is now, not at the target itself. They
        // take their share from the damage already changed: 20 percent of 90 is 18.
        _bulletInfo = ProjectileFactory.GetBaseProjectileInfo<SuicideDroneBullet.ProjectileInfo>(CachedInfo) with
        {
            Target = new Target(CachedInfo.Target.MiddlePosition),
            Damage = damage * pilot.GetValue(SteelRain, 1) / 100f,
        };
        Scatter();
    }

    protected override void OnMove()
    {
        // Spreads the shots evenly over the firing share, at most one a call: four bullets become
        // due at progress 0, 0.125, 0.25 and 0.375. With a count of zero the second test returns
        // before the division.
        if (_startSpread || _spawnedBulletCount >= _bulletCount
            || ProjectileMove.GetProgress() < _spawnedBulletCount / _bulletCount * FiringShare)
            return;
        _spawnedBulletCount++;
        ProjectileFactory.SpawnProjectile("projectile_suicidedronebullet", Position, _bulletInfo);
    }

    protected override void OnArrive()
    {
        if (_startSpread)
        {
            (_startSpread, ProjectileMove.LookAtTarget) = (false, true);
            ProjectileMove.StartMove();
            return;
        }
        foreach (var victim in FindAround(BlastRadius!.Value).ToTargets())
            Strike(victim);
        Kill();
    }

    protected override void SpawnDestroyEffect()
    {
        ShowBlast(DestroyEffect);
        BattleSound.Play(DestroySound);
        if (_stunChance > 0f)
            ShowBlast("effect_suicideshock");
    }

    private void Scatter()
    {
        // The disc gives only the offset on the ground; the height is replaced below by 2 to 3.
        var spot = Position + (Dice.InDisc().XOY() * Dice.Range(1.5f, 2.5f));
        (_startSpread, ProjectileMove.LookAtTarget, ViewRoot.LocalRotation) = (true, false, Quaternion.Identity);
        ProjectileMove.StartMove(new Target(spot with { Y = Dice.Range(2f, 3f) }), Dice.Range(2.5f, 4.5f), null, _spreadProgressCurve);
    }

    /// <summary>The stun comes first: its own victim counts as stunned already.</summary>
    private void Strike(Target victim)
    {
        // A victim without an actor or buff system is skipped altogether, damage included.
        if (victim.GetActor()?.ActorSystems.BuffSystem is not { } buffs)
            return;
        if (Utility.IsPassProbability(_stunChance))
            buffs.AddBuff(CachedInfo.OwnerActor.Id, BuffInfoFactory.Stun(_stunDuration));
        // Anybody's stun counts, not only this drone's: with a bonus of 50 percent, 90 becomes
        // 135.
        var bonusPercent = buffs.HasBuffType(GlobalNames.BuffTypeNames.Stun) ? _stunDamagePer : 0f;
        DoDamage(CachedInfo.Damage * (1f + (bonusPercent / 100f)), victim);
    }

    private void ShowBlast(string? effectName)
    {
        if (GameSystem.EffectService.Show(effectName, Position) is not { } blast)
            return;
        // The picture grows by the same share as the radius that hurts.
        blast.Transform.LocalScale = new Vector3(1f + _rangePer);
        blast.ReachTo(BlastRadius);
    }

    public record ProjectileInfo : InGame.ProjectileInfo
    {
        /// <summary>Of its blast.</summary>
        public float Radius { get; set; }
    }
}
