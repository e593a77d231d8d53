/*
 * Waits for troops to reach the levels at which offers open, and runs each offer from its opening
 * to its purchase. Check fills a map of unopened rows, grouped by trigger, so it has to run before
 * the CheckPackage methods can find anything. CheckPackageAll leads through CheckPackage to
 * CheckTroopLevel, which takes a due row out of the map and hands it to AddTriggerPackage to be
 * stored, saved and shown. Buy ends an offer by zeroing its time, and the entry that stays behind
 * keeps it from opening again.
 */
namespace UserData;

/// <summary>Opens an offer for a while when a troop reaches its level.</summary>
public sealed class TriggerPackageUserDataController : BaseUserDataController<TriggerPackageUserData>
{
    private const string Name = nameof(TriggerPackageUserDataController);

    /// <summary>The offers that haven't opened yet.</summary>
    private Dictionary<Table.InAppActiveType, List<Table.ShopInApp>> _shopInAppTableDataDic = [];

    /// <summary>
    /// An id that the table lacks is dropped here, because ShopInAppTable indexes the table
    /// directly and would throw for it.
    /// </summary>
    public List<TriggerPackageData> ActiveTriggerPackageDataList
        => [.. _data.TriggerPackageDataDic.Values.Where(offer => offer.IsAvailable && Table.ShopInApp.ItemMap.ContainsKey(offer.Id))];

    /// <summary>Offers that are due after it wait for the next lobby.</summary>
    private CancellationToken SceneEnd => GameSystem.GetCurrentScene()?.CTSOnExit?.Token ?? default;

    public override void Check()
    {
        base.Check();
        var candidates = Table.ShopInApp.GetInAppList(Table.InAppType.TriggerPackage).Where(row => !_data.Has(row.Id)).ToList();
        _shopInAppTableDataDic = candidates.GroupBy(row => row.ActiveType).ToDictionary(kind => kind.Key, kind => kind.ToList());
        Log.Info($"{Name} Check : {candidates.Count}");
    }

    public override Task<bool> SaveToLocal()
    {
        // The announcement goes out before the base save starts, so a listener can't count on the
        // change being stored yet.
        Announce(LobbyEventType.TriggerPackageDataUpdated);
        return base.SaveToLocal();
    }

    public Task CheckPackageAll()
    {
        Log.Info($"{Name} CheckPackageAll");
        return CheckPackage(Table.InAppActiveType.TroopLevel);
    }

    public async Task CheckPackage(Table.InAppActiveType type)
    {
        if (!_shopInAppTableDataDic.ContainsKey(type))
            return;
        Log.Info($"{Name} CheckPackage : {type}");
        if (type != Table.InAppActiveType.TroopLevel)
            return;
        var sceneEnd = SceneEnd;
        // The copy lets the troop list change while a popup is awaited, and TakeWhile asks again
        // before each troop.
        foreach (var troop in UserData.Troops.TroopDataList.ToList().TakeWhile(_ => IsStillIn(sceneEnd)))
            await CheckTroopLevel(troop.TroopId, troop.Level);
    }

    /// <summary>Opens the offers for exactly this level, one after the other.</summary>
    public async Task CheckTroopLevel(int troopTableId, int level)
    {
        if (!_shopInAppTableDataDic.TryGetValue(Table.InAppActiveType.TroopLevel, out var candidates))
            return;
        Log.Info($"{Name} CheckTroopLevel : {troopTableId}, {level}");

        // A list of its own: another check may run while an offer is being shown.
        var sceneEnd = SceneEnd;
        foreach (var row in candidates.FindAll(IsDue).TakeWhile(_ => IsStillIn(sceneEnd)))
        {
            // If a second run opens this row while the first one waits at a popup, Remove finds
            // nothing and Has skips it. Without that test, adding the same id twice would throw.
            candidates.Remove(row);
            var end = Utility.AddTimeM(Utility.GetTime(), row.ActiveTimeM);
            if (!_data.Has(row.Id))
                await AddTriggerPackage(new TriggerPackageData { Id = row.Id, TimeUntil = end });
        }

        // With the values "12" and "5", troop 12 is due at level 5 but not at 6. Fewer than two
        // values, or text that is no number, is never due.
        bool IsDue(Table.ShopInApp row) => row.ActiveValue is [var troop, var at, ..] && Is(troop, troopTableId) && Is(at, level);

        static bool Is(string text, int number) => int.TryParse(text, out var parsed) && parsed == number;
    }

    public async Task AddTriggerPackage(TriggerPackageData offer)
    {
        Log.Info($"{Name} : AddTriggerPackage{offer.Id}");
        _data.Add(offer);
        RedDot.AddRedDot(RedDotType.TriggerPackage, offer.Id);
        await SaveToLocal();
        if (GameSystem.Popup.Spawn<View.Lobby.PopupSpecialPackAvailable>() is { } popup)
            await popup.Show(offer);
    }

    /// <summary>Buying an offer ends it.</summary>
    public bool Buy(string id)
    {
        if (_data.TriggerPackageDataDic.GetValueOrDefault(id) is not { IsAvailable: true } offer)
            return false;
        var pack = offer.ShopInAppTable;
        // The goods are settled before the payment, and a refused payment leaves the offer open.
        var goods = RewardSystem.GetRealRewardItem([.. pack.ItemDataList]);
        if (!Inventory.PayItem(pack.Price.ItemTable, pack.Price.Count))
            return false;
        offer.TimeUntil = 0;
        RedDot.RemoveRedDot(RedDotType.TriggerPackage, id);
        GameSystem.Reward.OnRewardItemAndShopPopup(goods);
        Save();
        return true;
    }

    /// <summary>A game that quits takes its popups along without ending its scene.</summary>
    private bool IsStillIn(CancellationToken sceneEnd) => !sceneEnd.IsCancellationRequested && GameSystem.IsAlive();
}
