using System.Globalization;

namespace CommonHelper;

/// <summary>Reads a cell by the names of table, column and row, for tools.</summary>
public static class TableParser
{
    /// <returns>null when there is no such table or column</returns>
    public static object? GetValue(string tableName, string columnName, string id)
    {
        var table = TableList.All.FirstOrDefault(table => table.Name == tableName);
        if (table == null)
            return null;

        var key = table.Type.GetProperty("ID") ?? throw new MissingMemberException(tableName, "ID");
        var row = table.Rows().First(row => Convert.ToString(key.GetValue(row), CultureInfo.InvariantCulture) == id);
        return table.Type.GetProperty(columnName)?.GetValue(row);
    }

    public static TValue? GetValue<TValue>(string tableName, string columnName, string id) =>
        (TValue?)GetValue(tableName, columnName, id);
}
