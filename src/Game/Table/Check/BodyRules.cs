namespace Quarnel;

/// <summary>Everybody and everything on the field can be built: the template finds the model that it asks for.</summary>
public static class BodyRules
{
    private static readonly string[] Actors = [nameof(Table.Troops), nameof(Table.Monsters), nameof(Table.Objects)];

    public static List<Finding> Check(IReadOnlyDictionary<string, TableFile> files)
    {
        using var loop = new FrameLoop();
        var nursery = new GameObject("Nursery");
        nursery.SetActive(false); // nobody wakes there, and looks for a battle
        return [.. Actors.SelectMany(table => files[table].Rows).Select(row => FindFault(row, nursery)).OfType<Finding>()];
    }

    private static Finding? FindFault(TableFileRow row, GameObject nursery)
    {
        try
        {
            Templates.Make(row["UnitPrefab"], parent: nursery)?.DestroyNow();
            return null;
        }
        catch (Exception failure)
        {
            return row.Fault("UnitPrefab", failure.Message);
        }
    }
}
