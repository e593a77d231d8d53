/*
 * Keeps one target and a line on the screen that ends at it. A drag picks whoever is under the
 * pointer (AimAt), a click lets the skill choose (FastSet), and hovering after a click changes the
 * target only over another valid one (HoverAt). OnAiming then works from _target in each frame: it
 * replaces a dead choice, glides the line's end and tells AimSignals. EndSearch clears this state
 * between aims, and subclasses say who counts as a target.
 */
namespace InGame;

/// <summary>Aims at one actor: the one under the pointer, or after a click the one that the skill would choose itself.</summary>
public abstract class PlayerTargetingActionSkillController : BaseActionSkillController
{
    /// <summary>Real seconds in which the line's end glides onto a new target.</summary>
    private const float MoveDuration = 0.2f;

    /// <summary>
    /// Holds one actor at most and is refilled in each frame; listeners get this very list.
    /// </summary>
    private readonly List<IActionActor> _told = [];
    private TargetingActionSkillRange? _actionSkillRange;
    /// <summary>
    /// Nobody is Target.Empty, and IsDie is asked for that case and for a dead target alike.
    /// </summary>
    private Target _target = Target.Empty;
    /// <summary>
    /// Whom the line glides to now. Null makes the next target start a new glide.
    /// </summary>
    private Target? _followTarget;
    private float _elapsedTime;
    private bool _isFastSet;

    /// <summary>The screen point at which the line ends.</summary>
    public Vector2 TouchPosition { get; private set; }

    private TargetingActionSkillRange Line => _actionSkillRange ?? throw new InvalidOperationException("The controller serves no troop");

    public override void Initialize(Unit actor, ActionSkillStatus actionSkillStatus, InputBridge<PointerEvent?> inputBridge)
    {
        base.Initialize(actor, actionSkillStatus, inputBridge);
        if (!_actionSkillRange.IsAlive())
        {
            var root = GameSystem.InGameScene!.UIBulletTimeRoot;
            _actionSkillRange = BaseUsingSkillRange.Make<TargetingActionSkillRange>(nameof(TargetingActionSkillRange), root);
        }
        Line.Initialize(this);
        EndSearch();
    }

    public override bool TryGetSkillCommandData(out UserSkillCommandData commandData)
    {
        // Without a living target the base shows its toast and cancels. TouchPosition is a screen
        // point here, with z = 0, not a place on the ground as in DragActionSkillController.
        commandData = _target.IsDie ? default : PlainOrder with { TouchPosition = new Vector3(TouchPosition, 0f), Target = _target };
        return !_target.IsDie;
    }

    protected abstract bool IsTarget(IActionActor actor);

    /// <summary>
    /// The search has no limit of distance.
    /// </summary>
    protected virtual IActionActor? GetFastSetTarget() =>
        ActorHelper.SkillTargetSearch.SearchTarget(ActionSkillStatus, float.MaxValue, Actor, Actor.Position);

    protected override void OnClicked() => FastSet();

    protected override void OnLeaveOrReturn(bool isOutside, Vector2 screenPoint)
    {
        // Hides the line as well, so it has to come before the line is shown.
        EndSearch();
        TouchPosition = screenPoint;
        Line.Object.SetActive(isOutside);
    }

    protected override void AimAt(Vector2 screenPoint)
    {
        _isFastSet = false;
        _target = Pick(screenPoint)?.Self ?? Target.Empty;
        // Over bare ground the line ends at the pointer. Over a target TouchPosition stays as it
        // is, and GlideTo sets out from there.
        if (_target.IsDie)
            TouchPosition = Offset(screenPoint);
        Line.Object.SetActive(true);
    }

    /// <summary>Over bare ground the last target stays.</summary>
    protected override void HoverAt(Vector2 screenPoint) => _target = Pick(screenPoint)?.Self ?? _target;

    protected override void OnAiming()
    {
        // AimAt clears _isFastSet, so a drag whose target dies waits for the pointer. Hovering
        // leaves it set, so after a click the skill chooses again.
        if (_target.IsDie && _isFastSet)
            FastSet();
        _told.Clear();
        if (!_target.IsDie && _target.GetActor() is { } target)
        {
            _told.Add(target);
            GlideTo(target);
        }
        else
        {
            _followTarget = null;
        }
        Line.SetEndPoint(TouchPosition);
        // Told even when empty, so that the light on the last target goes out.
        AimSignals.Targets(_told);
    }

    protected override void OnBulletTimeEnd()
    {
        base.OnBulletTimeEnd();
        EndSearch();
    }

    /// <summary>
    /// The controller is handed over as an argument so that the static lambda captures nothing;
    /// this runs in every frame of hovering.
    /// </summary>
    private IActionActor? Pick(Vector2 screenPoint) =>
        ActorPicker.Find(Offset(screenPoint), this, static (actor, controller) => controller.IsTarget(actor));

    private void FastSet()
    {
        // With nobody to choose, the aim that the click has just begun ends again.
        if (GetFastSetTarget() is not { } found)
        {
            GiveUp();
            return;
        }
        (_isFastSet, _target, TouchPosition) = (true, found.Self, ActorPicker.ScreenPointOf(found));
        Line.Object.SetActive(true);
        Line.SetEndPoint(TouchPosition);
    }

    private void GlideTo(IActionActor target)
    {
        // A new target restarts the clock, even in the middle of a glide.
        if (_followTarget != _target)
        {
            (_followTarget, _elapsedTime) = (_target, 0f);
            Line.PlayTargetAnim();
        }
        _elapsedTime += Time.RealDelta;
        // Starts from where the end is now, with a growing share. At 0.05 seconds a frame the
        // shares are 0.25, 0.5, 0.75 and 1, so of 100 units 75, 37.5, about 9.4 and 0 remain. The
        // share then stays 1 and the line sticks to a moving target. Real time is needed because
        // the battle is slowed down.
        TouchPosition = Vector2.Lerp(TouchPosition, ActorPicker.ScreenPointOf(target), MathF.Min(_elapsedTime / MoveDuration, 1f));
    }

    private void EndSearch()
    {
        (_target, _followTarget, _isFastSet) = (Target.Empty, null, false);
        Utility.SetActive(_actionSkillRange, false);
    }
}

/// <summary>For a friend, or the troop itself.</summary>
public class FlyingExplosionArmorSkillController : PlayerTargetingActionSkillController
{
    protected override bool IsTarget(IActionActor actor) => actor.Info.Team == Actor.Info.Team;

    /// <summary>Who is hurt most; among equals the troop itself.</summary>
    protected override IActionActor? GetFastSetTarget()
    {
        using var candidates = ActorHelper.SkillTargetSearch.GetAll(ActionSkillStatus, Actor, Actor.Position, float.MaxValue);
        // MinBy keeps the first of equals, so sorting the troop to the front lets it win a tie,
        // while a friend with a lower share of health still goes before it. With no candidates the
        // result is null, and FastSet gives up.
        return candidates.Where(IsTarget).OrderByDescending(actor => actor == Actor)
            .MinBy(static actor => actor.Info.Hp / actor.Info.MaxHp);
    }
}

/// <summary>For anybody who is no friend.</summary>
public class HighDensityBulletSkillController : PlayerTargetingActionSkillController
{
    /// <summary>
    /// Only the pointer's pick asks this; after a click the inherited search chooses.
    /// </summary>
    protected override bool IsTarget(IActionActor actor) => actor.Info.Team != Actor.Info.Team;
}
