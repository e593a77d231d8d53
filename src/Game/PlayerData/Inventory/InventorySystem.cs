/*
 * Owns one controller for each inventory and passes each request on to the right one. An item's id
 * leads there by its type in the tables, with mats and chips told apart further by their own rows;
 * a unique id is looked for in one inventory after another. Initialize must run before anything
 * that shows a message or reward, as it supplies the GameSystem. Giving goes through AddItem, and
 * paying through PayItem, which checks the whole price before it takes anything, because the
 * inventories themselves never refuse.
 */
using UserData;
using UserData.Chip;
using UserData.Mat;

namespace InGame.System;

/// <summary>The one door to all that the player owns: it finds the right inventory for an item's id or an entry's unique id.</summary>
public sealed partial class InventorySystem
{
    /// <summary>
    /// Null until Initialize; the property GameSystem below throws rather than hand out null.
    /// </summary>
    private GameSystem? _gameSystem;

    public InventorySystem()
    {
        // The property initializers have run before this body, so the controllers exist here. An
        // inventory that is missing from this list is neither loaded nor checked, nor found by a
        // unique id.
        UserDataControllers =
        [
            Currency, InGame, Weapon, RcrTacticalWeapon, RcrBaseWeapon, ChipBrain, ChipOrgan, ChipNeuro, ChipBody,
            SolaMetallum, Voidptera, Unlock,
        ];
        // Picked from the list by interface, so a new chip inventory needs no entry here.
        // ToDictionary throws when two name the same part.
        ChipUserDataControllers = UserDataControllers.OfType<IInventoryChipUserData>().ToDictionary(chips => chips.CyberWareType);
        MatUserDataControllers = UserDataControllers.OfType<IInventoryMatUserData>().ToDictionary(mats => mats.MatType);
    }

    public InventoryCurrencyUserDataController Currency { get; } = new();

    public InventoryInGameUserDataController InGame { get; } = new();

    public InventoryWeaponUserDataController Weapon { get; } = new();

    public InventoryRcrTacticalWeaponUserDataController RcrTacticalWeapon { get; } = new();

    public InventoryRcrBaseWeaponUserDataController RcrBaseWeapon { get; } = new();

    public InventoryChipBrainUserDataController ChipBrain { get; } = new();

    public InventoryChipOrganUserDataController ChipOrgan { get; } = new();

    public InventoryChipNeuroUserDataController ChipNeuro { get; } = new();

    public InventoryChipBodyUserDataController ChipBody { get; } = new();

    public InventoryMatSolaMetallumUserDataController SolaMetallum { get; } = new();

    public InventoryMatVoidpteraUserDataController Voidptera { get; } = new();

    public InventoryUnlockDataController Unlock { get; } = new();

    /// <summary>In the order in which they are started, checked, uploaded and searched.</summary>
    public IReadOnlyList<IInventoryUserData> UserDataControllers { get; }

    public IReadOnlyDictionary<CyberWareType, IInventoryChipUserData> ChipUserDataControllers { get; }

    public IReadOnlyDictionary<MatType, IInventoryMatUserData> MatUserDataControllers { get; }

    /// <summary>
    /// Counts inventories, not items.
    /// </summary>
    public int TotalContentCount => UserDataControllers.Count;

    private GameSystem GameSystem => _gameSystem ?? throw new InvalidOperationException("The inventories are used before they are loaded");

    public async Task Initialize(GameSystem gameSystem, IUserDataHandler localUserDataHandler, IUserDataHandler? netUserDataHandler)
    {
        _gameSystem = gameSystem;
        // Awaited one by one, so each is loaded before the next begins.
        foreach (var inventory in UserDataControllers)
            await inventory.Initialize(gameSystem, localUserDataHandler, netUserDataHandler);
    }

    public void Check()
    {
        foreach (var inventory in UserDataControllers)
            inventory.Check();
    }

    public void Refresh()
    {
        foreach (var inventory in UserDataControllers)
            inventory.Refresh();
    }

    /// <summary>Null for what isn't kept: troops, gachas, boxes and shop goods.</summary>
    public IInventoryUserData? GetInventoryController(int itemId) => Table.Items.ItemMap.GetValueOrDefault(itemId)?.Type switch
    {
        ItemType.Mat => GetInventoryMatController(itemId),
        ItemType.UpgradeChip => GetInventoryChipController(itemId),
        var type => UserDataControllers.FirstOrDefault(inventory => inventory.ItemType == type),
    };

    /// <summary>
    /// Asks each inventory in list order and stops at the first that has the entry; null when none
    /// does.
    /// </summary>
    public IInventoryUserData? GetInventoryController(string uId)
        => UserDataControllers.FirstOrDefault(inventory => inventory.HasItem(uId));

    public InventoryItem? GetItem(string? uId)
        => UserDataControllers.Select(inventory => inventory.GetItem(uId)).FirstOrDefault(item => item != null);

    public List<InventoryItem> GetItems(int itemId) => GetInventoryController(itemId)?.GetItems(itemId) ?? [];

    public List<InventoryItem> GetItems(int itemId, int level) => GetInventoryController(itemId)?.GetItems(itemId, level) ?? [];

    /// <summary>
    /// An item that isn't kept in an inventory counts as 0, so HasItem is false for it and PayItem
    /// can't be met with it.
    /// </summary>
    public int GetItemCount(int itemId) => GetInventoryController(itemId)?.GetItemCount(itemId) ?? 0;

