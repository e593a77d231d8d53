namespace View.Lobby;

public enum SiteState
{
    /// <summary>No slot of the map shows it.</summary>
    Quiet,
    Resting,

    /// <summary>The main region, before the player may enter it.</summary>
    Sealed,
    Contested,
}

/// <summary>A region's place on the world map: a ring while a slot shows it, enemies while they hold it, our pod once it was won.</summary>
/// <param name="keeper">The model of who holds the main region; none for the others.</param>
public sealed class RegionSite(string? keeper) : Component
{
    private const float FigureSize = 0.44f;

    private SpriteView _ring = null!;
    private GameObject _pulse = null!;
    private GameObject _enemies = null!;
    private GameObject _pod = null!;

    private float Radius => keeper == null ? 0.95f : 1.2f;

    private uint Signal => keeper == null ? 0xFFB52Eu : 0x96FF1Eu;

    public void Show(SiteState state, bool isWon)
    {
        _ring.Enabled = state != SiteState.Quiet;
        _ring.Color = state == SiteState.Contested ? Color.FromHex(Signal) : Ink.Bone.WithAlpha(0.45f);
        _pulse.SetActive(state == SiteState.Contested);
        _enemies.SetActive(state is SiteState.Contested or SiteState.Sealed);
        _pod.SetActive(isWon);
    }

    protected override void OnCreate()
    {
        _ring = Object.Add(new SpriteView(Figure.Ring) { Size = new Vector2(Radius * 2f), Line = 0.035f, IsFlat = true });
        _pulse = new GameObject("Pulse", Object);
        _pulse.Add(new ParticleView(EffectKit.Wave(Signal, Radius * 2.9f, 2f, 0.02f) with
        {
            Every = 2f,
            Growth = new Curve((0f, 0.69f), (1f, 1f)),
            Opacity = 0.6f,
            FadeOut = 1f,
        }));
        _pod = WorldScenery.AddFigure(Object, "droppod", new Vector3(-Radius - 0.12f, 0f, -0.25f), 0.42f, isEnemy: false);
        _enemies = new GameObject("Enemies", Object);
        WorldScenery.AddFigure(_enemies, keeper ?? "drifterbrute", new Vector3(Radius + 0.25f, 0f, 0.05f), FigureSize, isEnemy: true);
        WorldScenery.AddFigure(_enemies, "drifter", new Vector3(Radius - 0.2f, 0f, -0.6f), FigureSize, isEnemy: true);
    }
}
