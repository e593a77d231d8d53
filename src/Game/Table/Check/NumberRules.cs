/*
 * Finds cells whose text can't be read as the number or flag that the loaded table expects. The
 * property with the column's name decides the type, and GetReader gives the test for it.
 */
using System.Globalization;
using System.Reflection;

namespace Quarnel;

/// <summary>The game reads 0 for a number that is none, and "no" for an unknown flag, without a word.</summary>
public static class NumberRules
{
    public static IEnumerable<Finding> Check(IReadOnlyDictionary<string, TableFile> files) =>
        TableList.All.SelectMany(table => Check(table.Type, files[table.Name]));

    private static IEnumerable<Finding> Check(Type table, TableFile file)
    {
        foreach (var column in file.Columns)
        {
            // Matches with case; a column without such a public property is skipped.
            var type = table.GetProperty(column, BindingFlags.Public | BindingFlags.Instance)?.PropertyType;
            // A generic type such as List<int> is judged by its first argument, int, and its cell
            // is split at '|' below.
            if (type == null || GetReader(type.IsGenericType ? type.GetGenericArguments()[0] : type) is not { } canRead)
                continue;

            foreach (var row in file.Rows)
            {
                foreach (var text in type.IsGenericType ? row.List(column) : [row[column]])
                {
                    // An empty cell is no fault.
                    if (text.Length > 0 && !canRead(text))
                        yield return row.Fault(column, $"'{text}' can't be read: it counts as 0");
                }
            }
        }
    }

    /// <summary>
    /// Enums come first because GetTypeCode gives the code of their underlying number: their names
    /// would be tested as integers. "1.5" fails for an int and passes for a float.
    /// </summary>
    private static Func<string, bool>? GetReader(Type type) => Type.GetTypeCode(type) switch
    {
        _ when type.IsEnum => null,
        TypeCode.Int32 => text => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out _),
        TypeCode.Single => text => float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out _),
        TypeCode.Boolean => text => text is "0" or "1" || bool.TryParse(text, out _),
        _ => null,
    };
}
