namespace Quarnel.Game.Tests;

/// <summary>
/// Somebody who began today and plays an hour a day, in the morning and in the evening: fights, collects, and spends on
/// whatever can be had. What is won comes from the game's own draws, what it costs from its tables.
/// </summary>
public sealed partial class Newcomer
{
    private const int SessionMinutes = 30;
    private const float LobbyMinutesPerBattle = 1.5f;
    private const float DareUpTo = 0.85f; // of the squad's hit points in the forecast
    private const int StepsBetweenSessions = 8; // the night; the day is longer than the colony's store

    private readonly Dictionary<int, int> _items = [];
    private readonly Dictionary<int, Trooper> _troops = [];
    private readonly HashSet<int> _unlocked = [];

    public Newcomer()
    {
        foreach (var id in Table.Config.GetIntDataList("DefaultTroops"))
            Give(new ItemData(id));
        foreach (var (id, count) in Table.Config.GetIntDataList("DefaultItemId").Zip(Table.Config.GetIntDataList("DefaultItemCount")))
            Give(new ItemData(id, count));
        ArmRover(0);
        StartWorld(1);
    }

    /// <summary>What became new today: regions, unlocks, troopers, goals.</summary>
    public List<string> News { get; } = [];

    /// <summary>What came in today, by item.</summary>
    public SortedDictionary<int, int> Income { get; } = [];

    public int Day { get; private set; }

    public int Battles { get; private set; }

    public int Victories { get; private set; }

    public int Level { get; private set; }

    public int Exp { get; private set; }

    public IReadOnlyDictionary<int, int> Items => _items;

    public IReadOnlyDictionary<int, Trooper> Troops => _troops;

    public void LiveADay()
    {
        Day++;
        News.Clear();
        Income.Clear();
        (Battles, Victories, _raids, _changes) = (0, 0, 0, 0);
        BuyDailyGoods();
        for (var session = 0; session < 2; session++)
        {
            if (session > 0 || Day > 1)
                Return();
            for (var minutes = 0f; minutes < SessionMinutes;)
            {
                if (Fight() is not { } battle)
                    break;
                minutes += battle.Seconds / 60 + LobbyMinutesPerBattle;
                Spend();
            }
        }
    }

    /// <summary>Takes in what came while nobody played.</summary>
    private void Return()
    {
        var power = Count(Currency.Power);
        Set(Currency.Power, Math.Max(power, Math.Min(power + 160, Table.LevelUser.ItemMap[Level].MaxPower)));
        if (World > 1)
        {
            foreach (var reward in Table.ColonyRewards.ItemMap[World - 1].ColonyRewardDataList)
                Give(new ItemData(reward.ItemTableData!.Id, (int)(reward.CountPerStep * StepsBetweenSessions)));
            Report(MissionType.ColonyObtainReward, -1, 1);
        }
        Raid();
        EnterRift();
        Spend();
    }

    private void BuyDailyGoods()
    {
        foreach (var box in Has(Unlock.SupplyShop) ? Table.ItemShop.ItemShopByShopType[ShopType.SupplyBox].Reverse() : [])
        {
            while (Count(Currency.Crystal) > box.CostCount + 50 && Pay([(Id(Currency.Crystal), box.CostCount)]))
                Give(new ItemData(box.BuyItemId));
        }
        Set(Currency.RiftInfiltration, Math.Min(Count(Currency.RiftInfiltration) + 2, 3));
        if (!Has(Unlock.SupplyShop))
            return;

        foreach (var slot in Table.ShopInfo.ShopInfoByGroup[ShopType.Daily])
        {
            var good = slot.GetItemShop(World - 1);
            if (good.CostType != Currency.Crystal && Pay([(Table.Items.GetItem(good.CostType)!.Id, good.CostCount)]))
                Give(new ItemData(good.BuyItemId, good.BuyItemCount));
        }
    }

    /// <summary>Opens boxes and draws gachas, as whoever gives a reward does.</summary>
    private void Give(ItemData reward)
    {
        var item = Table.Items.ItemMap[reward.Id];
        switch (item.Type)
        {
            case ItemType.Box:
                for (var i = 0; i < reward.Count; i++)
                {
                    foreach (var content in Table.ItemBox.ItemMap[item.Id].GetItemDataArray())
                        Give(content);
                }
                break;
            case ItemType.Gacha:
                foreach (var drawn in RewardDraw.Draw([(item.Id, 1)], [(reward.Count, reward.Count)], 1))
                    Give(drawn);
                break;
            case ItemType.TroopItem when _troops.TryAdd(item.Id, new Trooper(item.Id)):
                foreach (var weapon in Table.Weapons.Items.Where(weapon => weapon.CanEquipTroop(item.Id)))
                    Give(new ItemData(Table.Items.GetItem(weapon.Id)!.Id));
                News.Add(item.Key);
                break;
            case ItemType.Unlock when _unlocked.Add(item.Id):
                News.Add(item.Key);
                break;
            default:
                Income[item.Id] = Income.GetValueOrDefault(item.Id) + reward.Count;
                _items[item.Id] = Math.Min(_items.GetValueOrDefault(item.Id) + reward.Count, item.MaxCount);
                break;
        }
    }

    private bool Pay(IReadOnlyList<(int Item, int Count)> cost)
    {
        if (cost.Any(part => _items.GetValueOrDefault(part.Item) < part.Count))
            return false;

        foreach (var (item, count) in cost.Where(part => part.Count > 0))
        {
            _items[item] -= count;
            Report(MissionType.UseItem, item, count);
        }
        return true;
    }

    private bool Has(Unlock unlock) => _unlocked.Contains(Table.Items.GetItem(unlock)!.Id);

    private int Count(Currency currency) => _items.GetValueOrDefault(Id(currency));

    private void Set(Currency currency, int count) => _items[Id(currency)] = count;

    private static int Id(Currency currency) => Table.Items.GetItem(currency)!.Id;

    /// <summary>A trooper as the barracks know it.</summary>
    public sealed class Trooper(int id)
    {
        public int Id { get; } = id;
        public int Level { get; set; }
        public int Exp { get; set; }
        public GradeType Grade { get; set; }
        public int Battles { get; set; }
        public Dictionary<CyberWareType, int> Parts { get; } = [];
    }
}
