using UserData;
using View;
using View.Lobby;

namespace InGame.System;

public enum TryInGameType { Exploration, Raid, RaidAds }

/// <summary>
/// Leads from a slot of the world map to its battle or its raid. The cost is tested early and paid last. Checks tell the
/// player why they refuse.
/// </summary>
public sealed partial class EnterInGameDefenseController(GameSystem gameSystem)
{
    private readonly GameSystem _gameSystem = gameSystem;
    private readonly UserDataSystem _userData = gameSystem.UserData;

    private DefenseWorldUserDataController World => _userData.DefenseWorld;

    private ReadyEnterInGameDataController Preparation => _userData.ReadyEnterInGame;

    public bool IsUnlockInGame(int index) => World.IsActiveHotSpot(index);

    public bool CanEnterInGame(int index)
    {
        var region = World.GetIndexToInGameInfo(index);
        if (_userData.InventorySystem.Currency.GetItemCount(region.CostType) >= region.TotalCostCount)
            return IsUnlockInGame(index);
        if (!CurrencyMenuView.IsPowerOnSale() && _userData.Shop.GetShopDataList(ShopType.Power) is not [{ FinishBuyCompleted: false }, ..])
            return Refuse("short_of_currency", LocalizationManager.L(region.CostType.ToString().ToLowerInvariant()));

        _gameSystem.Popup.GetOrSpawn<PopupAlert>()!.Show(new PopupAlert.Param
        {
            Title = LocalizationManager.L("power"),
            Message = LocalizationManager.L("popup_needmorepower"),
            OnClickConfirm = static () => CurrencyMenuView.OpenShopFor(Currency.Power),
            OnClickCancel = static () => { },
        }).Forget();
        return false;
    }

    public bool SetDeductCost(int index)
    {
        var region = World.GetIndexToInGameInfo(index);
        return region.TotalCostCount == 0 || _userData.PayItem(region.CostType, region.TotalCostCount);
    }

    public void EnterInGame(int index, TryInGameType tryInGameType)
    {
        var isAllowed = IsUnlockInGame(index) && tryInGameType switch
        {
            TryInGameType.Exploration => CanEnterInGame(index),
            TryInGameType.Raid => CanRaid(index),
            TryInGameType.RaidAds => CanRaidAds(index),
            _ => throw new ArgumentOutOfRangeException(nameof(tryInGameType)),
        };
        if (!isAllowed)
            return;

        Preparation.SetInGameIndex(index);
        _userData.InventorySystem.InGame.AllDeleteItem();
        if (tryInGameType == TryInGameType.Exploration)
            ShowTeamSelectView(index);
        else if (tryInGameType == TryInGameType.Raid)
            Raid(index);
        else
            RaidAds(index);
    }

    /// <summary>Who leaves the choice keeps his picks, also for another region.</summary>
    public void ShowTeamSelectView(int index)
    {
        if (_gameSystem.Popup.Has<TeamSelectPageView>() || !CanEnterInGame(index))
            return;

        Preparation.DataRefresh();
        var troopCount = ModeDataHelper.GetDefenseWorldMemberCount(World.GetIndexToInGameInfo(index).WorldDataKey);
        var page = _gameSystem.Popup.Spawn<TeamSelectPageView>()!;
        new TeamSelectController(ModeType.Defense, new CharacterMaker(), page, Preparation).Show(troopCount, team =>
        {
            if (team != null)
                SetOut().Forget();
        });

        async Task SetOut()
        {
            if (!await Enter() && page.IsAlive())
                await page.Abandon();
        }
    }

    /// <summary>Pays and begins the battle that was prepared. False when nothing was paid and nothing began.</summary>
    public async Task<bool> Enter()
    {
        var (troops, index) = (Preparation.Troops, Preparation.Index);
        Preparation.SetRcr(_userData.Rcr.GetRcr());

        // While another scene is on its way the battle's would be dropped, and the power lost.
        if (troops.Count == 0 || _gameSystem.Scene.IsChanging)
            return false;

        var region = World.GetIndexToInGameInfo(index);
        int[] troopIds = [.. troops.Select(troop => troop.DataId)];
        var entry = new EnterInGameDefenseData(_userData).LeadTo(World, index);
        entry.DefenseModeSettings!.SquadModuleGuideId =
            _userData.UserGuide.GetGuideDataSetList(troopIds, region.TableDataId, region.RegionIndex).Mix().FirstOrDefault()?.Id;
        if (!IsBattleSound(region) || !SetDeductCost(index))
            return false;

        Preparation.RemoveEnterInGameUserData(); // a second call finds no squad, and so pays nothing
        ReportMissions(index, region, troopIds);
        _userData.AdsLimit.OnEnterInGame();
        _userData.DefenseModeSetting.Begin(entry.DefenseModeSettings);
        await InGameDefenseScene.Enter(entry);
        return true;
    }

    private bool IsBattleSound(InGameInfo region)
    {
        try
        {
            ModeDataCheck.LoadSoundWorld(region.WorldDataKey);
            return true;
        }
        catch (ModeDataException failure)
        {
            Log.Error(failure);
            return Refuse("region_damaged");
        }
    }

    private void ReportMissions(int index, InGameInfo region, int[] troopIds)
    {
        if (index == Table.DefenseWorlds.MainWorldIndex)
            _gameSystem.Mission.SetMission(MissionType.MainWorldTry, region.TableDataId, 1);
        else
            _gameSystem.Mission.SetMission(MissionType.HotSpotTry, region.RegionIndex, 1);

        if (troopIds.Length == 1)
            ReportForEach(MissionType.InSoloExpedition);
        else if (troopIds.Length == 2)
            ReportForEach(MissionType.ParticipateInExpeditionWithTwoOrMore);
        ReportForEach(MissionType.ParticipateInExpeditionTeam);

        void ReportForEach(MissionType deed) => Array.ForEach(troopIds, id => _gameSystem.Mission.SetMission(deed, id, 1));
    }

    private bool Refuse(string toastKey, params object[] arguments)
    {
        _gameSystem.Toast.SetToastMessage(LocalizationManager.L(toastKey, arguments));
        return false;
    }
}
