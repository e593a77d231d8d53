/*
 * Shows a way as a faint bar, a circle at its far end and a stream of chevrons. Span lays the
 * object between two world points and hands the length to SetWidth, which fits the bar and mark
 * and adds arrows; OnLateUpdate then moves and fades those arrows by the stored length.
 */
namespace InGame;

/// <summary>The way that a troop would go: arrow heads that run along a line, and a mark where it ends.</summary>
public class SkillMoveUI : Component
{
    private const float ArrowGap = 0.55f;
    private const float ArrowSpeed = 1.1f;
    private const float MarkRadius = 0.42f;

    private readonly List<SpriteView> _arrows = [];
    private SpriteView _line = null!;
    private GroundCircle _mark = null!;
    private float _length;

    public static SkillMoveUI AddTo(GameObject? parent)
    {
        var way = new GameObject(nameof(SkillMoveUI), parent).Add<SkillMoveUI>();
        way._line = (AimLook.Strike with { Fill = 0.28f }).AddFilling(way.Object, Figure.Bar);
        way._mark = GroundCircle.AddTo(way.Object, AimLook.Strike with { Fill = 0.35f });
        way._mark.SetRadius(MarkRadius);
        return way;
    }

    public void Span(Vector3 from, Vector3 to)
    {
        var (angle, length, middle) = DragHelper.GetGroundLine(from, to);
        Transform.Position = middle;
        Transform.Euler = new Vector3(0f, angle, 0f);
        SetWidth(length);
    }

    /// <summary>Its length along x, about its object's place.</summary>
    public void SetWidth(float width)
    {
        _length = width;
        // Leaves a mark's radius free at both ends: a width of 2 gives 1.16. A way shorter than
        // the mark has no bar.
        _line.Size = new Vector2(MathF.Max(width - (2f * MarkRadius), 0f), 0.3f);
        _mark.Transform.LocalPosition = new Vector3(width / 2f, 0f, 0f);
        // Arrows are added but not removed; a width of 1.2 needs three. They may be made after the
        // owner has set its descendants' layer, so they copy it from this object.
        while (_arrows.Count * ArrowGap < width)
        {
            _arrows.Add(AimLook.Strike.AddEdge(new GameObject("Arrow", Object) { Layer = Object.Layer }, Figure.Chevron));
            _arrows[^1].Size = new Vector2(0.26f, 0.3f);
        }
    }

    protected override void OnLateUpdate()
    {
        // In real time: they are seen while the game's is slow.
        var (lead, room) = ((float)(Time.RealNow * ArrowSpeed % ArrowGap), _length - (2f * MarkRadius));
        for (var i = 0; i < _arrows.Count; i++)
        {
            var along = lead + (i * ArrowGap);
            _arrows[i].Transform.LocalPosition = new Vector3(along - (room / 2f), 0f, 0f);
            // Fades over the first and last 0.25 of the room: 0.1 from an end gives 0.4. Arrows
            // beyond the room come out negative and are clamped to invisible, which hides the
            // surplus of a longer way.
            _arrows[i].Color = AimLook.Lime.WithAlpha(Math.Clamp(MathF.Min(along, room - along) / 0.25f, 0f, 1f));
        }
    }
}
