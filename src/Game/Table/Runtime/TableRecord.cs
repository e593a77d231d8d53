using System.Runtime.CompilerServices;

using Brindlewick;

namespace Quarnel;

/// <summary>
/// One record of a table file. Each method reads the column named like the property whose initialiser calls it; an
/// empty cell is read as the default text.
/// </summary>
public sealed class TableRecord(string table, IReadOnlyDictionary<string, int> columnIndexMap, CsvRow? cells, bool hasGaps = false)
{
    /// <summary>Every cell is empty: for rows that are put together from other tables.</summary>
    public static readonly TableRecord Empty = new("", new Dictionary<string, int>(), null);

    public string String(string defaultValue = "", [CallerMemberName] string column = "") =>
        CellParser.ParseString(GetValue(column), defaultValue);

    public int Int(string defaultValue = "", [CallerMemberName] string column = "") =>
        CellParser.ParseInt(GetValue(column), defaultValue);

    public float Float(string defaultValue = "", [CallerMemberName] string column = "") =>
        CellParser.ParseFloat(GetValue(column), defaultValue);

    public bool Bool(string defaultValue = "", [CallerMemberName] string column = "") =>
        CellParser.ParseBool(GetValue(column), defaultValue);

    public TEnum Enum<TEnum>([CallerMemberName] string column = "") where TEnum : struct, Enum =>
        IsGap(column) ? default : CellParser.ParseEnum<TEnum>(GetValue(column), "");

    public IReadOnlyList<string> Strings(string defaultValue = "", [CallerMemberName] string column = "") =>
        CellParser.ParseArray(GetValue(column), CellParser.ParseString, defaultValue);

    public IReadOnlyList<int> Ints(string defaultValue = "", [CallerMemberName] string column = "") =>
        CellParser.ParseArray(GetValue(column), CellParser.ParseInt, defaultValue);

    public IReadOnlyList<float> Floats(string defaultValue = "", [CallerMemberName] string column = "") =>
        CellParser.ParseArray(GetValue(column), CellParser.ParseFloat, defaultValue);

    public IReadOnlyList<TEnum> Enums<TEnum>([CallerMemberName] string column = "") where TEnum : struct, Enum =>
        CellParser.ParseArray(GetValue(column), CellParser.ParseEnum<TEnum>, "");

    /// <summary>A text in six languages. "*" stands for the language: "*Name" reads KoreanName, EnglishName and so on.</summary>
    public Languages<string> Languages(string column) => InAllLanguages(column, GetValue);

    /// <summary>The same for columns that hold several texts each.</summary>
    public Languages<IReadOnlyList<string>> LanguageLists(string column) => InAllLanguages(column, name => Strings(column: name));

    /// <summary>The same record for a row class of another table: columns that this one lacks count as empty.</summary>
    public TableRecord AllowGaps() => new(table, columnIndexMap, cells, hasGaps: true);

    /// <summary>The text in the column, which may be empty.</summary>
    public string GetValue(string columnName)
    {
        if (IsGap(columnName))
            return "";

        return columnIndexMap.TryGetValue(columnName, out var index)
            ? cells![index]
            : throw new KeyNotFoundException($"[Table.{table}] 테이블에서 [{columnName}] 컬럼을 찾을 수 없습니다.");
    }

    private bool IsGap(string column) => cells == null || (hasGaps && !columnIndexMap.ContainsKey(column));

    private static Languages<T> InAllLanguages<T>(string column, Func<string, T> read)
    {
        T Read(LocalizationType language) => read(column.Replace("*", language.ToString()));

        return new Languages<T>(
            Read(LocalizationType.Korean),
            Read(LocalizationType.English),
            Read(LocalizationType.ChineseTraditional),
            Read(LocalizationType.Thai),
            Read(LocalizationType.Spanish),
            Read(LocalizationType.Japanese));
    }
}
