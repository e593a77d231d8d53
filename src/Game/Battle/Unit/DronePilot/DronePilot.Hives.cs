using InGame.AOE;

namespace InGame.Actor;

/// <summary>The drones that he doesn't get back.</summary>
public partial class DronePilot
{
    private ISkillStatus? ClusterBoom => this.FindSkill(SkillIdClusterBoom);

    /// <summary>Sends so many bomb drones, dealing them out among the targets in turn.</summary>
    public void LaunchSuicideDrones(int count, IReadOnlyList<IActionActor> targets)
    {
        if (targets.Count == 0)
            return;
        for (var i = 0; i < count; i++)
            SpawnSuicideDrone(targets[i % targets.Count]);
        BattleSound.Play(count == 1 ? "dronepilot_bombdronehive_takeoff_single" : "dronepilot_bombdronehive_takeoff_multiple");
    }

    /// <summary>One bomb drone each for so many enemies, as chance picks them. Nothing without the weapon.</summary>
    public void LaunchSuicideDronesAtRandom(int most)
    {
        if (ClusterBoom is not { } skill)
            return;
        using var enemies = this.FindEnemies(skill.Data.TargetLayers);
        LaunchSuicideDrones(Math.Min(most, enemies.Count), enemies.Mix());
    }

    /// <summary>Nothing without the weapon.</summary>
    public SuicideDrone? SpawnSuicideDrone(IActionActor target)
    {
        if (ClusterBoom is not { } skill)
            return null;
        var info = ProjectileFactory.GetBaseProjectileInfo<SuicideDrone.ProjectileInfo>(this, target.Self, SkillIdClusterBoom);
        return ProjectileFactory.SpawnProjectile<SuicideDrone>(
            "projectile_suicidedrone", View.GetRoot(ViewLocation.Projectile).Position, info with { Radius = skill.Extent[0] / 2f });
    }

    /// <summary>Nothing without the weapon.</summary>
    /// <param name="overlapDuration">seconds, in place of the skill's</param>
    public void SpawnNanoDroneHive(bool isFollowOwner, float? overlapDuration = null)
    {
        if (this.FindSkill(SkillIdNanoDroneHive) == null)
            return;
        var hive = new AOE_NanoDroneHive.AOEInfo(Self, overlapDuration, isFollowOwner) { CancellationToken = AreaFactory.StageToken };
        AreaFactory.Spawn(AOE_NanoDroneHive.TemplateName, Position, hive);
    }
}
