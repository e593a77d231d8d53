/*
 * Adds a search to the area's clock: each action finds the actors within the radius that pass the
 * filter, and hands them on with the searched shape through the overloads of Action to OnAction.
 */
namespace InGame.AOE;

/// <summary>An area that looks at each action who stands in its circle.</summary>
public abstract class AOE_CastTargets<TInfo> : AOE<TInfo> where TInfo : BaseAOECastInfo
{
    protected override float Diameter => 2f * _info.Radius;

    protected override void Action()
    {
        // The plain OnAction hook runs first, before anybody is looked up.
        base.Action();
        var (targets, shape) = GetTargets();
        Action(shape, targets);
    }

    protected virtual (List<IActionActor> Targets, Physics2D.IShape Shape) GetTargets() =>
        (Physics2D.FindInCircle(Position, _info.Radius, _info.CastFilter), new Physics2D.CircleShape(Position.XZO(), _info.Radius));

    protected virtual void Action(Physics2D.IShape shape, List<IActionActor> targets) => OnAction(targets.Count > 0, shape, targets);

    protected virtual void OnAction(bool hasTarget, Physics2D.IShape shape, List<IActionActor> targets) { }
}
