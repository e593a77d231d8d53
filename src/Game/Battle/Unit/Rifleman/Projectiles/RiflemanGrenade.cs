/*
 * Blasts where it comes down, then rolls for a further grenade and leaves poison.
 * Rifleman.SpawnGrenade fills the ProjectileInfo, OnAfterInitialize starts the flight, and
 * OnArrive runs the landing in a fixed order: blast, split, poison, Kill. OnDoDamage works on the
 * hits of a blast and may set the victims on fire. A split hands on a changed copy of the info, so
 * the count, chance and damage percent of a generation travel in the record and not in the
 * grenade.
 */
namespace InGame;

/// <summary>Bursts where it lands. With upgrades it sets its victims on fire, leaves poison and throws a further one.</summary>
public sealed class RiflemanGrenade : BaseProjectile<RiflemanGrenade.ProjectileInfo, ProgressMove>
{
    private const float SplitHeight = 1.75f;

    private IReadOnlyList<float>? _grenadeSpreeEffectValues;

    protected override float? BlastRadius => CachedInfo.Radius;

    [Template("projectile_grenade")]
    private static void Build(GameObject grenade) => grenade.Add(new RiflemanGrenade
    {
        Look = "effect_projectile_grenade",
        DestroyEffect = "effect_explosion_grenade",
        DestroySound = "rifleman_grenade_explosion",
        ProjectileMove = { Speed = 8f, HeightCurve = ProgressMove.Arc(1.6f) },
    });

    protected override void OnAfterInitialize()
    {
        // Looked up before the flight starts and kept for OnArrive; null leaves the damage whole.
        _grenadeSpreeEffectValues = Owner.FindValues(SquadModuleType.GrenadeSpree);
        ProjectileMove.StartMove();
    }

    protected override void OnArrive()
    {
        var info = CachedInfo;
        var whole = info.Damage * info.DamagePer / 100f;
        // Entry 1 is a percentage taken off the blast, so a list that is present needs at least
        // two entries. With Damage 200, DamagePer 80 and entry 25, whole is 160 and damage 120.
        var damage = whole * (1f - ((_grenadeSpreeEffectValues?[1] ?? 0f) / 100f));
        var hasHit = Blast(damage, info.KnockBackForce);

        // The count is compared before the split raises it: with MaxSplitCount 2, grenades 0 and 1
        // may split and grenade 2 may not, which makes three blasts at most.
        if (info.CurrentSplitCount < info.MaxSplitCount && Utility.IsPassProbability(info.SplitChance))
            Split();
        // A blast that hit someone passes its reduced damage to the poison, a miss passes the
        // unreduced one.
        if (Owner is Rifleman rifleman)
            rifleman.SpawnToxicAdditives(hasHit ? damage : whole, info.Stats, Position.XOZ());
        Kill();
    }

    protected override void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits)
    {
        // The pattern fails on null as well as on fewer than three entries. The chance is rolled
        // per victim, so one blast can burn some and spare others.
        if (CachedInfo.GrenadeBurningEffectValues is not [var chance, var seconds, var percent, ..])
            return;
        foreach (var hit in hits)
        {
            if (hit.Victim.GetActor() is not { } victim || !Utility.IsPassProbability(chance))
                continue;
            var burning = BuffInfoFactory.Burning(hit.Damage * percent / 100f, seconds);
            victim.ActorSystems.BuffSystem.AddBuff(CachedInfo.OwnerActor.Id, burning, 0);
        }
    }

    protected override void SpawnDestroyEffect()
    {
        if (GameSystem.EffectService.Show(DestroyEffect, Position) is { } blast)
        {
            blast.Transform.LocalScale = new Vector3(CachedInfo.EffectScale);
            blast.ReachTo(BlastRadius);
        }
        BattleSound.Play(DestroySound);
    }

    private void Split()
    {
        var info = CachedInfo;
        // The loss is in points, not compounded: chance 60, DamagePer 100 and a loss of 20 give 40
        // and 80, then 20 and 60. Damage itself stays as it is, since OnArrive applies DamagePer
        // to it; radius and burning values pass on unchanged.
        ProjectileFactory.SpawnProjectile(info.ProjectileName, Position with { Y = SplitHeight }, info with
        {
            Target = new Target(Position + (Dice.InDisc().XOY() * info.SplitDistance)),
            CurrentSplitCount = info.CurrentSplitCount + 1,
            SplitChance = info.SplitChance - info.DecreaseSplitChanceAndDamagePer,
            DamagePer = info.DamagePer - info.DecreaseSplitChanceAndDamagePer,
        });
    }

    public record ProjectileInfo : InGame.ProjectileInfo
    {
        public float Radius { get; set; }

        /// <summary>What it splits into.</summary>
        public string ProjectileName { get; set; } = "projectile_grenade";

        /// <summary>How far from it the next one lands, at most.</summary>
        public float SplitDistance { get; set; }

        /// <summary>0 for one that was thrown by hand.</summary>
        public int CurrentSplitCount { get; set; }

        public int MaxSplitCount { get; set; }

        /// <summary>Points of percent that each split takes off both.</summary>
        public float DecreaseSplitChanceAndDamagePer { get; set; }

        public float SplitChance { get; set; }

        /// <summary>Percent of the damage that this one deals.</summary>
        public float DamagePer { get; set; } = 100f;

        /// <summary>Chance, seconds, and percent of the hit; none without that module.</summary>
        public IReadOnlyList<float>? GrenadeBurningEffectValues { get; set; }

        public float EffectScale { get; set; } = 1f;

        public float KnockBackForce { get; set; }
    }
}
