/*
 * Turns a TestSetup into the data that a defense or a rift battle is entered with. ForDefense and
 * ForRift check the setup's place, have GetUnits build the squad, add the troops that the player
 * lacks, and lay the setup over default data through Equip. The defense also needs TravelTo for a
 * spot on the world map; the rift borrows a defense loadout and copies it into its own kind of
 * state. Both change the player's records in place, so that outlasts the call.
 */
using Config;
using UserData;

namespace Scene;

/// <summary>Turns the setup of a trial into what a battle is entered with.</summary>
public static class TestEntry
{
    /// <summary>The place on the world map that a region gets when none shows it.</summary>
    private const int SpareSlot = 1;

    /// <summary>Also brings the player's records to where he could have entered it: the result is booked there.</summary>
    /// <exception cref="ArgumentException">The setup names what doesn't exist.</exception>
    public static EnterInGameDefenseData ForDefense(TestSetup setup)
    {
        // The lookups give null for an unknown world and for a region below 0 or past the end, so
        // each ends in this exception. The check and GetUnits, which throws for an unknown troop,
        // come before any record is changed.
        if (Table.DefenseWorlds.ItemMap.GetValueOrDefault(setup.World)?.InGameInfo.ElementAtOrDefault(setup.Region) == null)
            throw new ArgumentException($"There is no region {setup.Region} in a world {setup.World}");
        var units = GetUnits(setup);
        var records = GameSystem.Instance.UserData;
        // The filter runs lazily, so a troop that is named twice is checked again after its first
        // entry was added.
        foreach (var unit in units.Where(unit => !records.Troops.HasTroop(unit.Id)))
            records.Troops.AddTroop(unit.Id);

        var slot = TravelTo(records.DefenseWorld, setup);
        // The entry takes the spot on the map, not the region's number, so TravelTo has to come
        // first.
        var entry = EnterInGameDefenseData.GetDefaultData(setup.World, slot, units).LeadTo(records.DefenseWorld, slot);
        var settings = entry.DefenseModeSettings!;
        settings.Stage = setup.Stage;
        Equip(settings.MyPlayerState, setup);
        return entry;
    }

    /// <summary>
    /// A squad that is named stands there from the start, and is all that the player owns. Else he owns all troops and picks.
    /// </summary>
    /// <exception cref="ArgumentException">The setup names what doesn't exist.</exception>
    public static EnterInGameRiftInfiltrationData ForRift(TestSetup setup)
    {
        if (!Table.RiftInfiltration.ItemMap.ContainsKey(setup.World))
            throw new ArgumentException($"There is no rift {setup.World}");

        var records = GameSystem.Instance.UserData;
        // Without a squad, every playable troop is treated as named. The copy leaves the setup
        // itself as it was: its empty squad is what keeps Troops empty further down.
        var units = GetUnits(setup.Squad.Count > 0 ? setup : setup with { Squad = [.. GetTroops().Select(static row => row.NameKey)] });
        foreach (var unit in units.Where(unit => !records.Troops.HasTroop(unit.Id)))
            records.Troops.AddTroop(unit.Id);
        foreach (var troop in records.Troops.TroopDataList)
        {
            // Reaches troops that were owned before, too. The grade is the number of caps below
            // the level, held at Superior: were the caps 10 and 20, level 10 would give 0 and
            // level 11 would give 1.
            if (setup.Level is { } level)
                (troop.Level, troop.Grade) = (level, GetGrade(level));
        }

        var loadout = EnterInGameDefenseData.GetDefaultData(1, SpareSlot, units).DefenseModeSettings!.MyPlayerState;
        // Outfit is held back here, so that it runs just once, on the finished rift state.
        Equip(loadout, setup with { Outfit = null });
        var entry = EnterInGameRiftInfiltrationData.GetDefaultData();
        var settings = entry.RiftInfiltrationModeSettings!;
        (settings.ModeTableId, settings.Stage) = (setup.World, setup.Stage);
        settings.BastWave = records.RiftInfiltration.GetMaxClearWave(setup.World);
        // Repeats of an expansion are folded into one setting: named once it gets 0, named twice
        // 1.
        settings.MyPlayerState = new RiftModePlayerState
        {
            Troops = setup.Squad.Count > 0 ? loadout.Troops : [],
            Lab = loadout.Lab,
            WeaponPool = loadout.WeaponPool,
            MutationPool = loadout.MutationPool,
            WorkshopTechnologies = loadout.WorkshopTechnologies,
            CheatSquadModules = loadout.CheatSquadModules,
            Expansions = [.. setup.Expansions.CountBy(static id => id)
                .Select(static named => new ExpansionSetting(named.Key, named.Value - 1))],
        };
        setup.Outfit?.Invoke(settings.MyPlayerState);
        return entry;
    }

