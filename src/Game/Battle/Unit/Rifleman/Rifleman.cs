namespace InGame.Actor;

/// <summary>The steady one.</summary>
public partial class Rifleman : Unit
{
    public const string RifleShotSkillId = "rifleman_attack_rifleshot";
    public const string GrenadeSkillId = "rifleman_auto_grenade";
    public const string ShieldGeneratorSkillId = "rifleman_auto_shieldgenerator";
    public const string BulletSpreeSkillId = "rifleman_action_bulletspree";
    public const string GravityGrenadeSkillId = "rifleman_action_gravitygrenade";

    public float GetRifleShotDamage() => throw new NotImplementedException();

    public void SpawnSmartBullet(
        Target target, float damage, bool isExplosionBullet, float knockBackChance, float knockBackDistance,
        Vector3? spawnPosition = null, bool usePositionTarget = false) => throw new NotImplementedException();

    public void SpawnExplosionBullet(float originDamage, StatContainer<ActorStatType> stats, Target target) =>
        throw new NotImplementedException();

    public void SpawnAreaShield() => throw new NotImplementedException();

    public void SpawnToxicAdditives(float originDamage, StatContainer<ActorStatType> stats, Vector3 position) =>
        throw new NotImplementedException();
}
