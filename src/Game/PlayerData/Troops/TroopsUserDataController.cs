/*
 * Keeps the owned troops in a dictionary by id, hands them out and brings them up to date. Some
 * lookups give the stored record, others a copy whose changes don't reach the store. Check adds
 * the default troops, then refreshes the weapons, parts and chips of each troop. AddTroop does the
 * first two for a new one.
 */
using System.Diagnostics.CodeAnalysis;

namespace UserData;

/// <summary>The player's troops. This file holds who is owned; the others how they grow and what they wear.</summary>
public sealed partial class TroopsUserDataController : BaseUserDataController<TroopUserData>
{
    public int TroopCount => _data.TroopDataDic.Count;

    /// <summary>The records themselves.</summary>
    public List<TroopData> TroopDataList => [.. _data.TroopDataDic.Values];

    /// <summary>
    /// The sum of the levels themselves, not of levels gained: troops at 1 and 5 give 6.
    /// </summary>
    public int TotalLevelUp => _data.TroopDataDic.Values.Sum(troop => troop.Level);

    public override void Check()
    {
        // HasTroop is asked as the loop reaches each id, so an id listed twice is added once.
        foreach (var troopId in Table.Config.GetIntDataList("DefaultTroops").Where(id => !HasTroop(id)))
            AddTroop(troopId);
        foreach (var troop in TroopDataList)
        {
            RefreshTroopWeapon(troop.TroopId);
            RefreshCyberWare(troop.TroopId);
            CheckCyberWareData(troop.TroopId);
        }
        // Has to come last. CheckCyberWareData restores broken slots from the marks, and this
        // would already have wiped the marks of chips that the slots don't name.
        MarkWornChips();
    }

    public override Task<bool> SaveToLocal()
    {
        Announce(GameSystemEventType.TroopsUserDataUpdated);
        return base.SaveToLocal();
    }

    public bool HasTroop(int troopId) => _data.TroopDataDic.ContainsKey(troopId);

    public bool HasTroop(TroopItem troopItemType) => Table.Items.GetItem(troopItemType) is { } item && HasTroop(item.Id);

    /// <summary>The records themselves.</summary>
    public List<TroopData> GetTroopDataList(IEnumerable<int>? ignoreTroopIdList = null) =>
        [.. _data.TroopDataDic.Values.ExceptBy(ignoreTroopIdList ?? [], troop => troop.TroopId)];

    /// <summary>
    /// Gives the stored record, so changes to it count at once, but the caller has to save them.
    /// </summary>
    public bool GetTroopDataOriginal(int troopId, [NotNullWhen(true)] out TroopData? troopData) =>
        _data.TroopDataDic.TryGetValue(troopId, out troopData);

    /// <summary>A copy.</summary>
    public bool TryGetTroopData(int troopId, [NotNullWhen(true)] out TroopData? troopData) => (troopData = GetTroopData(troopId)) != null;

    /// <summary>A copy; null when the troop isn't owned.</summary>
    public TroopData? GetTroopData(int troopId) => Find(troopId)?.Copy();

    public void AddTroop(int troopTableId)
    {
        if (HasTroop(troopTableId))
        {
            Log.Warning($"이미 소유한 병사입니다. TroopTableId : {troopTableId}");
            return;
        }
        // A missing row is null and fails the pattern as well, so unknown and unplayable troops
        // end in the same error.
        if (Table.Troops.ItemMap.GetValueOrDefault(troopTableId) is not { isPlayable: true })
        {
            Log.Error($"Not Exist TroopTableId : {troopTableId}");
            return;
        }
        // Must precede RefreshCyberWare, which finds the troop here and silently does nothing
        // without it.
        _data.TroopDataDic.Add(troopTableId, new TroopData(troopTableId));
        RefreshTroopWeapon(troopTableId);
        RefreshCyberWare(troopTableId);
        Save();
    }

    /// <summary>A troop always owns every weapon that it can carry.</summary>
    public void RefreshTroopWeapon(int troopTableId)
    {
        foreach (var weapon in Table.Weapons.Items.Where(weapon => weapon.CanEquipTroop(troopTableId) && !Inventory.HasItem(weapon.Id)))
            Inventory.AddItem(Table.Items.GetItem(weapon.Id)!.Id, 1);
    }

    private TroopData? Find(int troopId) => _data.TroopDataDic.GetValueOrDefault(troopId);

    /// <summary>For callers who should have known that the troop is owned.</summary>
    private TroopData? FindOrComplain(int troopId)
    {
        var troop = Find(troopId);
        if (troop == null)
            Log.Error($"Not Exist Troop Id : {troopId}");
        return troop;
    }

    private void AddRedDot(string key, TroopData troop) => RedDot.AddRedDot(RedDotType.Barracks, key, troop.TroopId.ToString());
}
