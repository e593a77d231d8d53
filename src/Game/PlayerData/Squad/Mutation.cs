namespace UserData;

/// <summary>A mutation as far as the lab has researched it.</summary>
public sealed class Mutation
{
    public MutationType Type { get; set; }

    public int Level { get; set; }

    /// <summary>The branches whose evolution is over.</summary>
    public List<MutationSubType> SubTypes { get; set; } = [];

    public Mutation Copy() => new() { Type = Type, Level = Level, SubTypes = [.. SubTypes] };
}
