namespace Quarnel;

/// <summary>Kinds of draws: each gives one thing of its group.</summary>
public enum Gacha
{
    BodyData,
    Sample,
    UpgradeChipSemiCommon,
    UpgradeChipCommon,
    UpgradeChipSemiAdvanced,
    UpgradeChipAdvanced,
    UpgradeChipSemiSuperior,
    UpgradeChipSuperior,
    WeaponDrawing,
    Shard,
    RcrWeapon,
    RcrBaseWeapon,
    RcrTacticalWeapon,
}
