namespace View.Lobby;

// The world map behind the bars.
public partial class LobbyView
{
    private WorldView? _worldView;

    /// <summary>Builds the map of the world that the player is in.</summary>
    public Task RefreshWorldView()
    {
        if (_worldView.IsAlive())
        {
            _worldView.Object.SetActive(false); // at once: its ground would hide the next one for a frame
            _worldView.Object.Destroy();
        }
        _worldView = Kit.Child(Records.DefenseWorld.LobbyWorldViewName).Cover().AddTo(_worldViewRoot.Object).Object.Get<WorldView>()!;
        return _worldView.Show(Records.DefenseWorld.GetHotSpotUserData());
    }

    private void RefreshRegions() => _worldView?.Refresh(Records.DefenseWorld.GetHotSpotUserData());
}
