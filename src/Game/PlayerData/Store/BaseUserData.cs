namespace UserData;

/// <summary>A piece of the player's progress. The name of its class is its key on this machine and in the cloud.</summary>
public class BaseUserData
{
    /// <summary>Of the game that last saved it; absent when it was never saved.</summary>
    public string? Version { get; set; }

    public double LastUpdateTime { get; set; }

    /// <summary>When it was last handed over for an upload, whether or not that arrived.</summary>
    public double LastNetSaveTime { get; set; }

    /// <summary>Puts right what no play leads to: places in tables, levels, and times that lie further ahead than they can.</summary>
    public virtual void KeepWithin(Limits limits)
    {
    }
}