    private static List<Table.Actors> GetTroops() =>
        [.. Table.Actors.Items.Where(static row => row.isPlayable && Templates.Exists(row.UnitPrefab))];

    private static List<DummyInGameData.Unit> GetUnits(TestSetup setup)
    {
        var dummy = LocalConfigAsset.Instance.DummyInGameData ?? new DummyInGameData();
        // A named troop starts from a bare unit, so it doesn't take over the level, chips or
        // weapons that the configuration lists for the same troop.
        var units = setup.Squad.Count > 0
            ? setup.Squad.Select(static name => new DummyInGameData.Unit { Id = FindTroop(name).Id })
            : dummy.Units.Where(static unit => Templates.Exists(Table.Actors.ItemMap[unit.Id].UnitPrefab));
        // The setup only picks from the configured pool: a weapon that the pool lacks is not
        // added.
        var weapons = dummy.WeaponPool.FindAll(weapon => setup.Weapons.Contains(weapon.Id));
        return
        [
            .. units.Select(unit => new DummyInGameData.Unit
            {
                Id = unit.Id,
                Level = setup.Level ?? unit.Level,
                Grade = setup.Level is { } level ? GetGrade(level) : unit.Grade,
                Mutations = [.. unit.Mutations, .. dummy.MutationPool.Where(mutation => setup.Mutations.Contains(mutation.Type))],
                UpgradeChips = unit.UpgradeChips,
                WeaponInfos = [.. unit.WeaponInfos, .. weapons.Where(weapon => Table.Weapons.ItemMap[weapon.Id].CanEquipTroop(unit.Id))],
            }),
        ];
    }

    private static Table.Actors FindTroop(string name)
    {
        var troops = GetTroops();
        var names = string.Join(", ", troops.Select(static row => row.NameKey));
        return troops.Find(row => row.NameKey.Equals(name, StringComparison.OrdinalIgnoreCase))
            ?? throw new ArgumentException($"There is no troop '{name}'. There are: {names}");
    }

    /// <summary>The lowest at which a troop can have that level.</summary>
    private static GradeType GetGrade(int level) =>
        (GradeType)Math.Min(Table.Config.GetIntDataList("GradeMaxLevels").Count(cap => level > cap), (int)GradeType.Superior);

    /// <returns>the region's place on the world map</returns>
    private static int TravelTo(DefenseWorldUserDataController worlds, TestSetup setup)
    {
        if (worlds.WorldTableId != setup.World)
            worlds.SetDefenseWorldId(setup.World);
        // If spot 3 shows region 2, the result is 3. If no spot does, FindIndex gives -1, and the
        // spare spot 1 is rewritten to show region 2.
        var slot = worlds.GetHotSpotUserData().FindIndex(spot => spot.RegionIndex == setup.Region);
        if (slot >= 0)
            return slot;
        worlds.GetIndexToHotSpotUserData(SpareSlot).RegionIndex = setup.Region;
        return SpareSlot;
    }

    private static void Equip(DefenseModePlayerState player, TestSetup setup)
    {
        player.CheatSquadModules = [.. player.CheatSquadModules, .. setup.Modules.Select(static type => new SquadModule(type, 0))];
        if (setup.Level is { } level)
            (player.Rcr.Level, player.Rcr.Grade) = (level, ItemHelper.GetRcrLevelToGradeType(level));
        // Has to come before the weapon level, which is written onto these settings and skipped
        // when there are none.
        if (setup.Tactical is { } tactical)
            player.Rcr.TwSettings = new TacticalWeaponSettings { DataId = tactical };
        if (setup.RoverWeaponLevel is { } weaponLevel)
        {
            player.Rcr.BaseWeapons = [.. Table.RcrBaseWeapons.Items.Select(row => new RcrBaseWeaponInfo(row.Id, weaponLevel))];
            player.Rcr.TwSettings?.Level = weaponLevel;
        }
        // Comes last, so that it can override everything set above.
        setup.Outfit?.Invoke(player);
    }
}
