using View.Lobby;
using static Quarnel.Kit;

namespace Scene;

/// <summary>The scene between battles.</summary>
[Template]
public sealed class LobbyScene : Scene<LobbyScene.Data>
{
    private LobbyView _lobbyView = null!;

    public sealed record Data(bool IsPassedIntro = false) : ISceneData;

    public LobbyView LobbyView => _lobbyView;

    /// <summary>From anywhere, also from the lobby itself: everything is built anew from the records.</summary>
    public static Task Open() => GameSystem.Instance.Scene.ChangeScene<LobbyScene, Data>(new Data());

    protected override void Build()
    {
        BuildRoots();
        Child<LobbyView>().As(out _lobbyView).Cover().AddTo(UIRoot_1);
    }

    protected override Task OnLoadScene(Data? sceneData) => _lobbyView.Prepare();

    protected override Task OnEnterScene() => _lobbyView.Open();

    protected override Task OnExitScene() => _lobbyView.Close();
}
