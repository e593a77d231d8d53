namespace Quarnel;

/// <summary>Drops a bomb into the middle of a circle. The drone may have been jostled away from there.</summary>
public sealed class BombardDrone_Attack : UnitNode_Base<BombardDrone>
{
    public required SharedString ProjectileName { get; init; }

    public required SharedCircleShape Circle { get; init; }

    public override void CheckNames(TreeCheck check) => check.Template(ProjectileName);

    protected override void OnStart()
    {
        base.OnStart();
        var start = Actor.View.GetRoot(ViewLocation.Projectile).Position;
        var below = new Target(Circle.Value.Origin.XOY());
        var bomb = ProjectileFactory.GetBaseProjectileInfo<BombardDroneProjectile.ProjectileInfo>(Actor, below, BombardDrone.AttackSkillId);
        (bomb.Radius, bomb.XScale) = (Skill.Extent[0] / 2f, Actor.Transform.LocalScale.X);
        ProjectileFactory.SpawnProjectile(ProjectileName.Value!, start, bomb);
    }
}
