namespace Quarnel.Playtest;

/// <summary>What there is to play with, as the tables and templates tell it.</summary>
public static class Content
{
    public static List<Table.Actors> Troops =>
        [.. Table.Actors.Items.Where(static row => row.isPlayable && Templates.Exists(row.UnitPrefab))];

    public static List<Table.Actors> Enemies =>
        [.. Table.Monsters.Items.Select(static row => Table.Actors.ItemMap[row.Id])
            .Where(static row => row.Tags.Contains(ActorTag.EnemyTeam))];

    /// <summary>In the order in which a player meets them: a world's main region comes last.</summary>
    public static List<InGameInfo> Regions =>
        [.. Table.DefenseWorlds.Items.SelectMany(static world => world.InGameInfo.OrderBy(static region => region.RegionIndex == 0))];

    public static int HighestLevel => Table.LevelTroops.MaxLevelTroop.__key__;

    /// <summary>Those that have a button: the others can't be used.</summary>
    public static List<RcrTacticalWeapon> TacticalWeapons =>
        [.. Table.TacticalWeapons.Items.Select(static row => row.Id).Except([RcrTacticalWeapon.OrbitalLaserStrike])]; // nobody can get it

    public static Table.Actors GetTroop(string name) =>
        Troops.Find(row => row.NameKey.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new FormatException($"'{name}' is none of {string.Join(", ", Troops.Select(static row => row.NameKey))}");

    public static IEnumerable<Table.SquadModules> GetModules(List<Table.Actors> squad) =>
        Table.SquadModules.Items.Where(row => row.IsActive && GetBearers(row).Exists(squad.Contains));

    /// <summary>The troops that it can be offered for.</summary>
    public static List<Table.Actors> GetBearers(Table.SquadModules module) => Troops.FindAll(troop =>
        SquadModuleSystem.IsMeantFor(module.TargetType, troop)
        && (!module.IsNeedWeapon || module.NeedWeapons.Any(need => Table.Weapons.ItemMap[need.Weapon].CanEquipTroop(troop.Id))));
}
