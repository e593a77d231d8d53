/*
 * Keeps one child circle for each landing place and joins their results. Build makes the circles,
 * Initialize passes the controller on to them, and SetView moves and redraws them. The orbit
 * switches go through Show, which sets the last circle and all extents before it redraws.
 */
namespace InGame;

/// <summary>Marks where each cover lands. Only those from orbit strike anybody, and there is one more of them.</summary>
[Template]
public class CoverDropTwRange : BaseTwRange
{
    private static readonly Vector2 CoverSize = new(0.7f, 1.2f);

    private readonly List<IActionActor> _hits = [];
    private CircleTwRange[] _circleTwRanges = [];

    public override void Initialize(BaseTwController twController)
    {
        base.Initialize(twController);
        foreach (var circle in _circleTwRanges)
            circle.Initialize(twController);
    }

    public override void SetView()
    {
        for (var i = 0; i < _circleTwRanges.Length; i++)
        {
            // Circles and Places share their index, so Build must keep that order. The place is
            // worked out in world space, so a moved range needs SetView again.
            _circleTwRanges[i].Transform.Position = DropCoverMainModule.GetSafePos(Transform.Position + DropCoverMainModule.Places[i]);
            _circleTwRanges[i].SetView();
        }
    }

    public void OnGirlsFromOrbit(RcrWeaponModule module) => Show(hasLast: true, module.EffectValues[1]);

    public void OffGirlsFromOrbit() => Show(hasLast: false, 0f);

    /// <summary>Who stands in two circles is listed twice.</summary>
    public override IReadOnlyList<IActionActor> Cast()
    {
        // One list serves all calls: the next Cast empties what this one returned.
        _hits.Clear();
        foreach (var circle in _circleTwRanges)
            _hits.AddRange(circle.Cast());
        return _hits;
    }

    protected override void Build() => _circleTwRanges = [.. DropCoverMainModule.Places.Select(AddCircle)];

    private CircleTwRange AddCircle(Vector3 place)
    {
        var circle = Templates.Make(nameof(CircleTwRange), parent: Object)!;
        circle.Transform.LocalPosition = place;
        GroundBox.AddTo(circle, AimLook.Strike with { Fill = 0.4f }).SetSize(CoverSize);
        return circle.Get<CircleTwRange>()!;
    }

    private void Show(bool hasLast, float extent)
    {
        _circleTwRanges[^1].Object.SetActive(hasLast);
        // Extent 0 makes each circle's Cast come back empty, while the cover boxes keep their
        // size.
        foreach (var circle in _circleTwRanges)
            circle.ExtentRange = extent;
        SetView();
    }
}
