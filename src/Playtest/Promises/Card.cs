namespace Quarnel.Playtest;

public enum CardKind { Module, WeaponStep, Weapon, Chip, Mutation, Technology, Lab, Troop, Trait, Rover, Expansion }

/// <summary>Something that a screen describes in numbers, and how to have it in a battle.</summary>
/// <param name="Level">from 0</param>
/// <param name="Print">shows it, and reads what stands there</param>
/// <param name="Upgrade">gives it at the card's level, and takes away only itself</param>
public sealed record Card(CardKind Kind, string Name, int Level, Func<string> Print, Upgrade Upgrade)
{
    /// <summary>The numbers stand for themselves and not for a difference.</summary>
    public bool IsWhole { get; init; }

    /// <summary>It can only be read where it is offered.</summary>
    public bool IsReadInBattle { get; init; }

    public override string ToString() => $"{Kind} {Name} at level {Level + 1}";
}
