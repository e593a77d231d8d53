namespace Scene;

/// <summary>The lobby of the profile as it is.</summary>
[Template("Lobby")]
public sealed class TestLobbySceneLoader : TestSceneLoader
{
    protected override Task Load(TestSetup setup) => LobbyScene.Open();
}

/// <summary>The lobby of a player who has come far: all rooms are open, all troops are his, and he has some of everything.</summary>
[Template("GrownLobby")]
public sealed class TestGrownLobbySceneLoader : TestSceneLoader
{
    private const int ProfileLevel = 11;

    /// <summary>Without any of the popups that would tell him.</summary>
    public static void Grow(UserDataSystem records, TestSetup setup)
    {
        var inventory = records.InventorySystem;
        if (inventory.Unlock.IsUnlock(Unlock.Rift_Infiltration))
            return; // a kept profile grows once
        foreach (var room in Enum.GetValues<Unlock>().Where(static room => room is not (Unlock.AdSkip or Unlock.MainWorld)))
            inventory.Unlock.SetUnlock(room);
        foreach (var troop in Table.Actors.Items.Where(row => row.isPlayable && !records.Troops.HasTroop(row.Id)))
            records.Troops.AddTroop(troop.Id);
        var items = Table.Items.ItemMap.Values;
        inventory.AddItem([.. items.Select(static row => new ItemData(row.Id, CountOf(row))).Where(static it => it.Count > 0)]);
        records.Profile.SetLevel(setup.Level ?? ProfileLevel);
        if (setup.World != records.DefenseWorld.WorldTableId)
        {
            records.DefenseWorld.SetDefenseWorldId(setup.World);
            records.StrategicTarget.SetDefenseWorldId(setup.World);
        }
    }

    protected override Task Load(TestSetup setup)
    {
        Grow(GameSystem.UserData, setup);
        return LobbyScene.Open();
    }

    private static int CountOf(Table.Items item) => item.Type switch
    {
        ItemType.Currency when item == Table.Items.GetItem(Currency.Metal) => 86_400,
        ItemType.Currency when item == Table.Items.GetItem(Currency.Crystal) => 1_240,
        ItemType.Currency => Table.CurrencyAutoCharge.ItemMap.ContainsKey(item.GetType(Currency.None)) ? 2 : 300,
        ItemType.Mat or ItemType.Weapon or ItemType.RcrBaseWeapon or ItemType.RcrTacticalWeapon => 12,
        ItemType.UpgradeChip when item.Id % 5 == 0 => 1, // there are hundreds
        _ => 0,
    };
}
