using UserData;

namespace InGame;

public enum ModeState { None = -1, Playing = 0, Finish = 1 }

/// <summary>All that a battle is built from, and all that is kept so that it can be resumed.</summary>
public abstract class ModeSettings : BaseUserData
{
    public ModeState State { get; set; } = ModeState.None;

    /// <summary>The one that is being readied or played, from 1.</summary>
    public int Stage { get; set; } = 1;

    /// <summary>The row of the world or of the rift.</summary>
    public int ModeTableId { get; set; }

    /// <summary>How many module offers the kill points have bought in this run.</summary>
    public int KillPointToSquareModuleCount { get; set; }

    public Dictionary<int, int> ReconnectCountByStage { get; set; } = [];

    public float PlayTime { get; set; }

    /// <summary>The battle is a resumed or a revived one.</summary>
    public bool IsReconnect { get; set; }

    public abstract BaseModePlayerState BaseMyPlayerState { get; }

    protected T Copy<T>() where T : ModeSettings
    {
        var copy = (T)MemberwiseClone();
        copy.ReconnectCountByStage = new(ReconnectCountByStage);
        return copy;
    }
}