    public int GetItemCount(int itemId, int level) => GetItems(itemId, level).Sum(item => item.Count);

    public bool HasItem(int itemId) => GetItemCount(itemId) > 0;

    public bool HasItem(Weapon weapon) => Weapon.HasItem(weapon);

    public bool HasItem(RcrBaseWeapon weapon) => RcrBaseWeapon.HasItem(weapon);

    public bool HasItem(RcrTacticalWeapon weapon) => RcrTacticalWeapon.HasItem(weapon);

    /// <summary>True for a currency that was spent to the last unit too.</summary>
    public bool HasItem(Currency currency) => Currency.HasItem(currency);

    public bool MaxItem(int itemId) => GetInventoryController(itemId)?.IsMaxCount(itemId) ?? false;

    /// <summary>
    /// Null has two causes: no inventory takes the item, which is logged, or the inventory found
    /// nothing to gain.
    /// </summary>
    public InventoryItem? AddItem(int itemId, int count)
        => Expect(GetInventoryController(itemId), itemId)?.Add(new ItemData(itemId, count));

    /// <summary>Adds all at level 0. The answer is for showing what came.</summary>
    public List<InventoryItem> AddItem(params ItemData[] items)
    {
        var gained = new List<InventoryItem>();
        // Three chips become three items of one here, since a chip inventory adds a single chip
        // whatever the count. Other items keep their count.
        foreach (var item in items.SelectMany(Part))
        {
            // The copy is what lets the lines below change the jackpot mark and the count without
            // touching the stored entry. An item that fails is logged and skipped, and the rest
            // are still given.
            if (AddItem(item.Id, item.Count)?.Copy() is not { } entry)
            {
                Log.Error($"Not Found InventoryItem : {item.Id}");
                continue;
            }
            entry.IsJackpot = item.IsJackpot;
            if (item.ItemTable.Type == ItemType.Mat)
                entry.Count = item.Count; // mats answer with their whole stack
            gained.Add(entry);
        }
        return gained;
    }

    /// <summary>Takes all of the price or nothing. When the player is short, a toast tells him of what.</summary>
    public bool PayItem(Table.Items? item1, int value1, Table.Items? item2 = null, int value2 = 0)
    {
        var price = new List<ItemData>();
        foreach (var (item, value) in new[] { (item1, value1), (item2, value2) })
        {
            // A missing item or a value of 0 or less costs nothing, so a price made up of such
            // parts is paid at once and answers true.
            if (item == null || value <= 0)
                continue;
            if (Expect(GetInventoryController(item.Id), item.Id) == null)
                return false;

            // Both parts of the price may be of one item.
            price.Add(new ItemData(item.Id, value));
            // Adds up what the price asks of this item so far: with 100 held, two parts of 60 pass
            // at 60 and fail at 120. The sum is a long because two large ints could overflow.
            if (GetItemCount(item.Id) < price.Where(part => part.Id == item.Id).Sum(part => (long)part.Count))
            {
                GameSystem.Toast.SetToastMessage(LocalizationManager.L("short_of_currency", item.GetName()));
                return false;
            }
        }
        // Nothing has been taken up to here, so each return above leaves the player's items as
        // they were. The inventories were found in the first loop, hence no null check.
        foreach (var part in price)
            GetInventoryController(part.Id)!.Remove(part);
        return true;
    }

    /// <inheritdoc cref="PayItem(Table.Items, int, Table.Items, int)"/>
    public bool PayItem(Currency currency, int value) => PayItem(Table.Items.GetItem(currency), value);

    /// <inheritdoc cref="PayItem(Table.Items, int, Table.Items, int)"/>
    public bool PayItem(Currency currency1, int value1, Currency currency2, int value2)
        => PayItem(Table.Items.GetItem(currency1), value1, Table.Items.GetItem(currency2), value2);

    /// <summary>Pays for skipping so many minutes of a wait.</summary>
    public bool AccelPayItem(int leftTimeM) => PayItem(AccelCostItem, leftTimeM * AccelCostCount);

    /// <summary>
    /// Logs an unknown unique id, while the two methods below pass over one in silence.
    /// </summary>
    public void SetLock(string uId, bool isLock) => Expect(GetInventoryController(uId), uId)?.SetLock(uId, isLock);

    /// <summary>
    /// Drops the inventory's answer, so the caller doesn't learn whether the troop got the item.
    /// </summary>
    public void EquipTroop(string uId, int troopId) => GetInventoryController(uId)?.EquipTroop(uId, troopId);

    public void UnEquipTroop(string uId) => GetInventoryController(uId)?.UnEquipTroop(uId);

    /// <summary>Chips are given one by one.</summary>
    private IEnumerable<ItemData> Part(ItemData item) =>
        item.Count > 1 && GetInventoryController(item.Id) is IInventoryChipUserData
            ? Enumerable.Repeat(item.SetCount(1), item.Count) : [item];

    /// <summary>
    /// Logs and hands null on instead of throwing, so callers go on with a null-conditional call.
    /// Being generic, it keeps the narrower type: MergeMat gets a mat inventory back and can call
    /// Merge on it.
    /// </summary>
    private static T? Expect<T>(T? inventory, object id) where T : IInventoryUserData
    {
        if (inventory == null)
            Log.Error($"Not Found InventoryController : {id}");
        return inventory;
    }
}
