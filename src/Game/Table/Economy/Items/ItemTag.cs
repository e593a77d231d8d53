namespace Quarnel;

/// <summary>Labels that give an item special handling.</summary>
public enum ItemTag
{
    None = 0,

    /// <summary>Lies on the battlefield until somebody picks it up.</summary>
    Field = 1,
    PowerAutoCharge = 2,
    Sample = 3,

    // Named like the troops' name keys.
    RifleMan = 4,
    HeavyShielder = 5,
    DronePilot = 6,
    FangTracker = 7,
    SwordUser = 8,
    AssaultJumper = 9,

    // Named like CyberWareType.
    Brain = 10,
    Organ = 11,
    Neuro = 12,
    Body = 13,

    // Named like MatType.
    SolaMetallum = 14,
    Voidptera = 15,

    AdsBuy = 16,
    FixSemiAdvancedChipAfter_15Buy = 17,
    FixSemiSuperiorChipAfter_15Buy = 18,
    SupplyCommonJackpotBox_15Buy = 19,
    SupplyAdvancedJackpotBox_15Buy = 20,
    SupplySuperiorJackpotBox = 21,

    // The badges of the shop.
    StartShopItemTag = 22,
    AddAcquisition_10 = 23,
    AddAcquisition_20 = 24,
    FirstPurchaseDouble = 25,
    MinAdvancedChipGain = 26,
    EndShopItemTag = 27,

    UpdatePending = 28,
    TroopShard = 29,
    BodyData = 30,
}
