/*
 * Aims a skill at a circle on the ground. The drawn circle and the search in Cast both take half
 * of GetExtent as radius, so an override changes both together.
 */
namespace InGame;

[Template]
public class CircleActionSkillRange : BaseActionSkillRange
{
    private GroundCircle _circle = null!;

    /// <summary>Its diameter.</summary>
    public virtual float GetExtent() => Skill.Extent[0];

    /// <summary>
    /// An extent of 3 gives a radius of 1.5.
    /// </summary>
    public override void SetView() => _circle.SetRadius(GetExtent() / 2f);

    public override float GetWidth() => GetExtent();

    public override IReadOnlyList<IActionActor> Cast() => Find(new Physics2D.CircleShape(Place, GetExtent() / 2f));

    protected override void Build()
    {
        _circle = GroundCircle.AddTo(Object, AimLook.Strike);
        AimLook.Strike.AddEdge(Object, Figure.Plus).Size = new Vector2(0.3f);
    }
}
