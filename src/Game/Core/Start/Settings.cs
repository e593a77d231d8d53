namespace Bootstrap;

/// <summary>What the operators say about the versions of the game.</summary>
public class Settings
{
    public List<VersionState> AOSManagedVersions { get; set; } = [];

    public List<VersionState> IOSManagedVersions { get; set; } = [];

    public Inspection IOSInspection { get; set; } = new();
}

public class VersionState
{
    public VersionStateType StateType { get; set; }

    public string Version { get; set; } = "";
}

public enum VersionStateType
{
    None = 0,

    /// <summary>Players of older versions are invited to update to it.</summary>
    SoftUpdate = 1,

    /// <summary>Must be updated before play.</summary>
    ForceUpdate = 2,
}

public class Inspection
{
    public string Version { get; set; } = "";

    public bool IsOn { get; set; }

    public List<int> ItemList { get; set; } = [];
}
