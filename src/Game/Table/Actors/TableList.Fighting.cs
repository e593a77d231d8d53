namespace Quarnel.Generated;

public static partial class TableList
{
    /// <summary>Everything that fights, and what it fights with.</summary>
    private static TableEntry[] Fighting =>
    [
        Of<Table.Ability>(),
        Of<Table.Actors>(),
        Of<Table.BuffInfo>(),
        Of<Table.BuffType>(),
        Of<Table.MiningMachineWeapons>(),
        Of<Table.Monsters>(),
        Of<Table.Objects>(),
        Of<Table.Players>(),
        Of<Table.RCR>(),
        Of<Table.RcrBaseWeapons>(),
        Of<Table.RcrWeapons>(),
        Of<Table.Sounds>(),
        Of<Table.Troops>(),
        Of<Table.UnitSkills>(),
    ];
}
