/*
 * Turns the pointer into a place on the ground and that place into a skill order. Every change of
 * the aim goes through SetPosition, which sets SkillCenterPosition and _aimedFrom and then moves
 * the views to match. Until the pointer takes over (_isStartDrag), InitPosition lays the aim ahead
 * of the troop again in each frame, so it walks along with the troop. TryGetSkillCommandData reads
 * the result while bullet time still runs, and OnBulletTimeEnd resets the aim.
 */
namespace InGame;

/// <summary>Aims at a place on the ground.</summary>
public class DragActionSkillController : BaseActionSkillController
{
    /// <summary>A pointer as near to the troop as this only tells a direction.</summary>
    private const float NearDistance = 0.5f;

    /// <summary>
    /// Keeps a direction where the aim would otherwise fall onto the troop itself.
    /// </summary>
    private const float NearReach = 0.05f;
    /// <summary>
    /// An attached skill stays at the troop, so a pointer farther off gives it hardly more than a
    /// direction.
    /// </summary>
    private const float AttachedReach = 0.01f;

    private BaseActionSkillRange? _actionSkillRange;
    private SkillMoveUI? _skillMove;

    /// <summary>The pointer has taken the aim from its first place.</summary>
    private bool _isStartDrag;

    /// <summary>Where the troop stood when the aim was last set. It may walk on meanwhile.</summary>
    private Vector3 _aimedFrom;

    /// <summary>The template of its range view.</summary>
    public string SkillRangePref { get; init; } = nameof(CircleActionSkillRange);

    /// <summary>Where the skill lands.</summary>
    public Vector3 SkillCenterPosition { get; private set; }

    /// <summary>Where the troop will stand, if the skill moves it.</summary>
    public Vector3 MoveDestination => SkillCenterPosition;

    public ActorDirection SkillDirection => Data.SkillDirection;

    private ActionSkillData Data => ActionSkillStatus.Data;

    private BaseActionSkillRange Range => _actionSkillRange ?? throw new InvalidOperationException("The controller serves no troop");

    public override void Initialize(Unit actor, ActionSkillStatus actionSkillStatus, InputBridge<PointerEvent?> inputBridge)
    {
        base.Initialize(actor, actionSkillStatus, inputBridge);
        // The views are made anew for each skill, since only one that moves its troop has a
        // _skillMove. The base call comes first because Data reads the status that it stores.
        DestroyViews();
        _actionSkillRange = BaseUsingSkillRange.Make<BaseActionSkillRange>(SkillRangePref);
        Range.Initialize(this);
        if (Data.UseMove)
        {
            _skillMove = SkillMoveUI.AddTo(null);
            Utility.SetLayerName(_skillMove.Object, RenderLayers.BulletTime);
        }
        ShowViews(false);
    }

    public override bool TryGetSkillCommandData(out UserSkillCommandData commandData)
    {
        // The troop may have walked since the last frame, so an untouched aim is laid ahead of it
        // once more.
        if (!_isStartDrag)
            InitPosition();
        // An attached aim lies so close that a walking troop would overtake it. Aimed to the right
        // from x = 2 it lies at 2.01; with the troop now at 2.3 the comparison below would say
        // Left, but measured from _aimedFrom it still says Right.
        var from = Data.IsAttacehd ? _aimedFrom : Actor.Position;
        commandData = PlainOrder with
        {
            Destination = Data.UseMove ? MoveDestination : null,
            TouchPosition = SkillCenterPosition,
            AimedFrom = Data.IsAttacehd ? from : null,
            LookDirection = SkillCenterPosition.X > from.X ? Direction.Right : Direction.Left,
        };
        // There is always a place, so only CanUseActionSkill can make the base give up.
        return true;
    }

    /// <summary>
    /// With the view hidden, as when the pointer is back on the card, nobody is told as a target.
    /// </summary>
    protected virtual IReadOnlyList<IActionActor> GetTargetActors() => Range.IsOn ? Range.Cast() : [];

    protected virtual void RefreshTargetActors() => AimSignals.Targets(GetTargetActors());

