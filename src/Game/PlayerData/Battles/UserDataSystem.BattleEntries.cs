using UserData;

namespace InGame.System;

public partial class UserDataSystem
{
    public Table.Items RevivalCostItem => Table.Items.ItemMap[Table.Config.GetIntData("RevivalCostItemId")];

    public int RevivalCostCount => Table.Config.GetIntData("RevivalCostCount");

    public bool PayRevival() => InventorySystem.PayItem(RevivalCostItem, RevivalCostCount);

    /// <summary>Pays the power that a region costs, for a battle or a raid.</summary>
    /// <param name="index">The region's slot on the world map.</param>
    public bool PayRegion(int index)
    {
        var region = DefenseWorld.GetIndexToInGameInfo(index);
        return region.TotalCostCount == 0 || PayItem(region.CostType, region.TotalCostCount);
    }

    /// <summary>Pays and begins the battle that was prepared. null: nothing was paid and nothing began.</summary>
    public EnterInGameDefenseData? BeginDefense()
    {
        var (troops, index) = (ReadyEnterInGame.Troops, ReadyEnterInGame.Index);
        ReadyEnterInGame.SetRcr(Rcr.GetRcr());
        if (troops.Count == 0)
            return null;

        var region = DefenseWorld.GetIndexToInGameInfo(index);
        int[] troopIds = [.. troops.Select(troop => troop.DataId)];
        var entry = new EnterInGameDefenseData(this).LeadTo(DefenseWorld, index);
        entry.DefenseModeSettings!.SquadModuleGuideId =
            UserGuide.GetGuideDataSetList(troopIds, region.TableDataId, region.RegionIndex).Mix().FirstOrDefault()?.Id;
        if (!IsBattleSound(region) || !PayRegion(index))
            return null;

        ReadyEnterInGame.RemoveEnterInGameUserData(); // a second call finds no squad, and so pays nothing
        ReportMissions(index, region, troopIds);
        AdsLimit.OnEnterInGame();
        DefenseModeSetting.Begin(entry.DefenseModeSettings);
        return entry;
    }

    /// <summary>Pays a ticket and begins a run in the rift. null: nothing was paid and nothing began.</summary>
    public EnterInGameRiftInfiltrationData? BeginRift(int tableId)
    {
        if (!InventorySystem.Unlock.IsUnlock(Unlock.Rift_Infiltration) || !IsRiftSound(tableId))
            return null;

        if (!PayItem(Currency.RiftInfiltration, 1))
        {
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_alreadyuse_all"));
            if (Bootstrap.ServerConfig.Environment != Bootstrap.Environment.DEV)
                return null;
        }

        InventorySystem.InGame.AllDeleteItem();
        var entry = new EnterInGameRiftInfiltrationData(this);
        var settings = entry.RiftInfiltrationModeSettings!;
        (settings.ModeTableId, settings.BastWave) = (tableId, RiftInfiltration.GetMaxClearWave(tableId));
        AdsLimit.OnEnterInGame();
        RiftModeSetting.Begin(settings);
        return entry;
    }

    /// <summary>Whether all its files can be played. If not, the player is told.</summary>
    public bool IsBattleSound(InGameInfo region) => CanRead(region.Name, () => ModeDataCheck.LoadSoundWorld(region.WorldDataKey));

    /// <inheritdoc cref="IsBattleSound"/>
    public bool IsRiftSound(int tableId) => CanRead(
        LocalizationManager.L("rift_infiltration"), () => ModeDataCheck.LoadSoundRift(Table.RiftInfiltration.ItemMap[tableId].RiftInfiltrationId));

    /// <summary>Whether the region's own file can be read, which is enough for its raids. If not, the player is told.</summary>
    public bool IsRegionKnown(InGameInfo region) => CanRead(region.Name, () => ModeDataHelper.GetDefenseWorldLevel(region.WorldDataKey));

    private bool CanRead(string place, Action read)
    {
        try
        {
            read();
            return true;
        }
        catch (ModeDataException failure)
        {
            Log.Error(failure);
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("region_damaged", place));
            return false;
        }
    }

    private void ReportMissions(int index, InGameInfo region, int[] troopIds)
    {
        if (index == Table.DefenseWorlds.MainWorldIndex)
            GameSystem.Mission.SetMission(MissionType.MainWorldTry, region.TableDataId, 1);
        else
            GameSystem.Mission.SetMission(MissionType.HotSpotTry, region.RegionIndex, 1);

        if (troopIds.Length == 1)
            GameSystem.Mission.SetSquadMission(MissionType.InSoloExpedition, troopIds);
        else if (troopIds.Length == 2)
            GameSystem.Mission.SetSquadMission(MissionType.ParticipateInExpeditionWithTwoOrMore, troopIds);
        GameSystem.Mission.SetSquadMission(MissionType.ParticipateInExpeditionTeam, troopIds);
    }
}
