namespace Quarnel.Generated;

public static partial class Table
{
    /// <summary>Puts numbers in the place of "{Damage}" and "{EffectValue,1}".</summary>
    /// <param name="text">a line with tags</param>
    /// <param name="getValue">the number for a tag's name and index; the index is 0 where the tag has none</param>
    private static string FillStatTags(string text, Func<string, int, float> getValue)
    {
        var tags = new List<(string Tag, string Value)>();
        TagParser("", text, tags);
        foreach (var (tag, value) in tags)
        {
            var pieces = value.Split(',');
            var index = pieces.Length > 1 ? int.Parse(pieces[1]) : 0;
            text = text.Replace(tag, Utility.ToStatNum(getValue(pieces[0], index), 1));
        }
        return text;
    }
}
