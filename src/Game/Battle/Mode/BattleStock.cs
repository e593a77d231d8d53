namespace Quarnel;

/// <summary>Builds ahead what a battle is sure to ask for. Too little does no harm: the rest is built when it is needed.</summary>
public sealed class BattleStock(GameObject battle)
{
    /// <summary>Of one kind of enemy: a region brings many more, but not at once.</summary>
    private const int MostAtOnce = 8;

    private static readonly string[] ShotEffects = ["effect_muzzle", "effect_tracer", "effect_hit_1", "effect_reload"];

    /// <summary>Of the plain enemies, who come in every region.</summary>
    private static readonly string[] EnemyFire =
    [
        "effect_muzzle_enemy", "projectile_shot_enemy", "effect_projectile_shot_enemy", "effect_hit_enemy",
        "projectile_spit", "effect_projectile_spit", "effect_hit_spit", "effect_state_slow", "effect_debuff_bleeding",
    ];

    private readonly Stock _stock = new GameObject(nameof(Stock), battle).Add<Stock>();

    /// <param name="enemies">how many come in all, by id</param>
    public static void Fill(InGameModeBase mode, Dictionary<int, int> enemies)
    {
        var stock = new BattleStock(mode.Object);
        _ = ModuleCatalog<SquadModuleType, SquadModuleInfo, BaseSquadModuleRunner>.Kinds; // the first look searches all classes
        _ = ModuleCatalog<MutationType, MutationModuleInfo, MutationModule>.Kinds;
        stock.AddGunfire(mode.SubUnits.Count);
        stock.AddEnemyFire(MostAtOnce);
        foreach (var (dataId, count) in enemies)
            stock.AddActors(dataId, Math.Min(count, MostAtOnce));
    }

    /// <param name="count">how many of them may be on the field at once</param>
    public void AddActors(int dataId, int count)
    {
        var row = Table.Actors.ItemMap[dataId];
        _stock.AddObjects(row.UnitPrefab, count);
        _stock.AddObjects(row.DeathEffect, (count + 3) / 4);
        _stock.AddTrees(row.BTAssetName, count);
        foreach (var skillId in row.SkillIds)
            _stock.AddTrees(Table.UnitSkills.ItemMap[skillId].BTAssetName, count);
    }

    public void AddGunfire(int shooters)
    {
        _stock.AddObjects("field_item_magazine", shooters);
        foreach (var effect in ShotEffects)
            _stock.AddObjects(effect, (shooters + 1) / 2);
    }

    /// <param name="enemies">on the field at once, of whom few shoot</param>
    public void AddEnemyFire(int enemies)
    {
        foreach (var address in EnemyFire)
            _stock.AddObjects(address, (enemies + 5) / 6);
    }
}
