/*
 * Spawns the bullet at the muzzle and succeeds at once, while damage and marks wait until the
 * bullet arrives.
 */
namespace Quarnel;

public sealed class FangTracker_MarkingShot : UnitNode_Base<FangTracker>
{
    protected override NodeStatus OnUpdate()
    {
        var bullet = ProjectileFactory.GetBaseProjectileInfo<MarkingShotBullet.ProjectileInfo>(Actor, Actor.Target, Skill.Key);
        // The bullet later builds its ricochet from this key.
        bullet.SkillId = Skill.Key;
        Gunfire.ShowFlash(Actor);
        ProjectileFactory.SpawnProjectile("projectile_markingshot", Actor.View.GetRoot(ViewLocation.Projectile).Position, bullet);
        return NodeStatus.Success;
    }
}
