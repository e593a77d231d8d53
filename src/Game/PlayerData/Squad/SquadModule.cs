namespace UserData;

/// <summary>A module that the squad has taken in a battle.</summary>
public sealed class SquadModule
{
    public SquadModule()
    {
    }

    public SquadModule(SquadModuleType type, int level) => (Type, Level) = (type, level);

    public SquadModuleType Type { get; set; }

    /// <summary>From 0.</summary>
    public int Level { get; set; }

    public SquadModule Copy() => new(Type, Level);
}
