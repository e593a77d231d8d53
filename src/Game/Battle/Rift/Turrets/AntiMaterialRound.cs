/*
 * Covers the turret that fires a heavy round and the round itself. The turret packs the knock-back
 * force into the projectile's info; the round may gain critical chance, flies to its target, does
 * its damage on arrival and is then gone. The push follows from the damage, through OnDoDamage.
 */
namespace InGame.Actor;

public sealed class AntiMaterialRound(MiningMachineWeaponMainModuleInfo info, bool isLeft) : MiningMachineTurretMainModule(info, isLeft)
{
    protected override string Name => "antimaterialround";

    /// <summary>
    /// The force is the second of the skill's effect values, so the skill's row needs at least two.
    /// </summary>
    protected override ProjectileInfo MakeProjectileInfo(Target target) =>
        GetProjectileInfo<AntiMaterialRoundProjectile.Info>(target) with { KnockBackForce = TurretSkill.EffectValues[1] };
}

/// <summary>Passes everybody but its target, and throws that back.</summary>
public sealed class AntiMaterialRoundProjectile : BaseProjectile<AntiMaterialRoundProjectile.Info, ProgressMove>
{
    public sealed record Info : ProjectileInfo
    {
        public float KnockBackForce { get; set; }
    }

    protected override void OnAfterInitialize()
    {
        // Without the expansion no first value is found, and the stats stay as they came.
        if (Owner.FindValues(Expansion.PenetrationUpgrade) is [var chance, ..])
        {
            // AddValue changes the stats in place. The copy keeps the bonus to this round;
            // otherwise it would go into the object that came with the info and could add up there
            // from shot to shot.
            CachedInfo = CachedInfo with { Stats = CachedInfo.Stats.Copy() };
            CachedInfo.Stats.AddValue(ActorStatType.CriticalChance, chance);
        }

        // Last, so that the round does not set off before its stats are final.
        ProjectileMove.StartMove();
    }

    protected override void OnArrive()
    {
        DoDamage(CachedInfo.Target);
        Kill();
    }

    /// <summary>
    /// Pushes with the owner's position as its source, not the round's. Only units among the
    /// targets are moved.
    /// </summary>
    protected override void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits) =>
        ActorHelper.Behaviour.KnockBack(
            CachedInfo.OwnerActor.Position, CachedInfo.KnockBackForce, CachedInfo.OwnerActor.Id, [.. targets.GetAll<Unit>()]);

    [Template("projectile_antimaterialround")]
    private static void BuildRound(GameObject round) => round.Add(new AntiMaterialRoundProjectile
    {
        Look = "effect_projectile_antimaterialround",
        DestroyEffect = "effect_hit_1_large",
        DestroySound = "antimaterialround_hit",
        ProjectileMove = { Speed = 55f },
    });
}
