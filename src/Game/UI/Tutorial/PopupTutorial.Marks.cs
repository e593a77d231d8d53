/*
 * Marks what a row speaks of. PointAt takes a path, and MoveMarks finds its target and slides the
 * light there while the dark fades in. OnCircle collects targets for MoveCircles to follow with
 * rings, and OnFontUI moves an element onto _buttonRoot until ReturnLifted puts it back.
 */
namespace View;

// What a row points at: a light in the dark, rings around fighters, an element in front of it all.
public partial class PopupTutorial
{
    private const float PointSeconds = 0.5f;
    private const float PointMargin = 12f;

    /// <summary>Edges at multiples of this fall between pixels in all common window sizes, so the dark shows no seams.</summary>
    private const float Raster = 3f;

    private static readonly Vector2 FighterSize = new(190f, 230f);
    private static readonly Vector3 CircleOffset = new(0f, 0f, 0.5f);

    private readonly List<(GameObject Parent, int Index, GameObject Element)> _objectParentList = [];
    private GameObject[] _circletargetGo = [];
    private IReadOnlyList<string> _pointPath = [];
    private GameObject? _pointTarget;
    private ScreenBox _light;
    private ScreenBox _formerLight;
    private float _pointShare;

    public IReadOnlyList<GameObject> CircletargetGo => _circletargetGo;

    private void ResetMarks() => (_backgroundImage.Alpha, _light) = (0f, ScreenBox.Whole);

    private void PointAt(Table.Tutorial row)
    {
        // A row without a path clears the dark and the light; otherwise the present light becomes
        // the start of the next slide. The target is only looked up in MoveMarks, so it need not
        // exist yet.
        if (row.PointPath.Count == 0)
            ResetMarks();
        (_pointPath, _pointTarget, _formerLight, _pointShare) = (row.PointPath, null, _light, 0f);
    }

    private void OnCircle(IReadOnlyList<string> path)
    {
        _circletargetGo = [.. TutorialPath.FindAll(path)];
        foreach (var martyr in _circletargetGo.Select(static target => target.Get<Martyr>()).OfType<Martyr>())
        {
            // He is to come straight on, and not before he has been introduced.
            martyr.CancelSkills();
            martyr.NavMeshAgent.Avoids = false;
        }
        MoveCircles();
    }

    private void OnFontUI(IReadOnlyList<string> path)
    {
        if (TutorialPath.Find(path) is not { Parent: { } parent } element)
            return;
        // The index must be read before SetParent, which changes it.
        _objectParentList.Add((parent, element.SiblingIndex, element));
        element.SetParent(_buttonRoot);
    }

    private void ReturnLifted()
    {
        foreach (var (parent, index, element) in _objectParentList.Where(static it => it.Element.IsAlive() && it.Parent.IsAlive()))
        {
            // The parent comes first, because the index counts among that parent's children.
            element.SetParent(parent);
            element.SiblingIndex = index;
        }
        _objectParentList.Clear();
    }

    /// <summary>In every frame: screens slide in, lists settle and fighters walk.</summary>
    private void MoveMarks()
    {
        MoveCircles();
        if (_pointPath.Count == 0 || IsAside)
            return;
        // A target is kept while it is active, then the path is searched again. If nothing is
        // found, the light stays where it was.
        if (_pointTarget is not { IsActive: true } && (_pointTarget = TutorialPath.Find(_pointPath)) == null)
            return;
        // A frame of 0.05 seconds gives a step of 0.1: the slide and the dark gain that much, but
        // during a drag the dark loses 0.3.
        var step = Time.RealDelta / PointSeconds;
        _pointShare = Math.Min(1f, _pointShare + step);
        _backgroundImage.Alpha += _guide is { IsUnderWay: true } ? -3f * step : step; // who aims must see the field
        var wanted = CurrentTutorialTable.IsUIPoint && _pointTarget.Transform is ElementRect rect
            ? ScreenBox.Of(rect).Grown(PointMargin)
            : ScreenBox.Around(SeenAt(_pointTarget), FighterSize);
        _light = ScreenBox.Lerp(_formerLight, wanted, Ease.OutCubic.Apply(_pointShare));
        PlaceLight(_light.Snapped(Raster));
    }

    private void PlaceLight(ScreenBox light)
    {
        // The lower and upper shades take the full width, the left and right ones only the light's
        // height. Overlapping, the half-transparent boxes would show darker stripes.
        var ((left, bottom), (right, top)) = ((light.Min.X, light.Min.Y), (light.Max.X, light.Max.Y));
        light.Place(_pointRect);
        new ScreenBox(Vector2.Zero, new(ScreenSpace.Width, bottom)).Place(_shades[0]);
        new ScreenBox(new(0f, top), ScreenSpace.Size).Place(_shades[1]);
        new ScreenBox(new(0f, bottom), new(left, top)).Place(_shades[2]);
        new ScreenBox(new(right, bottom), new(ScreenSpace.Width, top)).Place(_shades[3]);
    }

    private void MoveCircles()
    {
        // While a guide has a To, circle 0 belongs to PlaceFinger, so counting starts at 1 and the
        // first target gets no ring here.
        for (var i = _guide?.To == null ? 0 : 1; i < _circleRect.Length; i++)
        {
            var target = i < _circletargetGo.Length && _circletargetGo[i].IsActive ? _circletargetGo[i] : null;
            _circleRect[i].Object.SetActive(target != null);
            if (target != null)
                _circleRect[i].Position = Canvas.PositionAt(SeenAt(target));
        }
    }

    /// <summary>
    /// An actor is marked at the point that ActorPicker gives for it, anything else at its own
    /// position moved by CircleOffset.
    /// </summary>
    private static Vector2 SeenAt(GameObject thing) => thing.Get<IActionActor>() is { } actor
        ? ActorPicker.ScreenPointOf(actor)
        : ScreenSpace.FromWorld(thing.Transform.Position + CircleOffset).AsVector2();
}
