namespace UserData;

public sealed class InventoryRcrBaseWeaponUserData : InventoryUserData;

/// <summary>What is built into the rover.</summary>
public sealed class InventoryRcrBaseWeaponUserDataController : RcrWeaponInventory<InventoryRcrBaseWeaponUserData, RcrBaseWeapon>
{
    private const int TestLevel = 14;

    public override ItemType ItemType => ItemType.RcrBaseWeapon;

    /// <summary>All weapons at a high level, for trying a battle out.</summary>
    public List<RcrBaseWeaponInfo> GetTestRcrDefaultWeaponInfos()
        => [.. Table.RcrBaseWeapons.Items.Select(weapon => new RcrBaseWeaponInfo(weapon.Id, TestLevel))];

    /// <summary>Those that work at this level of the rover, and at its present one. Copies can be won before that.</summary>
    public List<RcrBaseWeaponInfo> GetRcrDefaultWeaponInfos(int level)
    {
        var infos = new List<RcrBaseWeaponInfo>();
        foreach (var stack in _data.Items.Where(stack => Table.Items.ItemMap.ContainsKey(stack.Id)))
        {
            var row = Table.RcrBaseWeapons.GetWeaponDataByItemId(stack.Id);
            if (row != null && row.IsUnlockBaseWeapon(Math.Min(level, UserData.Rcr.Level)))
                infos.Add(new RcrBaseWeaponInfo(row.Id, stack.Level));
        }
        return infos;
    }

    protected override void LightRedDot(int itemId) => RedDot.AddRedDot(RedDotType.Depot, RedDatStringKey.Depot_LevelUpRcrBaseWeapon);
}
