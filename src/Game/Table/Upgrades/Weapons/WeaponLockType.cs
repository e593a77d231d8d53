namespace Quarnel;

/// <summary>What a weapon's level opens.</summary>
public enum WeaponLockType
{
    /// <summary>A squad module may be offered to who carries the weapon.</summary>
    SquadModuleUnlock,

    /// <summary>The weapon itself learns something.</summary>
    AddModule,
}
