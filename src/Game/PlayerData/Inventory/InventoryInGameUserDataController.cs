/*
 * Holds items of the type InGameItem, with UseNet off. AllDeleteItem empties it, gathering the
 * unique ids before the first entry goes.
 */
namespace UserData;

public sealed class InventoryInGameUserData : InventoryUserData;

/// <summary>The items of the running battle.</summary>
public sealed class InventoryInGameUserDataController : InventoryUserDataController<InventoryInGameUserData>
{
    public override ItemType ItemType => ItemType.InGameItem;

    public override bool UseNet => false;

    public void AllDeleteItem() => Delete([.. _data.Items.Select(item => item.UId)]);
}
