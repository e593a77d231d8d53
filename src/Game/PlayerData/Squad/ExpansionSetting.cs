namespace UserData;

/// <summary>An expansion that was taken in the rift.</summary>
public sealed class ExpansionSetting
{
    public ExpansionSetting()
    {
    }

    public ExpansionSetting(Expansion id, int level) => (Id, Level) = (id, level);

    public Expansion Id { get; set; }

    /// <summary>From 0.</summary>
    public int Level { get; set; }

    public ExpansionSetting Copy() => new(Id, Level);
}
