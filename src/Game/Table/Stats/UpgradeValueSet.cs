namespace Quarnel;

/// <summary>A value of a table that grows with a level.</summary>
/// <param name="Value">at level 0</param>
/// <param name="UpgradeValue">growth per level</param>
public readonly record struct UpgradeValueSet(float Value, float UpgradeValue, CalcType CalcType = CalcType.ADD)
{
    /// <summary>One set for each value, with the growth at the same position.</summary>
    public static IReadOnlyList<UpgradeValueSet> Pair(IReadOnlyList<float> values, IReadOnlyList<float> upgradeValues)
    {
        var sets = new UpgradeValueSet[values.Count];
        for (var i = 0; i < sets.Length; i++)
            sets[i] = new UpgradeValueSet(values[i], upgradeValues[i]);
        return sets;
    }
}
