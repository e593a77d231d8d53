/*
 * Answers one skill card with two controllers, a drag one and a click one, that live on the same
 * object. Active picks between them anew at each call, by whether the jumper may fly back, and
 * commands, runs and range display go to the one picked. Both are initialized and listen from the
 * start, so OnUpdate has to keep the other one paused.
 */
namespace InGame;

/// <summary>The jumper's card: aimed for the flight out, and only clicked for the flight back.</summary>
public class FlightAssaultActionSkillController : BaseActionSkillController
{
    private DragActionSkillController? _dragSkillController;
    private ClickActionSkillController? _clickSkillController;

    /// <summary>
    /// False for any actor but an AssaultJumper. The answer can change without a click, as when the
    /// flag's time runs out and the count of flights returns to 0.
    /// </summary>
    public bool IsWayBack => Actor is AssaultJumper { CanReturnFlightAssault: true };

    /// <summary>
    /// Added to the object on first use and kept, so there is one of each kind.
    /// </summary>
    private DragActionSkillController Drag => _dragSkillController ??= Object.Add<DragActionSkillController>();

    private ClickActionSkillController Click => _clickSkillController ??= Object.Add<ClickActionSkillController>();

    /// <summary>The one that answers the card now.</summary>
    private BaseActionSkillController Active => IsWayBack ? Click : Drag;

    public override void Initialize(Unit actor, ActionSkillStatus actionSkillStatus, InputBridge<PointerEvent?> inputBridge)
    {
        Drag.Initialize(actor, actionSkillStatus, inputBridge);
        Click.Initialize(actor, actionSkillStatus, inputBridge);
        base.Initialize(actor, actionSkillStatus, inputBridge);
        // Sets the pauses at once rather than at the next update. It comes last because OnUpdate
        // does nothing while InputBridge is null.
        OnUpdate();
    }

    public override bool TryGetSkillCommandData(out UserSkillCommandData commandData) => Active.TryGetSkillCommandData(out commandData);

    public override void RunSkill() => Active.RunSkill();

    public override void OnRange(bool isOn, PointerEvent? pointer) => Active.OnRange(isOn, pointer);

    /// <summary>
    /// Left empty, so a call here reaches neither of the two controllers.
    /// </summary>
    public override void SetBulletTime(bool isActive) { }

    public override void AddListener()
    {
        Drag.AddListener();
        Click.AddListener();
    }

    public override void RemoveListener()
    {
        // Goes by the fields, since the properties would create a controller just to remove its
        // listener.
        _dragSkillController?.RemoveListener();
        _clickSkillController?.RemoveListener();
    }

    protected override void OnUpdate()
    {
        if (InputBridge == null)
            return;
        Drag.Pause(Active != Drag);
        Click.Pause(Active != Click);
    }
}
