using System.Globalization;

namespace TableHelper;

/// <summary>One argument of a method call in a cell. Only the field that fits the text is set.</summary>
public readonly record struct TableMethodParam(int IntValue = 0, float FloatValue = 0f, bool BoolValue = false, string? StringValue = null);

/// <summary>Reads calls such as "Near(3|1.5|true|Boss)".</summary>
public static class MethodParser
{
    /// <returns>false for a name without brackets; then both results are empty</returns>
    public static bool TryGetParamsFromMethodName(string methodName, out string removeParamName,
        out List<TableMethodParam>? tableMethodParams)
    {
        removeParamName = "";
        tableMethodParams = null;

        var bracket = methodName.IndexOf('(');
        if (bracket < 0)
            return false;

        tableMethodParams = [.. methodName[(bracket + 1)..^1].Split('|').Select(StringToTableMethodParam)];
        removeParamName = methodName[..bracket];
        return true;
    }

    public static TableMethodParam StringToTableMethodParam(string str)
    {
        if (int.TryParse(str, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole))
            return new TableMethodParam(IntValue: whole);
        if (float.TryParse(str, NumberStyles.Float, CultureInfo.InvariantCulture, out var number))
            return new TableMethodParam(FloatValue: number);
        if (bool.TryParse(str, out var flag))
            return new TableMethodParam(BoolValue: flag);
        return new TableMethodParam(StringValue: str);
    }
}
