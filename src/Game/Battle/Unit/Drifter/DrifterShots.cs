namespace InGame;

/// <summary>What plain enemies shoot. Slow enough to be seen coming, and to be walked away from.</summary>
internal static class DrifterShots
{
    [Template("projectile_shot_enemy")]
    private static void BuildShot(GameObject shot) => shot.Add(new DefaultProjectile
    {
        Look = "effect_projectile_shot_enemy",
        DestroyEffect = "effect_hit_enemy",
        ProjectileMove = { Speed = 15f },
    });

    /// <summary>Its arc stays below the heads, so that cover stops it like any shot.</summary>
    [Template("projectile_spit")]
    private static void BuildSpit(GameObject spit) => spit.Add(new Spit
    {
        Look = "effect_projectile_spit",
        DestroyEffect = "effect_hit_spit",
        DestroySound = "enemy_hit",
        Collider = { Radius = 0.15f },
        ProjectileMove = { Speed = 8f, HeightCurve = ProgressMove.Arc(0.35f) },
    });

    private sealed class Spit : DefaultProjectile
    {
        /// <summary>A living spitter hears of its hit and leaves the mark itself.</summary>
        protected override void OnDoDamage(float damage, Target[] targets, IReadOnlyList<HitInfo> hits)
        {
            if (Owner is not { IsDie: false })
                Drifter.LeaveMarks(hits, (int)CachedInfo.Stats.GetValueOrDefault(ActorStatType.Level));
        }
    }
}
