using System.Text.Json.Serialization;

namespace InGame;

/// <summary>One player of a defense battle.</summary>
public class DefenseModePlayerState : BaseModePlayerState
{
    public DefenseModePlayerState()
    {
    }

    public DefenseModePlayerState(PlayerSettings playerSettings, int playerId, int team) : base(playerSettings, playerId, team) =>
        Rcr = new RcrSettings(playerSettings.Rcr.Copy());

    public RcrSettings Rcr { get; set; } = new();

    /// <summary>The live rover with its tactical weapon; none before it is spawned.</summary>
    [JsonIgnore]
    public TwRcr? TwRcr { get; set; }

    public DefenseModePlayerState Copy() => Copy<DefenseModePlayerState>();

    protected override void DetachFromSource()
    {
        base.DetachFromSource();
        Rcr = Rcr.Copy();
    }
}
