/*
 * Fires a single projectile when the node starts, from the actor's Projectile point at whatever
 * position Destination holds at that moment, so the aim must have been written before this node
 * runs.
 */
namespace Quarnel;

/// <summary>Shoots at a place.</summary>
public sealed class SentryMachine_SpawnProjectile : UnitNode_Base<SentryMachine>
{
    public required SharedString ProjectileName { get; init; }

    public required SharedVector3 Destination { get; init; }

    public override void CheckNames(TreeCheck check) => check.Template(ProjectileName);

    protected override void OnStart()
    {
        base.OnStart();
        var aim = new Target(Destination.Value);
        // The info is built for the same skill id under which the shooting tree is registered.
        var shot = ProjectileFactory.GetBaseProjectileInfo<ProjectileInfo>(Actor, aim, SentryMachine.AttackSkillId);
        ProjectileFactory.SpawnProjectile(ProjectileName.Value!, Actor.View.GetRoot(ViewLocation.Projectile).Position, shot);
        Gunfire.ShowFlash(Actor, effect: "effect_muzzle_enemy");
    }
}
