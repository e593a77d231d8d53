namespace Quarnel.Generated;

public static class TableConfig
{
    /// <summary>From here on a table that is read too early loads itself.</summary>
    public static void Initialize() => TableClass.GetCSV = Bootstrap.Table.GetCsv;
}
