namespace Quarnel.Engine.World;

/// <summary>Everything that can be seen right now, in plain lists: what a renderer goes through each frame.</summary>
public sealed class VisibleWorld
{
    private float _seconds;
    private float _realSeconds;

    /// <summary>That of the running engine.</summary>
    public static VisibleWorld Current => FrameLoop.Current.World;

    /// <summary>In the order in which they draw.</summary>
    public List<Camera> Cameras { get; } = [];

    public List<GroundView> Grounds { get; } = [];

    /// <inheritdoc cref="GroundView.Expect"/>
    public HashSet<string> ComingGrounds { get; } = [];

    public List<ModelView> Models { get; } = [];

    public List<SpriteView> Sprites { get; } = [];

    public List<WarningView> Warnings { get; } = [];

    public List<TrailView> Trails { get; } = [];

    public List<ParticleView> Particles { get; } = [];

    /// <summary>Draws the random looks of effects, so that they never disturb the chances of a battle.</summary>
    internal EffectDice Dice { get; } = new();

    /// <summary>How many things hide the whole screen. Behind them nothing is drawn.</summary>
    public int Curtains { get; set; }

    internal void Add(Camera camera)
    {
        var at = Cameras.FindIndex(other => other.Order > camera.Order);
        Cameras.Insert(at < 0 ? Cameras.Count : at, camera);
    }

    internal void Remove(Camera camera) => Cameras.Remove(camera);

    /// <summary>Moves what only looks: particles and trails. Once for each picture, or the flash of a shot would be over before it.</summary>
    internal void Advance(bool isSeen)
    {
        _seconds += Time.Delta;
        _realSeconds += Time.RealDelta;
        if (!isSeen)
            return;
        for (var i = 0; i < Particles.Count; i++)
            Particles[i].Advance(Particles[i].IsRealTime ? _realSeconds : _seconds);
        for (var i = 0; i < Trails.Count; i++)
            Trails[i].Advance(_seconds);
        (_seconds, _realSeconds) = (0f, 0f);
    }
}
