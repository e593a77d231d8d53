namespace InGame;

/// <summary>A squad module on offer.</summary>
/// <param name="level">that it has once it is taken</param>
public class SquadModuleCandidate(SquadModuleType id, int level)
{
    public SquadModuleType Id { get; set; } = id;

    public int Level { get; set; } = level;

    /// <summary>The region's guide recommends it.</summary>
    public bool IsGuide { get; set; }

    /// <summary>The row of that guide.</summary>
    public int GuidTableId { get; set; }

    /// <summary>The whole offer belongs to a tutorial.</summary>
    public bool IsTutorial { get; set; }

    public Table.SquadModules TableData => Table.SquadModules.ItemMap[Id];
}
