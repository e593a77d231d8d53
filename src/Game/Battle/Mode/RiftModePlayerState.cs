namespace InGame;

/// <summary>One player of a battle in the rift.</summary>
public class RiftModePlayerState : BaseModePlayerState
{
    public ExpansionSystem? ExpansionSystem { get; set; }
}
