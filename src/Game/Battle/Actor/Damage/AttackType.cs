namespace Quarnel;

/// <summary>How well a hit went.</summary>
[Flags]
public enum AttackType
{
    None = 0,
    NormalAttack = 1,
    CriticalAttack = 2,
    WeaknessPointAttack = 4,
}
