using UserData;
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

    public bool SetDeductCost(int index) => _userData.PayRegion(index);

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
        var region = World.GetIndexToInGameInfo(index);
        if (_gameSystem.Popup.Has<TeamSelectPageView>() || !CanEnterInGame(index) || !_userData.IsBattleSound(region))
            return;

        Preparation.DataRefresh();
        var troopCount = ModeDataHelper.GetDefenseWorldMemberCount(region.WorldDataKey);
        Map.Expect(ModeDataHelper.GetDefenseWorldMapName(region.WorldDataKey));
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
        // While another scene is on its way the battle's would be dropped, and the power lost.
        if (_gameSystem.Scene.IsChanging || _userData.BeginDefense() is not { } entry)
            return false;
        await InGameDefenseScene.Enter(entry);
        return true;
    }

    private bool Refuse(string toastKey, params object[] arguments)
    {
        _gameSystem.Toast.SetToastMessage(LocalizationManager.L(toastKey, arguments));
        return false;
    }
}
