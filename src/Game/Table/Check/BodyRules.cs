namespace Quarnel;

/// <summary>Everybody who fights can be built: his template finds the model that it asks for.</summary>
public static class BodyRules
{
    private static readonly string[] Fighters = [nameof(Table.Troops), nameof(Table.Monsters)];

    public static List<Finding> Check(IReadOnlyDictionary<string, TableFile> files)
    {
        using var loop = new FrameLoop();
        var nursery = new GameObject("Nursery");
        nursery.SetActive(false); // nobody wakes there, and looks for a battle
        return [.. Fighters.SelectMany(table => files[table].Rows).Select(row => FindFault(row, nursery)).OfType<Finding>()];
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
