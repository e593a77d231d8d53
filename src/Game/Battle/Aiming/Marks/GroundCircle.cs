/*
 * Draws a circle from two ring sprites, one for the filling and one for the edge, and closes a
 * slice with two straight bars. AddTo builds the parts and cuts them once; SetRadius then sizes
 * rings and bars together and may be called repeatedly.
 */
namespace InGame;

/// <summary>A circle marked on the ground, or a slice of one that opens along x.</summary>
public sealed class GroundCircle : Component
{
    private readonly List<SpriteView> _sides = [];
    private AimLook _look;
    private SpriteView _filling = null!;
    private SpriteView _edge = null!;

    /// <param name="opening">of a slice, in degrees</param>
    public static GroundCircle AddTo(GameObject parent, AimLook look, float opening = 360f)
    {
        var circle = new GameObject("Circle", parent) { Layer = parent.Layer }.Add(new GroundCircle { _look = look });
        circle._filling = look.AddFilling(circle.Object, Figure.Ring);
        circle._edge = look.AddEdge(circle.Object, Figure.Ring);
        if (opening < 360f)
            circle.CutTo(opening);
        return circle;
    }

    /// <param name="hole">radius of the middle that isn't filled</param>
    public void SetRadius(float radius, float hole = 0f)
    {
        _filling.Size = _edge.Size = new Vector2(2f * radius);
        // Line is a share of the diameter: radius 2 with hole 1 gives 0.25, and without a hole it
        // is 0.5, which reaches the middle. A zero radius would divide by zero.
        if (radius > 0f)
            (_filling.Line, _edge.Line) = ((radius - hole) / (2f * radius), _look.EdgeWidth / (2f * radius));
        foreach (var side in _sides)
        {
            side.Size = new Vector2(radius, _look.EdgeWidth);
            // Half a radius out along the bar's own turned x axis, so that it runs from the centre
            // to the rim.
            side.Transform.LocalPosition = Vector3.Transform(Vector3.UnitX * radius / 2f, side.Transform.LocalRotation);
        }
    }

    private void CutTo(float opening)
    {
        const float AlongX = 90f;
        // Arc angles have x at 90, so an opening of 90 runs from 45 to 135; the bars below turn
        // from x itself, by -45 and 45.
        _filling.ArcFrom = _edge.ArcFrom = AlongX - (opening / 2f);
        _filling.ArcTo = _edge.ArcTo = AlongX + (opening / 2f);
        foreach (var degrees in new[] { -opening / 2f, opening / 2f })
        {
            var side = new GameObject("Side", Object);
            side.Transform.LocalEuler = new Vector3(0f, degrees, 0f);
            _sides.Add(_look.AddEdge(side, Figure.Bar));
        }
    }
}
