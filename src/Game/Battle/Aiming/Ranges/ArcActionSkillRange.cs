/*
 * Marks a quarter circle from its own place and finds the actors in it. SetView and Cast share
 * Direction, GetExtent and Opening, so that the picture matches the search.
 */
namespace InGame;

[Template]
public class ArcActionSkillRange : BaseActionSkillRange
{
    private const float Opening = 90f;

    private GroundCircle _slice = null!;

    /// <summary>
    /// A skill that rotates opens away from its troop; others open straight left or right.
    /// </summary>
    private Vector2 Direction => Skill.Data.UseRotate ? Place - Actor.Position.XZO() : new Vector2(Side, 0f);

    /// <summary>Its radius.</summary>
    public virtual float GetExtent() => Skill.Extent[0];

    public override void SetView()
    {
        _slice.SetRadius(GetExtent());
        _slice.Transform.Euler = new Vector3(0f, DragHelper.GetGroundLine(Vector3.Zero, Direction.XOY()).Angle, 0f);
    }

    public override IReadOnlyList<IActionActor> Cast() => Find(new Physics2D.ArcShape(Place, Direction, GetExtent(), Opening));

    protected override void Build() => _slice = GroundCircle.AddTo(Object, AimLook.Strike, Opening);
}
