namespace Quarnel;

/// <summary>Shoots with the skill's damage at where the actor's target is now. Fails without one.</summary>
public sealed class UnitNode_SpawnProjectile : UnitNode_Base
{
    public required SharedString ProjectileName { get; init; }

    /// <summary>The point of the target that it aims at.</summary>
    public ViewLocation TargetPosition { get; init; } = ViewLocation.Middle;

    public override void CheckNames(TreeCheck check)
    {
        base.CheckNames(check);
        check.Template(ProjectileName);
    }

    protected override NodeStatus OnUpdate()
    {
        if (Actor.Target.GetActor() is not { } target || !TryGetSkill(out var skill))
            return NodeStatus.Failure;
        var aim = new Target(target.View.GetRoot(TargetPosition).Position);
        var shot = ProjectileFactory.GetBaseProjectileInfo<ProjectileInfo>(Actor, aim, skill.Key);
        ProjectileFactory.SpawnProjectile(ProjectileName.Value!, Actor.View.GetRoot(ViewLocation.Projectile).Position, shot);
        return NodeStatus.Success;
    }
}
