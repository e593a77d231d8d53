using UserData;

namespace InGame.System;

/// <summary>Refills currencies over time. No timer runs: each check gives all that has fallen due, while the game was closed too.</summary>
public class CurrencyAutoChargeSystem : BaseSystem
{
    private const double Idle = -1;

    private static readonly Currency[] StartFull = [Currency.Power, Currency.RiftInfiltration];

    public override bool OnGameSystemEvent => true;

    public InventoryCurrencyUserDataController CurrencyController => UserData.InventorySystem.Currency;

    public override void Check()
    {
        foreach (var currency in StartFull)
        {
            if (CurrencyController.HasItem(currency))
                CheckPowerAutoCharge(currency);
            else
                Add(currency, GetMaxCount(currency));
        }
    }

    public InventoryItem? Get(Currency currency) => CurrencyController.GetItem(currency);

    /// <summary>Where refilling ends. Rewards may lift a currency above it.</summary>
    public int GetMaxCount(Currency currency)
        => currency == Currency.Power ? UserData.Profile.LevelUserTable.MaxPower : GetRow(currency).MaxCount;

    public void Add(Currency currency, int count) => CurrencyController.Add(new ItemData(GetRow(currency).Id, count));

    public void CheckPowerAutoCharge(int itemId)
    {
        if (Table.Items.ItemMap[itemId].GetCurrency() is { } currency)
            CheckPowerAutoCharge(currency);
    }

    public void CheckPowerAutoCharge(Currency currency)
    {
        if (Get(currency) is not { } balance)
            return;

        var rule = Table.CurrencyAutoCharge.ItemMap[currency];
        var room = GetMaxCount(currency) - balance.Count;
        var (gain, due) = room <= 0 ? (0, Idle) : Advance(rule, balance.AutoChargeUntilTime, room);

        // The time first: the gain is announced, which leads here again.
        if (due != balance.AutoChargeUntilTime)
            CurrencyController.AutoChargeUntilTime(currency, due);
        if (gain > 0)
            Add(currency, gain);
    }

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type == GameSystemEventType.InventoryUserDataUpdated && args is [ItemType.Currency, int itemId]
            && Table.Items.ItemMap[itemId].ContainsTag(ItemTag.PowerAutoCharge))
        {
            CheckPowerAutoCharge(itemId);
        }
    }

    private static Table.Items GetRow(Currency currency)
        => Table.Items.GetItem(currency) ?? throw new InvalidDataException($"Items has no currency {currency}");

    /// <summary>What has fallen due, and when the next will.</summary>
    private static (int Gain, double Due) Advance(Table.CurrencyAutoCharge rule, double due, int room)
    {
        var now = Utility.GetTime();
        var isDaily = rule.AutoChargeType == Table.AutoChargeType.NextDay;
        var step = isDaily ? TimeSpan.FromDays(1).TotalSeconds : TimeSpan.FromMinutes(rule.AutoChargeValue).TotalSeconds;
        var next = isDaily ? Utility.GetNextDayTime(rule.AutoChargeValue) : now + step;
        // Later than the next can be: the clock was set back. But a midnight that has paid must not pay again.
        var latest = isDaily ? next + step + 1 : next; // each midnight has its own fraction of a second
        if (due < 0 || due > latest)
            return (0, next);
        if (now < due)
            return (0, due);

        var steps = Math.Floor((now - due) / step) + 1;
        var gain = isDaily ? steps * rule.AddCount : steps;
        if (gain >= room)
            return (room, Idle);
        return ((int)gain, isDaily ? next : due + (steps * step));
    }
}
