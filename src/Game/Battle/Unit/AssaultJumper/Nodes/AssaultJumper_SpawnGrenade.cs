/*
 * Throws the cluster grenade from the jumper's gun at TargetPosition and succeeds at once, without
 * waiting for it to land.
 */
namespace Quarnel;

/// <summary>A grenade full of small ones.</summary>
public sealed class AssaultJumper_SpawnGrenade : UnitNode_Base<AssaultJumper>
{
    public required SharedString ProjectileName { get; init; }
    public required SharedVector3 TargetPosition { get; init; }

    protected override NodeStatus OnUpdate()
    {
        var values = Skill.EffectValues;
        var grenade = ProjectileFactory.GetBaseProjectileInfo<AssaultJumperGrenade.ProjectileInfo>(
            Actor, new Target(TargetPosition.Value), Skill.Key);
        // Extent and values[3] are diameters and are halved here. values[2] is a percentage of the
        // grenade's own damage: 40 turns 200 into 80 for each child.
        ProjectileFactory.SpawnProjectile(ProjectileName.Value!, Actor.View.GetRoot(ViewLocation.Projectile).Position, grenade with
        {
            Radius = Skill.Extent[0] / 2f,
            ChildSpawnCount = (int)values[1],
            ChildDamage = grenade.Damage * values[2] / 100f,
            ChildRadius = values[3] / 2f,
        });
        return NodeStatus.Success;
    }
}
