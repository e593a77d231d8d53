/*
 * Shows and searches a circle whose diameter is set from outside through ExtentRange; a new value
 * is drawn only at the next SetView.
 */
namespace InGame;

[Template]
public class CircleTwRange : BaseTwRange
{
    private GroundCircle _circle = null!;

    /// <summary>Its diameter.</summary>
    public float ExtentRange { get; set; }

    public virtual float GetExtent() => ExtentRange;

    public override void SetView() => _circle.SetRadius(GetExtent() / 2f);

    public override float GetWidth() => GetExtent();

    /// <summary>
    /// Switched off or with extent 0 it finds nobody, and no shape is built.
    /// </summary>
    public override IReadOnlyList<IActionActor> Cast() =>
        IsOn && GetExtent() > 0f ? Find(new Physics2D.CircleShape(Place, GetExtent() / 2f)) : [];

    protected override void Build() => _circle = GroundCircle.AddTo(Object, AimLook.Strike);
}
