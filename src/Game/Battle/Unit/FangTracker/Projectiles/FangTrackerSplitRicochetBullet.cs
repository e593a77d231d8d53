namespace InGame;

/// <summary>Bounces between enemies as chance will: never twice in a row at the same, but back and forth between two.</summary>
public sealed class FangTrackerSplitRicochetBullet : ChainProjectile<FangTrackerSplitRicochetBullet.ProjectileInfo, ProgressMove>
{
    [Template("projectile_splitricochetbullet")]
    private static void Build(GameObject bullet) => bullet.Add(new FangTrackerSplitRicochetBullet
    {
        Look = "effect_projectile_ricochet",
        HitEffect = "effect_hit_1",
        NextSearchWaitTime = 0.04f,
        ProjectileMove = { Speed = 20f },
    });

    protected override void StartMove() => ProjectileMove.StartMove();

    protected override Target? SearchTarget() =>
        FindInReach([PassedIds is [.., var last] ? last : CachedInfo.ExceptTargetId]).Mix().FirstOrDefault()?.Self;

    protected override void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits)
    {
        base.OnDoDamage(damage, targets, hits);
        BattleSound.Play("fangtracker_projectile_hit");
    }

    public record ProjectileInfo : ChainProjectileInfo
    {
        /// <summary>Whom it comes out of.</summary>
        public int ExceptTargetId { get; set; }
    }
}
