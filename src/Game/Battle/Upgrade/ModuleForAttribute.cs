namespace InGame;

/// <summary>Marks the class that does what an upgrade promises. Its constructor takes the upgrade's info and nothing else.</summary>
/// <param name="kinds">
/// values of <see cref="SquadModuleType"/>, <see cref="WeaponModuleType"/>, <see cref="UpgradeChipModuleType"/> or
/// <see cref="MutationType"/>
/// </param>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ModuleForAttribute(params object[] kinds) : Attribute
{
    public IReadOnlyList<object> Kinds { get; } = kinds;
}
