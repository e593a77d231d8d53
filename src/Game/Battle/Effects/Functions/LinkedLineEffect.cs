namespace InGame.Effect;

/// <summary>Stretches an effect that is one unit long along x, and centred, between two points that may move.</summary>
public sealed class LinkedLineEffect : BaseEffectFunction
{
    private Func<Vector3>? _startGetter;
    private Func<Vector3>? _endGetter;

    public static void Stretch(Transform line, Vector3 start, Vector3 end)
    {
        var way = end - start;
        var seen = new Vector2(Vector3.Dot(way, ScreenPlane.Right), Vector3.Dot(way, ScreenPlane.Up));
        line.LocalScale = new Vector3(seen.Length(), 1f, 1f);
        line.Position = (start + end) / 2f;
        line.Rotation = EffectService.GetRotation(start, end);
    }

    public void Set(Func<Vector3> startGetter, Func<Vector3> endGetter)
    {
        (_startGetter, _endGetter) = (startGetter, endGetter);
        OnUpdate(); // or its first frame would show it where it was spawned
    }

    /// <summary>From an actor's muzzle to the middle of its target.</summary>
    public void Set(IActionActor start, Target end) =>
        Set(() => start.View.GetEffectPosition(ViewLocation.Projectile), () => end.MiddlePosition);

    public override void OnStop() => _startGetter = _endGetter = null;

    public override void OnUpdate()
    {
        if (_startGetter != null && _endGetter != null)
            Stretch(Effect.Transform, _startGetter(), _endGetter());
    }
}
