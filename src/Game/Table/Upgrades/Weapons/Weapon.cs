namespace Quarnel;

/// <summary>The weapons of the four armed troops, five each.</summary>
public enum Weapon
{
    None = -1,

    ServiceAssaultRifle,
    GrenadeGenerator,
    ShieldGenerator,
    OverloadFireSystem,
    GravityShell,

    HeavyPistolShield,
    ShieldThruster,
    DrugDustingKit,
    PortableEnergyShield,
    FlyingExplosiveArmor,

    PistolDrone,
    EMPEmitter,
    InterceptionLaser,
    BombDroneHive,
    NanoDroneHive,

    WhistleRifle,
    CyberneticsLeash,
    DogTurret,
    HighDensityBullet,
    ParasiticBurstShot,

    End,
}

/// <summary>Which hand a weapon needs: a troop carries one of each.</summary>
public enum WeaponType { None = -1, PrimaryWeapon, SideArms, SpecialWeapon }
