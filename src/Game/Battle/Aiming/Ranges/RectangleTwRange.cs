/*
 * Shows and searches a rectangle of a size set from outside, put back on the base centre at each
 * SetView.
 */
namespace InGame;

/// <summary>Lies in the middle of the field.</summary>
[Template]
public class RectangleTwRange : BaseTwRange
{
    private GroundBox _box = null!;
    private Vector2 _size;

    public virtual Vector2 GetSize() => _size;

    /// <summary>
    /// Redraws at once, so Build must have made the box before.
    /// </summary>
    public void SetSize(Vector2 size)
    {
        _size = size;
        SetView();
    }

    public override void SetView()
    {
        _box.SetSize(GetSize());
        Transform.Position = GetBaseCenterPos();
    }

    public override float GetWidth() => GetSize().X;

    public override IReadOnlyList<IActionActor> Cast() => Find(new Physics2D.BoxShape(Place, GetSize(), 0f));

    protected override void Build() => _box = GroundBox.AddTo(Object, AimLook.Strike);
}
