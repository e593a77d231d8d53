using System.Globalization;

namespace Quarnel;

/// <summary>What tables, inventory and screens all need to know about items.</summary>
public static partial class ItemHelper
{
    public const int DefaultMaxCount = 99999999;

    /// <summary>Mats that make one of the next level.</summary>
    public const int MatMergeCount = 5;

    /// <summary>Chips that are merged at once, at most.</summary>
    public const int ChipMergeMaxCount = 30;

    /// <summary>Chips that make one of the next grade.</summary>
    public const int ChipMergeNeedMinCount = 5;

    /// <summary>Reads "101" and "101(3)": so many of an item. Entries of none are left out.</summary>
    public static List<ItemData> GetItemDataList(IEnumerable<string> entries)
    {
        var items = new List<ItemData>();
        foreach (var entry in entries)
        {
            if (!entry.Contains('('))
                items.Add(new ItemData(ParseNumber(entry)));
            else if (TrySplit(entry, out var idText, out var countText)
                && int.TryParse(idText, CultureInfo.InvariantCulture, out var id)
                && int.TryParse(countText, CultureInfo.InvariantCulture, out var count)
                && count >= 1)
            {
                items.Add(new ItemData(id, count));
            }
        }
        return items;
    }

    /// <summary>Reads "101" (weight 100) and "101(30)".</summary>
    public static List<(int Id, float Ratio)> GetRewardIdAndRatioList(IEnumerable<string> entries)
    {
        var rewards = new List<(int, float)>();
        foreach (var entry in entries)
        {
            if (!entry.Contains('('))
            {
                if (int.TryParse(entry, CultureInfo.InvariantCulture, out var bareId))
                    rewards.Add((bareId, 100f));
            }
            else if (TrySplit(entry, out var idText, out var ratioText)
                && int.TryParse(idText, CultureInfo.InvariantCulture, out var id)
                && float.TryParse(ratioText, NumberStyles.Float, CultureInfo.InvariantCulture, out var ratio))
            {
                rewards.Add((id, ratio));
            }
        }
        return rewards;
    }

    /// <summary>Reads "5" and "1-3", which never gives the 3.</summary>
    public static List<(int Min, int Max)> GetRewardGainCountList(IEnumerable<string> entries) =>
        [.. entries.Select(GetRewardGainCount)];

    public static (int Min, int Max) GetRewardGainCount(string entry)
    {
        var ends = entry.Split('-');
        return ends.Length == 2 ? (ParseNumber(ends[0]), ParseNumber(ends[1])) : (ParseNumber(entry), ParseNumber(entry));
    }

    /// <summary>The full grade of three becomes the full one of six.</summary>
    public static GradeType2 GetGradeType(GradeType grade) =>
        grade is GradeType.Common or GradeType.Advanced or GradeType.Superior ? (GradeType2)(((int)grade * 2) + 1) : GradeType2.None;

    /// <summary>Half and full grade become one.</summary>
    public static GradeType GetGradeType(GradeType2 grade) =>
        grade is >= GradeType2.SemiCommon and <= GradeType2.Superior ? (GradeType)((int)grade / 2) : GradeType.None;

    public static GradeType GetGradeType(UpgradeChipGrade grade) => GetGradeType((GradeType2)grade);

    public static GradeType GetCyberWareGradeTypeToGradeType(GradeType2 grade) => GetGradeType(grade);

    public static ItemTag GetActorIdToItemTag(int actorId) =>
        Table.Actors.ItemMap.TryGetValue(actorId, out var actor) ? GetActorIdToItemTag(actor) : ItemTag.None;

    /// <summary>The tag of what belongs to the actor; None without one.</summary>
    public static ItemTag GetActorIdToItemTag(Table.Actors actor) =>
        Enum.TryParse<ItemTag>(actor.NameKey, ignoreCase: true, out var tag) ? tag : ItemTag.None;

    private static int ParseNumber(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private static bool TrySplit(string entry, out string before, out string inside)
    {
        var open = entry.IndexOf('(');
        var close = entry.IndexOf(')');
        if (close < open)
        {
            Log.Error($"Invalid Value: {entry}");
            before = inside = "";
            return false;
        }
        before = entry[..open];
        inside = entry[(open + 1)..close];
        return true;
    }
}
