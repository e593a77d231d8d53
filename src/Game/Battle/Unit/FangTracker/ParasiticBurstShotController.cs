/*
 * Keeps one list of targets that the order is made from and that the lines on screen follow.
 * Dragging moves a circle and adds at most one enemy per call, while a click hands the choice to
 * the tracker and repeats it as long as aiming lasts. A flag tells the two ways apart, and aiming
 * with the circle ends the fast one. Initialization, crossing the border and the end of bullet
 * time start the search over.
 */
namespace InGame;

/// <summary>Collects several enemies: those that a circle is swept over, or after a click those within range.</summary>
public class ParasiticBurstShotController : BaseActionSkillController
{
    /// <summary>
    /// Lines are kept for reuse; one whose TargetActor is null is hidden and free.
    /// </summary>
    private readonly List<ParasiticBurstShotRange> _ranges = [];

    /// <summary>Oldest first.</summary>
    private readonly List<IActionActor> _targets = [];

    private CircleActionSkillRange? _groundRange;
    private bool _isFastSet;

    private FangTracker Tracker => (FangTracker)Actor;

    private CircleActionSkillRange Circle => _groundRange ?? throw new InvalidOperationException("The controller serves no troop");

    public override void Initialize(Unit actor, ActionSkillStatus actionSkillStatus, InputBridge<PointerEvent?> inputBridge)
    {
        base.Initialize(actor, actionSkillStatus, inputBridge);
        // The circle outlives a single use and is made again only once it has been destroyed.
        if (!_groundRange.IsAlive())
            _groundRange = BaseUsingSkillRange.Make<CircleActionSkillRange>(nameof(CircleActionSkillRange));
        Circle.Initialize(this);
        InitializeSearch();
    }

    /// <summary>
    /// Without targets there is no order. ConvertAll makes a new list, so clearing the search later
    /// leaves a given order intact.
    /// </summary>
    public override bool TryGetSkillCommandData(out UserSkillCommandData commandData)
    {
        commandData = _targets.Count == 0 ? default : PlainOrder with { Targets = _targets.ConvertAll(static target => target.Self) };
        return _targets.Count > 0;
    }

    protected override void OnClicked()
    {
        _isFastSet = true;
        TakeFastTargets();
    }

    protected override void OnLeaveOrReturn(bool isOutside, Vector2 screenPoint)
    {
        // What was collected is dropped in both directions, but only a pointer outside begins to
        // aim again at once.
        InitializeSearch();
        if (isOutside)
            AimAt(screenPoint);
    }

    protected override void AimAt(Vector2 screenPoint)
    {
        _isFastSet = false;
        var troop = Actor.Position.XOZ();
        var way = ScreenSpace.ToGround(Offset(screenPoint)).XOZ() - troop;
        // Half the extent is taken off so that the circle's edge, not its middle, ends at the
        // range: with a range of 10 and an extent of 4 the middle gets 8 away at most.
        var reach = ActionSkillStatus.ATKRange - (Circle.GetExtent() / 2f);
        var place = troop + (way.Normalized() * MathF.Min(way.Length(), reach));
        // Clamped after the reach is applied, as a place within range may still lie outside the
        // fight area.
        Circle.Transform.Position = GameSystem.InGameModeBase!.Map!.ClampPositionToFightArea(place, Map.TroopPadding);
        Circle.SetView();
        Circle.Object.SetActive(true);

        if (FindNewTarget() is not { } found)
            return;
        _targets.Add(found);
        // Makes room for the newest by dropping the oldest: 6 targets at a limit of 5 lose the
        // first. Below the limit Max gives 0 and nothing goes.
        _targets.RemoveRange(0, Math.Max(_targets.Count - Tracker.GetParasiticBurstShotCount(), 0));
    }

    /// <summary>A pointer that only passes by sweeps nobody up.</summary>
    protected override void HoverAt(Vector2 screenPoint) { }

    protected override void OnAiming()
    {
        // Chooses afresh each time, so the fast targets keep up with the battle. The dead must go
        // before the lines are laid out, or a line would stay on them.
        if (_isFastSet)
            TakeFastTargets();
        _targets.RemoveAll(static target => target.IsDie);
        LayOutLines();
        AimSignals.Targets(_targets);
    }

    protected override void OnBulletTimeEnd()
    {
        base.OnBulletTimeEnd();
        InitializeSearch();
    }

    private void InitializeSearch()
    {
        _isFastSet = false;
        _targets.Clear();
        // With the list just emptied, this frees and hides the lines.
        LayOutLines();
        Utility.SetActive(_groundRange, false);
    }

    private void TakeFastTargets()
    {
        // Cleared first because the tracker adds to the list it is given. If it finds nobody,
        // aiming is given up.
        _targets.Clear();
        Tracker.AddParasiticBurstShotTargets(Tracker.GetParasiticBurstShotCount(), _targets);
        if (_targets.Count == 0)
            GiveUp();
    }

    /// <summary>The one nearest to the circle's middle who isn't taken yet.</summary>
    private IActionActor? FindNewTarget()
    {
        var inside = Circle.Cast();
        var (nearest, shortest) = (default(IActionActor), float.MaxValue);
        for (var i = 0; i < inside.Count; i++)
        {
            var distance = (inside[i].Position - Circle.Transform.Position).XZO().Length();
            // Skipping those already taken lets a resting circle collect its enemies one by one,
            // from the middle outwards.
            if (distance < shortest && !_targets.Contains(inside[i]))
                (nearest, shortest) = (inside[i], distance);
        }
        return nearest;
    }

    /// <summary>A line stays with its target, so that only the sights of new ones snap shut.</summary>
    private void LayOutLines()
    {
        // Lines are freed before new ones are taken, so a target that has just come can use the
        // line of one that has just left.
        foreach (var line in _ranges)
        {
            if (line.TargetActor == null || _targets.Contains(line.TargetActor))
                continue;
            line.TargetActor = null;
            Utility.SetActive(line, false);
        }
        foreach (var target in _targets)
            (FindLine(target) ?? TakeLine(target)).SetEndPoint(ActorPicker.ScreenPointOf(Actor), ActorPicker.ScreenPointOf(target));
    }

    private ParasiticBurstShotRange? FindLine(IActionActor? target)
    {
        foreach (var line in _ranges)
        {
            if (line.TargetActor == target)
                return line;
        }
        return null;
    }

    private ParasiticBurstShotRange TakeLine(IActionActor target)
    {
        // Asking for null finds a free line; a new one is made only when none is left.
        if (FindLine(null) is not { } line)
        {
            var root = GameSystem.InGameScene!.UIBulletTimeRoot;
            line = BaseUsingSkillRange.Make<ParasiticBurstShotRange>(nameof(ParasiticBurstShotRange), root);
            line.Initialize(this);
            _ranges.Add(line);
        }
        line.TargetActor = target;
        line.Object.SetActive(true);
        line.PlayTargetAnim();
        return line;
    }
}
