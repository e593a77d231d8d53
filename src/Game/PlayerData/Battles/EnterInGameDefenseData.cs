/*
 * Builds the settings that a defense battle starts from. A new battle takes the prepared squad and
 * the player's loadout, then needs LeadTo to set world, slot and region. A resumed one wraps
 * settings that already hold them. The two GetDefaultData methods build stand-alone battles for
 * testing without the player's data.
 */
using Config;

namespace UserData;

public sealed class EnterInGameDefenseData : EnterInGameData
{
    /// <summary>
    /// The settings are kept, not copied, so a caller that must protect its record passes a copy,
    /// as DefenseModeSettingsDataController does.
    /// </summary>
    public EnterInGameDefenseData(DefenseModeSettings modeSettings) => ModeSettings = modeSettings;

    /// <summary>With the squad that was prepared. The caller says where it goes.</summary>
    public EnterInGameDefenseData(UserDataSystem userData)
    {
        // Must be read before the preparation is ended, since that clears the troops and rover.
        // The troops come as copies at their current strength.
        var preparation = userData.ReadyEnterInGame;
        var loadout = GatherLoadout(userData);
        loadout.Troops = preparation.Troops;
        // A preparation without a rover of its own falls back on the player's current one.
        loadout.Rcr = preparation.Rcr ?? userData.Rcr.GetRcr();
        ModeSettings = new DefenseModeSettings { MyPlayerState = new DefenseModePlayerState(loadout, 0, 0) };
    }

    /// <summary>
    /// Gives null when ModeSettings holds the settings of another mode.
    /// </summary>
    public DefenseModeSettings? DefenseModeSettings => ModeSettings as DefenseModeSettings;

    /// <summary>To the region that a slot of the player's map shows. The result is booked on that slot.</summary>
    public EnterInGameDefenseData LeadTo(DefenseWorldUserDataController world, int index)
    {
        var settings = DefenseModeSettings!;
        // Slot and region are different numbers: if slot 3 shows region 7, Index becomes 3 and
        // RegionIndex 7.
        settings.ModeTableId = world.WorldTableId;
        (settings.Index, settings.RegionIndex) = (index, world.GetIndexToHotSpotUserData(index).RegionIndex);
        return this;
    }

    /// <summary>For test scenes: a rover without troops.</summary>
    public static EnterInGameDefenseData GetDefaultData()
    {
        var player = new DefenseModePlayerState(new PlayerSettings { Rcr = new Rcr { TacticalWeapon = new TacticalWeapon() } }, 0, 0)
        {
            SquadModules = [new(SquadModuleType.PortableEnergyShield, 0), new(SquadModuleType.ShieldThruster, 0)],
        };
        return new EnterInGameDefenseData(new DefenseModeSettings { ModeTableId = 1, MyPlayerState = player });
    }

    /// <summary>For test battles: these troops, with the equipment of the local configuration.</summary>
    /// <param name="regionIndex">Taken as the slot of the world map.</param>
    public static EnterInGameDefenseData GetDefaultData(int worldId, int regionIndex, IReadOnlyList<DummyInGameData.Unit>? dummyUnitIds)
    {
        // A local configuration without dummy data yields an empty loadout instead of failing.
        var dummy = LocalConfigAsset.Instance.DummyInGameData ?? new DummyInGameData();
        var loadout = new PlayerSettings
        {
            WorkshopTechnologies = dummy.WorkshopTechnologies,
            CheatSquadModules = dummy.SquadModules,
            Rcr = dummy.Rcr,
            WeaponPool = dummy.WeaponPool,
            MutationPool = dummy.MutationPool,
        };
        // Passing null for the units gives a battle without troops.
        var player = new DefenseModePlayerState(loadout, 0, 0) { Troops = [.. (dummyUnitIds ?? []).Select(MakeDummy)] };
        return new EnterInGameDefenseData(new DefenseModeSettings { ModeTableId = worldId, Index = regionIndex, MyPlayerState = player });
    }

    private static TroopSettings MakeDummy(DummyInGameData.Unit unit)
    {
        var troop = new TroopData(unit.Id) { Level = unit.Level, Grade = unit.Grade };
        // Needs a running GameSystem, whose TroopMaker turns id, level and grade into character
        // data. Weapons, mutations and chips go into new lists, so the battle doesn't add to or
        // remove from those in the configuration asset.
        return new TroopSettings(GameSystem.Instance.TroopMaker.MakeCharacterData(ModeType.Defense, troop))
        {
            Weapons = unit.WeaponInfos.ConvertAll(weapon => weapon.Copy()),
            Mutations = unit.Mutations.ConvertAll(mutation => mutation.Copy()),
            CyberWares = [new CyberWareInfo(CyberWareType.Body, 0, [.. unit.UpgradeChips])],
        };
    }
}
