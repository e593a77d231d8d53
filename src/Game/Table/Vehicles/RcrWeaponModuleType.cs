/*
 * Numbers the upgrades of the rover's weapons explicitly: 0 to 8 give three to each RcrBaseWeapon
 * in its order, and a separate range starts at 1000.
 */
namespace Quarnel;

/// <summary>What the rover's weapons gain with their levels.</summary>
public enum RcrWeaponModuleType
{
    KineticCannonRangeUp = 0,
    KineticCannonATKSpeedUp = 1,
    KineticCannonRangeAttack = 2,
    ExternalArmorThorn = 3,
    ExternalArmorToxic = 4,
    ExternalArmorRecover = 5,
    ShieldingFieldPush = 6,
    ShieldingFieldContinuousDamage = 7,
    ShieldingFieldExpand = 8,

    ALotMorePresent = 1000,
    SuperHotPresent = 1001,
    SurprisePresent = 1002,
    GoodbyeKiss = 1003,
    StubbornGirl = 1004,
    GirlsFromOrbit = 1005,
}
