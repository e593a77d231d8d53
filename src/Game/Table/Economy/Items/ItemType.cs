namespace Quarnel;

public enum ItemType
{
    None,
    Currency,

    /// <summary>Exists in a battle only.</summary>
    InGameItem,
    TroopItem,
    Weapon,
    RcrTacticalWeapon,
    RcrBaseWeapon,
    UpgradeChip,
    Mat,

    /// <summary>Turns into one thing of its kind when it is handed out.</summary>
    Gacha,
    Box,
    Unlock,
    Shop,
}
