using UserData;

namespace Quarnel.Game.Tests;

/// <summary>
/// Somebody who began today and plays an hour a day, in the morning and in the evening: fights, collects, and spends on
/// whatever can be had. He does what the lobby's buttons do, on the game's own records; only his battles are thrown by dice.
/// </summary>
public sealed partial class Newcomer : IDisposable
{
    private const int SessionMinutes = 30;
    private const int CrystalsKept = 50;
    private const int ShardsAndSamplesKept = 200;

    private static readonly int[] SessionHours = [8, 19];
    private static readonly DateTime FirstDay = new(2030, 3, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly TestGame _game;
    private readonly bool _isImpatient;
    private readonly Dictionary<int, int> _lastHeld = [];
    private DateTime _now = FirstDay;

    /// <param name="isImpatient">He watches a broadcast rather than wait for a region that rests.</param>
    public Newcomer(int seed, bool isImpatient)
    {
        _isImpatient = isImpatient;
        Clock.Use(() => _now);
        TestTables.Ensure(); // loading them throws dice too
        Dice.Seed(seed);
        _game = TestGame.Start();
        _game.System.GameSystemEvent.AddListener(NoteIncome);

        // Nobody closes this one, so it stays open: all later reward popups queue behind it, and nothing waits for them.
        _game.System.Reward.ShowRewardPopup(new[] { new InventoryItem(Id(Currency.Metal), 1, 0) }).Forget();
    }

    public UserDataSystem Records => _game.System.UserData;

    /// <summary>What became new today: regions, unlocks, troopers, goals.</summary>
    public List<string> News { get; private set; } = [];

    /// <summary>What came in today, by item.</summary>
    public Dictionary<int, int> Income { get; } = [];

    public int Day { get; private set; }

    public int World => Records.DefenseWorld.WorldTableId;

    /// <summary>The strategic target that is open, and how far it is.</summary>
    public string Goal => $"{Records.StrategicTarget.CurrentStrategicTarget.Id}: " + string.Join(
        ", ", Records.StrategicTarget.GetAllMissionData()
            .Select(each => $"{each.MissionInfo.Type} {each.CurrentCount}/{each.MissionInfo.Count}"));

    private InventorySystem Inventory => Records.InventorySystem;

    public void Dispose()
    {
        Clock.UseMachineTime();
        _game.Dispose();
    }

    public static int Id(Currency currency) => Table.Items.GetItem(currency)!.Id;

    public int Count(Currency currency) => Inventory.Currency.GetItemCount(currency);

    public void LiveADay()
    {
        var known = ListAchievements().ToList();
        Income.Clear();
        (Battles, Victories) = (0, 0);
        foreach (var hour in SessionHours)
        {
            _now = FirstDay.AddDays(Day).AddHours(hour);
            var end = _now.AddMinutes(SessionMinutes);
            Return();
            while (_now < end && Fight())
                EnterLobby();
        }
        Day++;
        News = [.. ListAchievements().Except(known)];
        _game.Lines.Clear();
    }

    /// <summary>Takes in what came while nobody played.</summary>
    private void Return()
    {
        EnterLobby();
        if (Records.PowerEvent.OpenEvent)
            Records.PowerEvent.OnEventPowerReward();
        if (Records.Colony.OriginData.HaveBeenStarted && Records.Colony.CanObtainRewards())
        {
            Records.Colony.UpdateOccupiedWorldId();
            Records.Colony.ObtainItems();
            Records.Colony.StartColony();
        }
        GoShopping();
        Raid();
        EnterRift();
        EnterLobby();
    }

    /// <summary>What he still learns by himself he barters only when he has plenty.</summary>
    private static int GetReserve(Currency price) =>
        price is Currency.ShardNormal or (>= Currency.SampleAdaptation and <= Currency.SampleSurvival) ? ShardsAndSamplesKept : 0;

    private void EnterLobby()
    {
        Do(Records.Refresh());
        Do(_game.System.CheckEnterLobby());
        Spend();
    }

    private void GoShopping()
    {
        if (!Has(Unlock.SupplyShop))
            return;
        Buy(ShopType.SupplyBox, good => Count(Currency.Crystal) > good.CostCount + CrystalsKept);
        Buy(ShopType.Daily, good => good.CostType != Currency.Crystal && Count(good.CostType) >= good.CostCount + GetReserve(good.CostType));

        void Buy(ShopType shop, Func<Table.ItemShop, bool> isWanted)
        {
            Records.Shop.CheckLimitData(shop);
            foreach (var (index, slot) in Records.Shop.GetShopDataList(shop).Select((slot, index) => (index, slot)).Reverse())
            {
                var good = slot.ItemShopTable;
                while (isWanted(good) && !slot.FinishBuyCompleted && Count(good.CostType) >= good.CostCount)
                    Assert.True(Records.Shop.Buy(shop, index));
            }
        }
    }

    /// <summary>Takes the rewards of what is done, and goes on to the next target.</summary>
    private void CollectGoals()
    {
        var targets = Records.StrategicTarget;
        do
        {
            foreach (var mission in targets.GetAllMissionData())
                Do(targets.ReceiveRewardMission(mission.Index));
            Do(targets.ReceiveRewardStrategicTarget());
        }
        while (targets.IsMissionSuccess && !targets.IsAllClear);
    }

    private IEnumerable<string> ListAchievements() =>
    [
        $"World {World}",
        .. WonRegions.Select(region => region.WorldDataKey),
        .. Records.Troops.TroopDataList.Select(troop => $"{troop.TroopTable.NameKey} {troop.Grade}"),
        .. Enum.GetValues<Unlock>().Where(Has).Select(unlock => $"{unlock}"),
        .. Table.StrategicTargets.Items.Where(target => target.GroupId < World).Select(target => $"target {target.Id}"),
        .. Records.StrategicTarget.Data.ClearStrategicTargetIds.Select(id => $"target {id}"),
        $"rift stage {_bestRiftStage}",
    ];

    private void NoteIncome(GameSystemEventType type, object[] args)
    {
        if (type != GameSystemEventType.InventoryUserDataUpdated || args is not [ItemType.Currency, int id])
            return;
        var held = Inventory.GetItemCount(id);
        Income[id] = Income.GetValueOrDefault(id) + Math.Max(held - _lastHeld.GetValueOrDefault(id), 0);
        _lastHeld[id] = held;
    }

    private bool Has(Unlock unlock) => Inventory.Unlock.IsUnlock(unlock, false);

    private void Do(Task action)
    {
        while (!action.IsCompleted && FindNews() is { } news)
            _game.Await(news.Close());
        Assert.True(action.IsCompleted, "The lobby waits for something");
        _game.Await(action);

        View.BaseView? FindNews() => _game.System.Popup.Get<View.Lobby.PopupBaseLevelUp>()
            ?? (View.BaseView?)_game.System.Popup.Get<View.Lobby.PopupSpecialPackAvailable>();
    }
}
