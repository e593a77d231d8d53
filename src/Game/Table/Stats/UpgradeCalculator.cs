/*
 * Grows table values by level, singly or as lists, through StatCalculator.CalcStat. The growth is
 * multiplied by the level before it is applied once, so it doesn't compound.
 */
namespace Quarnel;

/// <summary>What a table value is worth at a level.</summary>
public static class UpgradeCalculator
{
    /// <returns>0 for the kinds that make no sense as growth: <c>PER</c> and <c>PER_MINUS</c></returns>
    public static float CalcUpgradeValue(float value, float upgradeValue, int level, CalcType calcType) => calcType switch
    {
        CalcType.ADD or CalcType.PER_ADD or CalcType.MUL => StatCalculator.CalcStat(value, level * upgradeValue, calcType),
        _ => 0f,
    };

    /// <summary>
    /// With value 10, growth 2 and level 3, ADD gives 16 and PER_ADD gives 10.6.
    /// </summary>
    public static float CalcUpgradeValue(UpgradeValueSet set, int level) =>
        CalcUpgradeValue(set.Value, set.UpgradeValue, level, set.CalcType);

    public static List<float> CalcUpgradeValues(
        IReadOnlyList<float> values, IReadOnlyList<float> upgradeValues, int level, IReadOnlyList<CalcType> calcTypes)
    {
        // Checked up front, since the loop counts by values alone and would ignore surplus entries
        // in the other lists.
        if (values.Count != upgradeValues.Count || values.Count != calcTypes.Count)
            throw new ArgumentException("CalcUpgradeValue Error 수치값의 개수가 다릅니다");

        var results = new List<float>(values.Count);
        for (var i = 0; i < values.Count; i++)
            results.Add(CalcUpgradeValue(values[i], upgradeValues[i], level, calcTypes[i]));
        return results;
    }

    /// <summary>
    /// Results keep the order of the sets, and the list is new: CalcSkillEffectValueStats relies on
    /// both when it changes entries by index.
    /// </summary>
    public static List<float> CalcUpgradeValues(IReadOnlyList<UpgradeValueSet> sets, int level)
    {
        var results = new List<float>(sets.Count);
        for (var i = 0; i < sets.Count; i++)
            results.Add(CalcUpgradeValue(sets[i], level));
        return results;
    }
}