    /// <summary>
    /// Same start as a drag that leaves the card; the screen point goes unread there, so default
    /// will do.
    /// </summary>
    protected override void OnClicked() => OnLeaveOrReturn(isOutside: true, default);

    protected override void OnLeaveOrReturn(bool isOutside, Vector2 screenPoint)
    {
        _isStartDrag = false;
        InitPosition();
        ShowViews(isOutside);
    }

    protected override void AimAt(Vector2 screenPoint)
    {
        _isStartDrag = true;
        SetPosition(ScreenSpace.ToGround(screenPoint));
    }

    protected override void OnAiming()
    {
        if (!_isStartDrag)
            InitPosition();
        RefreshTargetActors();
    }

    protected override void OnBulletTimeEnd()
    {
        base.OnBulletTimeEnd();
        // RunSkill builds its order before it ends bullet time. The other way round, this reset
        // would throw the player's aim back to its first place.
        _isStartDrag = false;
        ShowViews(false);
    }

    protected override void OnKill(InputBridge<PointerEvent?> bridge)
    {
        base.OnKill(bridge);
        // Only after the base has ended the aim, which still hides these views. From here on Range
        // throws until the next Initialize.
        DestroyViews();
    }

    /// <summary>Where the aim lies until the pointer moves it.</summary>
    private void InitPosition()
    {
        var width = Range.GetWidth();
        // A width of 4 gives 3 for Center, 5 for Back, 2 for a Front circle, 0.05 for another
        // Front shape and 1 for the rest. SetPosition may still shorten this.
        var ahead = SkillDirection switch
        {
            ActorDirection.Center => (width / 2f) + 1f,
            ActorDirection.Back => width + 1f,
            ActorDirection.Front => Range is CircleActionSkillRange ? width / 2f : NearReach,
            _ => 1f,
        };
        SetPosition(Actor.Position + (Vector3.UnitX * Actor.Transform.Facing * ahead));
    }

    private void SetPosition(Vector3 point)
    {
        var (troop, aimed) = (Actor.Position.XOZ(), point.XOZ());
        _aimedFrom = troop;
        // A pointer 0.3 from the troop puts the aim 0.05 away in the same direction, and the
        // limits of field and range are not applied.
        SkillCenterPosition = Vector3.Distance(troop, aimed) <= NearDistance
            ? troop + ((aimed - troop).Normalized() * NearReach)
            : BringWithinReach(troop, aimed);

        Range.Transform.Position = SkillCenterPosition;
        // The angle comes from the line between troop and aim, which is why the near case keeps a
        // small distance.
        if (Data.UseRotate)
            Range.Transform.Euler = new Vector3(0f, DragHelper.GetGroundLine(troop, SkillCenterPosition).Angle, 0f);
        Range.SetView();
        _skillMove?.Span(Actor.Position, MoveDestination);
    }

    private Vector3 BringWithinReach(Vector3 troop, Vector3 aimed)
    {
        // The field limits first, then the range: with a range of 5, a pointer 12 away and the
        // field ending at 8, the aim goes to 8 and then to 5.
        var place = GameSystem.InGameModeBase!.Map!.ClampPositionToFightArea(aimed, Map.TroopPadding);
        var reach = Data.IsAttacehd ? AttachedReach : ActionSkillStatus.ATKRange;
        // A negative ATKRange means no limit, for attached skills as well.
        if (ActionSkillStatus.ATKRange >= 0f && Vector3.Distance(troop, place) > reach)
            place = troop + ((place - troop).Normalized() * reach);
        // For a skill that moves the troop, the rules for movement have the last word on the
        // destination.
        return Data.UseMove ? InGameInputMoveSystem.ClampMoveTouchPosition(Actor, place) : place;
    }

    private void ShowViews(bool isShown)
    {
        Utility.SetActive(_actionSkillRange, isShown);
        Utility.SetActive(_skillMove, isShown);
    }

    private void DestroyViews()
    {
        _actionSkillRange?.Object.DestroyNow();
        _skillMove?.Object.DestroyNow();
        (_actionSkillRange, _skillMove) = (null, null);
    }
}
