namespace Quarnel;

/// <summary>Builds ahead what a battle is sure to ask for. Too little does no harm: the rest is built when it is needed.</summary>
public sealed class BattleStock(GameObject battle)
{
    /// <summary>Of one kind of enemy: a region brings many more, but not at once.</summary>
    private const int MostAtOnce = 8;

    private static readonly string[] ShotEffects = ["effect_muzzle", "effect_tracer", "effect_hit_1", "effect_reload"];

    private readonly Stock _stock = new GameObject(nameof(Stock), battle).Add<Stock>();

    /// <param name="enemies">how many come in all, by id</param>
    public static void Fill(InGameModeBase mode, Dictionary<int, int> enemies)
    {
        var stock = new BattleStock(mode.Object);
        stock.AddGunfire(mode.SubUnits.Count);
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
}
