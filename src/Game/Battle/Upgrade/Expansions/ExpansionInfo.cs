namespace InGame;

/// <summary>An expansion at a level, from 0.</summary>
public class ExpansionInfo(Expansion id, int level) : IActorModuleInfo
{
    private IReadOnlyList<float>? _effectValues;

    public Table.Expansions TableData { get; } = Table.Expansions.ItemMap[id];

    public Expansion Id => TableData.Id;

    public int Level
    {
        get;
        set => (field, _effectValues) = (value, null);
    } = level;

    public IReadOnlyList<float> EffectValues => _effectValues ??= UpgradeCalculator.CalcUpgradeValues(TableData.UpgradeValueSets, Level);

    public bool IsLinkedMiningMachineWeapon => TableData.IsLinkedMiningMachineWeapon;

    public MiningMachineMainWeapon? LinkedMiningMachineWeapon => TableData.LinkedMiningMachineWeapon;
}

/// <summary>What the battle's bus tells of an expansion.</summary>
public record ExpansionEvent(ExpansionInfo Info, ExpansionEvent.ExpansionState State, int OwnerPlayerId)
{
    public enum ExpansionState { Equip, Remove, ChangeLevel }
}

/// <summary>For whoever reads an expansion's numbers. Outside the rift nobody has any.</summary>
public static class ExpansionValues
{
    /// <summary>None unless the actor's player has it.</summary>
    public static IReadOnlyList<float>? FindValues(this IActionActor? actor, Expansion id) =>
        actor?.ExpansionSystem is { } system && system.TryGet(id, out var info) ? info.EffectValues : null;

    /// <summary>Its first value; 0 without it.</summary>
    public static float GetValue(this ExpansionSystem? system, Expansion id) =>
        system != null && system.TryGet(id, out var info) ? info.EffectValues[0] : 0f;

    /// <summary>For one that adds so many percent; 1 without it.</summary>
    public static float GetFactor(this ExpansionSystem? system, Expansion id) => 1f + (system.GetValue(id) / 100f);
}
