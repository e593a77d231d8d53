/*
 * Stores the drawn slots as one list per shop, which GetShopDataList picks by type for the
 * controller to read and change.
 */
namespace UserData;

/// <summary>What the slots of the four shops offer now.</summary>
public sealed class ShopUserData : BaseUserData
{
    public List<ShopData> ShopDataSupplyBox { get; set; } = [];

    public List<ShopData> ShopDataDaily { get; set; } = [];

    public List<ShopData> ShopDataCurrency { get; set; } = [];

    public List<ShopData> PowerDataCurrency { get; set; } = [];

    public override void KeepWithin(Limits limits)
    {
        // ActiveTime decides when a daily slot is renewed, so it is put through the limits in all
        // four lists.
        foreach (var slot in new[] { ShopDataSupplyBox, ShopDataDaily, ShopDataCurrency, PowerDataCurrency }.SelectMany(static shop => shop))
            slot.ActiveTime = limits.Daily(slot.ActiveTime);
    }

    /// <summary>
    /// Hands out the stored list itself, so changes to it change the record; other types give null,
    /// which the controller turns into an exception.
    /// </summary>
    public List<ShopData>? GetShopDataList(ShopType shopType) => shopType switch
    {
        ShopType.SupplyBox => ShopDataSupplyBox,
        ShopType.Daily => ShopDataDaily,
        ShopType.Currency => ShopDataCurrency,
        ShopType.Power => PowerDataCurrency,
        _ => null,
    };
}
