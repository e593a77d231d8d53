using UserData;

namespace Quarnel.Playtest;

/// <summary>Gives a player upgrades before his battle, each with what it needs, as if he had earned them.</summary>
public static class Outfitter
{
    /// <returns>false, and nothing is given, when it needs a hand that holds another weapon</returns>
    public static bool TryGive(this BaseModePlayerState player, SquadModuleType type, int level = 0)
    {
        var before = player.SquadModules.ConvertAll(static module => module.Copy());
        Take(player, type, level);
        var weapons = player.SquadModules.Select(static module => Table.SquadModules.ItemMap[module.Type])
            .Where(static row => row.IsLinkedWeapon).Select(static row => Table.Weapons.ItemMap[row.LinkedWeapon]);
        if (weapons.CountBy(static weapon => (weapon.CanEquipTroopId, weapon.Type)).All(static hand => hand.Value == 1))
            return true;
        player.SquadModules = before;
        return false;
    }

    /// <summary>Puts it into its troop's hands, at that level or a higher one that the player owns.</summary>
    public static void Give(this BaseModePlayerState player, Weapon weapon, int level)
    {
        var owned = player.WeaponPool.Find(it => it.Id == weapon)!;
        owned.Level = Math.Max(owned.Level, level);
        if (Table.Weapons.ItemMap[weapon].LinkedSquadModule is not SquadModuleType.None and var linked)
            Take(player, linked, 0);
    }

    /// <summary>With its best rolls. It goes into the part that the troop has anyway: another would bring a stat of its own.</summary>
    public static void Give(this TroopSettings troop, Table.ItemUpgradeChips chip) =>
        troop.CyberWares[0].UpgradeChips.Add(new UpgradeChipInfo(chip.EnumKey, [.. chip.GachaPools.Select(static pool => pool.Count - 1)]));

    public static void Give(this RiftModePlayerState player, Expansion id, int level = 0)
    {
        foreach (var need in Table.Expansions.ItemMap[id].NeedExpansionDataList)
            player.Give(need.Expansion, need.Level);
        if (player.Expansions.Find(it => it.Id == id) is { } held)
            held.Level = Math.Max(held.Level, level);
        else
            player.Expansions.Add(new ExpansionSetting(id, level));
    }

    /// <summary>All that comes before the module, but not itself.</summary>
    public static void GiveNeedsOf(this BaseModePlayerState player, Table.SquadModules module)
    {
        foreach (var (weapon, level) in module.NeedWeapons.Take(1))
            player.Give(weapon, level);
        foreach (var need in module.NeedSquadModuleDataList)
            Take(player, need.Type, need.Level);
    }

    private static void Take(BaseModePlayerState player, SquadModuleType type, int level)
    {
        player.GiveNeedsOf(Table.SquadModules.ItemMap[type]);
        if (player.SquadModules.Find(it => it.Type == type) is { } held)
            held.Level = Math.Max(held.Level, level);
        else
            player.SquadModules.Add(new SquadModule(type, level));
    }
}
