namespace Quarnel.Gallery;

/// <summary>Plays a template at its place again and again.</summary>
internal sealed class Repeated(string address, float seconds) : Component
{
    private GameObject? _shown;
    private float _left;

    public float FirstAfter { init => _left = value; }

    /// <summary>Where the effect looks, in degrees.</summary>
    public float Angle { get; init; }

    /// <summary>Begins so many seconds into the effect and stops there: a picture of its best moment.</summary>
    public float? HeldAt { get; init; }

    protected override void OnUpdate()
    {
        _left -= Time.Delta;
        if (_left > 0f)
            return;
        _left += seconds;
        // Switched on again, particles begin anew; what has ended itself is made again.
        _shown?.SetActive(false);
        if (_shown.IsAlive())
            _shown.SetActive(true);
        else
            _shown = Templates.Make(address, Transform.Position, Rotations.AboutZ(Angle), Object);
        _shown?.Get<InGame.Effect.BerserkerIdle>()?.SetStep(2);
        if (HeldAt is not { } moment || _shown == null)
            return;
        var views = new List<Engine.World.ParticleView>();
        _shown.CollectInChildren(views);
        foreach (var view in views)
        {
            view.Simulate(moment);
            view.Pause();
        }
        _left = float.PositiveInfinity;
    }
}
