namespace Quarnel;

/// <summary>The one way to shoot: build the record from the shooter, change what is special, spawn.</summary>
public static class ProjectileFactory
{
    /// <summary>Without layer, damage and its cause: the shooter sets them.</summary>
    public static T GetBaseProjectileInfo<T>(IActionActor actor, Target? target) where T : ProjectileInfo, new() => new()
    {
        Stats = InGameStatCalculator.GetCalcActorStatContainer(actor),
        OwnerActor = actor.Self,
        Team = actor.Info.Team,
        Target = target ?? Target.Empty,
    };

    /// <summary>With the layers and the damage of one of the actor's skills.</summary>
    public static T GetBaseProjectileInfo<T>(IActionActor actor, Target? target, string key) where T : ProjectileInfo, new()
    {
        var skill = actor.ActorSystems.SkillSystem.GetSkillStatusByKey(key)
            ?? throw new ArgumentException($"Actor {actor.DataId} has no skill '{key}' to shoot with", nameof(key));
        var info = GetBaseProjectileInfo<T>(actor, target);
        info.Layer = skill.Data.TargetLayers;
        info.DamageFrom = new ActorHelper.SkillDamageFrom(skill.Data.Id);
        info.Damage = skill.Damage;
        return info;
    }

    /// <summary>For one that comes out of another.</summary>
    public static T GetBaseProjectileInfo<T>(ProjectileInfo info) where T : ProjectileInfo, new() => new()
    {
        Stats = info.Stats,
        OwnerActor = info.OwnerActor,
        Team = info.Team,
        Layer = info.Layer,
        DamageFrom = info.DamageFrom,
        Target = info.Target,
        Damage = info.Damage,
    };

    public static T SpawnProjectile<T>(string projectileName, Vector3 position, ProjectileInfo projectileInfo) where T : class, IProjectile
    {
        var projectile = PoolService.SpawnGameObject<T>(projectileName, position, Quaternion.Identity)
            ?? throw new ArgumentException($"There is no {typeof(T).Name} '{projectileName}'", nameof(projectileName));
        projectile.Initialize(projectileInfo);
        return projectile;
    }

    public static IProjectile SpawnProjectile(string projectileName, Vector3 position, ProjectileInfo projectileInfo) =>
        SpawnProjectile<IProjectile>(projectileName, position, projectileInfo);
}
