namespace InGame;

/// <summary>So many of one kind of actor, and where they appear.</summary>
public class ModeDefenseActorData
{
    /// <summary>The row of <c>Table.Actors</c>.</summary>
    public int Id { get; set; }

    public ActorType Type { get; set; } = ActorType.Unit;

    public ActorSpawnType SpawnType { get; set; }

    /// <summary>One for each, unless they come from the spawn area.</summary>
    public List<Vector3>? FieldSpawnPoints { get; set; }

    /// <summary>Lower ones come first; equal ones are mixed.</summary>
    public int SpawnOrder { get; set; }

    public int Count { get; set; } = 1;

    public int Power => Table.Actors.ItemMap.GetValueOrDefault(Id)?.KillPoint ?? 0;

    public int TotalPower => Count * Power;

    public ModeDefenseActorData Clone()
    {
        var clone = (ModeDefenseActorData)MemberwiseClone();
        clone.FieldSpawnPoints = FieldSpawnPoints?.ToList();
        return clone;
    }
}
