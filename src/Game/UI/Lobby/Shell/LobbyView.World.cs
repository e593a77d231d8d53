namespace View.Lobby;

// The world map behind the bars.
public partial class LobbyView
{
    /// <summary>Builds the map of the world that the player is in.</summary>
    public Task RefreshWorldView()
    {
        _imgBg.SetSprite(Records.DefenseWorld.DefenseWorldTable!.WorldBGImageName);
        return Task.CompletedTask;
    }

    private void RefreshRegions()
    {
    }
}
