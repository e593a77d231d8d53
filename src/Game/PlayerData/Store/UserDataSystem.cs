using UserData;

namespace InGame.System;

/// <summary>Owns the player's records: the two stores, a controller for each record, and the inventories.</summary>
public partial class UserDataSystem : BaseSystem
{
    private readonly SaveAlerts _alerts = new();

    public InventorySystem InventorySystem { get; } = new();

    public LocalUserDataHandler LocalHandler { get; } = new();

    public NetUserDataHandler NetHandler { get; } = new();

    public List<IUserDataHandler> UserDataHandlers { get; } = [];

    /// <summary>All but the inventories, in the order in which they are started, checked and uploaded.</summary>
    public List<IUserDataController> UserDataControllers { get; } = [];

    public IEnumerable<IUserDataController> AllControllers => UserDataControllers.Concat(InventorySystem.UserDataControllers);

    public override async Task Initialize(GameSystem gameSystem)
    {
        await base.Initialize(gameSystem);
        await InventorySystem.Initialize(gameSystem, LocalHandler, NetHandler);
        await InitUserDataHandler();
        await InitUserDataController();
    }

    public override void Check()
    {
        InventorySystem.Check();
        foreach (var controller in UserDataControllers)
            controller.Check();
    }

    public override async Task Refresh()
    {
        foreach (var controller in AllControllers)
            controller.KeepWithinLimits();
        foreach (var controller in UserDataControllers)
            controller.Refresh();
        InventorySystem.Refresh();
        await base.Refresh();
        _alerts.ShowIfNeeded(GameSystem).Forget();
    }

    public override Task Release()
    {
        LocalHandler.RenewGoodCopies();
        return base.Release();
    }

    /// <summary>Whether its record has changed since it was last uploaded.</summary>
    public bool IsLocalDataChanged(IUserDataController userDataController) => LocalHandler.GetBoolSave(GetChangedKey(userDataController));

    public void SetLocalDataChanged(IUserDataController userDataController, bool isSave)
        => LocalHandler.SetBoolSave(GetChangedKey(userDataController), isSave);

    /// <inheritdoc cref="InventorySystem.PayItem(Table.Items, int, Table.Items, int)"/>
    public bool PayItem(Currency currencyType, int value) => InventorySystem.PayItem(currencyType, value);

    /// <inheritdoc cref="InventorySystem.PayItem(Table.Items, int, Table.Items, int)"/>
    public bool PayItem(Currency currencyType1, int value1, Currency currencyType2, int value2)
        => InventorySystem.PayItem(currencyType1, value1, currencyType2, value2);

    /// <inheritdoc cref="InventorySystem.PayItem(Table.Items, int, Table.Items, int)"/>
    public bool PayItem(int itemId, int value) => value == 0 || InventorySystem.PayItem(Table.Items.ItemMap[itemId], value);

    private static string GetChangedKey(IUserDataController controller) => controller.GetType().Name;

    private async Task InitUserDataHandler()
    {
        UserDataHandlers.Clear();
        foreach (var handler in new IUserDataHandler[] { LocalHandler, NetHandler })
        {
            await handler.Initialize();
            UserDataHandlers.Add(handler);
        }
    }

    private async Task InitUserDataController()
    {
        UserDataControllers.Clear();
        UserDataControllers.AddRange(ListControllers());
        foreach (var controller in UserDataControllers)
            await controller.Initialize(GameSystem, LocalHandler, NetHandler);
        if (LocalHandler.HasMetDamage)
            await Profile.UpdateNetData(); // the profile has looked before most records were read, and the cloud may hold what is lost
    }
}
