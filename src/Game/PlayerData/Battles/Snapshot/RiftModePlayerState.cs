/*
 * Adds the run's expansions to the common player state. Copy clones the object, and the base then
 * calls DetachFromSource on the clone to part its lists from the source.
 */
using System.Text.Json.Serialization;
using UserData;

namespace InGame;

/// <summary>One player of a battle in the rift.</summary>
public class RiftModePlayerState : BaseModePlayerState
{
    public RiftModePlayerState()
    {
    }

    public RiftModePlayerState(PlayerSettings playerSettings, int playerId, int team) : base(playerSettings, playerId, team)
    {
    }

    /// <summary>Equipped in this run.</summary>
    public List<ExpansionSetting> Expansions { get; set; } = [];

    [JsonIgnore]
    public ExpansionSystem? ExpansionSystem { get; set; }

    public RiftModePlayerState Copy() => Copy<RiftModePlayerState>();

    protected override void DetachFromSource()
    {
        base.DetachFromSource();
        // Without this, the clone would still share the source's expansion list.
        Expansions = Expansions.ConvertAll(static expansion => expansion.Copy());
    }
}
