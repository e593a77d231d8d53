namespace InGame;

/// <summary>How skills, shots and areas ask for an actor's upgrades. An actor that is gone has none. Makes no garbage.</summary>
public static class UpgradeValues
{
    /// <summary>The module's values at its level; null while the actor's squad doesn't have it.</summary>
    public static IReadOnlyList<float>? FindValues(this IActionActor? actor, SquadModuleType type) =>
        actor?.SquadModuleSystem?.Get(type)?.EffectValues;

    /// <summary>The module's values; null while no weapon of the actor has learned it.</summary>
    public static IReadOnlyList<float>? FindValues(this IActionActor? actor, WeaponModuleType type) =>
        actor?.WeaponSystem.ModuleContainer.Get(type)?.EffectValues;

    /// <summary>One value of the module, and 0 without it: for bonuses that simply add.</summary>
    public static float GetValue(this IActionActor? actor, SquadModuleType type, int index = 0) => actor.FindValues(type)?[index] ?? 0f;

    /// <inheritdoc cref="GetValue(IActionActor, SquadModuleType, int)"/>
    public static float GetValue(this IActionActor? actor, WeaponModuleType type, int index = 0) => actor.FindValues(type)?[index] ?? 0f;

    /// <summary>A value that raises something by percent, as a factor: 1.3 for 30, and 1 without the module.</summary>
    public static float GetFactor(this IActionActor? actor, SquadModuleType type, int index = 0) =>
        1f + (actor.GetValue(type, index) / 100f);

    /// <inheritdoc cref="GetFactor(IActionActor, SquadModuleType, int)"/>
    public static float GetFactor(this IActionActor? actor, WeaponModuleType type, int index = 0) =>
        1f + (actor.GetValue(type, index) / 100f);

    public static bool Has(this IActionActor? actor, SquadModuleType type) => actor.FindValues(type) != null;

    public static bool Has(this IActionActor? actor, WeaponModuleType type) => actor.FindValues(type) != null;
}
