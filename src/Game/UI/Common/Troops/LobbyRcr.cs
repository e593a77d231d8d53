using InGame.RCR;

namespace View;

/// <summary>The rover, for screens that mount parts on it.</summary>
[Template("lobby_Rcr")]
public sealed class LobbyRcr : LobbyActor
{
    public RCRView RcrView { get; private set; } = null!;

    protected override void Build()
    {
        RcrView = Object.Add<RCRView>().Assemble();
        RcrView.Animator.IsRealTime = true;
        RcrView.Model!.HasShadow = false; // it keeps its battle stance, for which its parts are placed
        Size = SizeOf(RcrView.Model.Clips!);
    }
}
