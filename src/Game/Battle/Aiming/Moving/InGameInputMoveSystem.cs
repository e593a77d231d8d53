/*
 * Turns a press, drag and release on one of the player's troops into a move command. The
 * constructor hooks the handlers to an input bridge: OnPointerDown selects the troop, OnDrag shows
 * the line and the targets in reach, and OnPointerUp sends the order if a line is showing. Both
 * the release and a cancel end in OnCancel, which clears the shared gesture state so that the next
 * press can begin.
 */
using Config;

namespace InGame;

/// <summary>Press a troop, drag, let go: it walks there. While the pointer is away from it, time is slow.</summary>
public class InGameInputMoveSystem : GameSystemClass
{
    /// <summary>Before the fight nobody may be placed where the enemies come.</summary>
    private const float DeployingPaddingRight = 6f;

    /// <summary>
    /// Keeps the cancel zone usable for small troops: with a radius of 0.6 a drag begins beyond
    /// 0.6, but the order is dropped within 1 of the feet.
    /// </summary>
    private const float ShortestCancelDistance = 1f;

    private readonly HashSet<Unit> _tutorialLockUnitList = [];
    private readonly AreaSearch _inReach = new();
    private Unit? _selectedUnit;
    /// <summary>
    /// Not null only while the line is shown, which OnPointerUp takes as the sign that there is a
    /// move to order.
    /// </summary>
    private ActorMoveDragEffect? _moveDragEffect;
    private ISkillStatus? _normalAttack;
    private Vector3 _firstDragHitPoint;
    private Vector3 _lastGroundHitPoint;

    /// <summary>The pointer has left the place where it was pressed.</summary>
    private bool _isActiveMove;

    /// <summary>The troop was on its way when it was pressed.</summary>
    private bool _isCommandMove;

    public InGameInputMoveSystem(InGameInputSystem inputSystem)
    {
        var bridge = new InputBridge<FieldHit>
        {
            OnPointerDownEvent = OnPointerDown,
            OnDragEvent = OnDrag,
            OnPointerUpEvent = OnPointerUp,
            OnCancelEvent = _ => OnCancel(),
        };
        bridge.AddTags(InGameModeBase.MoveInput);
        inputSystem.AddBridge(bridge);
    }

    public float DragActiveDistance => _selectedUnit?.SizeRadius ?? 0f;

    /// <summary>Let go as near to the troop as this, nothing is ordered.</summary>
    public float DragCancelDistance => MathF.Max(ShortestCancelDistance, DragActiveDistance);

    public static Vector3 DragOffset => Vector3.UnitZ * ConfigAsset.Instance.DragMoveOffset;

    public static void SendMoveCommand(Unit unit, Vector3 destination, bool useStamina) =>
        unit.ActorSystems.CommandSystem.ReserveCommand(new MoveCommand(destination, useStamina) { IsPlayers = true });

    /// <summary>As near to a point as the actor may be sent: within its stamina, on the field, where one can stand.</summary>
    public static Vector3 ClampMoveTouchPosition(IActionActor actor, Vector3 touchPosition)
    {
        var mode = GameSystem.Instance.InGameModeBase!;
        var (goal, way) = (touchPosition, touchPosition - actor.Position);
        // In play the way is cut to what stamina allows: 5 units with stamina for 3 end 3 units
        // along the same direction. Before the fight distance is free.
        if (mode.IsPlay)
            goal = actor.Position + (way.Normalized() * MathF.Min(way.Length(), actor.ActorSystems.StaminaSystem.GetMovableDistance()));
        goal = mode.Map!.ClampPositionToFightArea(goal, Vector2.Zero, Map.TroopPadding, mode.IsPlay ? Map.TroopPadding : DeployingPaddingRight);
        // Runs on the point already held inside the field, first to find ground that can be
        // reached, then a free place for the actor's radius beside other bodies.
        goal = FixedBody.FindPlaceBeside(NavigationHelper.GetClosestReachablePosition(goal), actor.SizeRadius);

        var area = mode.Map.FightAreaCollider;
        var leftEdge = area.Transform.Position.X - (area.WorldSize.X / 2f) + Map.TroopPadding;
        // The search for a free place can end left of the padded field. In defense mode with a
        // rover the goal then goes to the left edge, one rover radius below the rover's middle in
        // z.
        if (goal.X < leftEdge - 0.01f && mode is InGameModeDefense { MyRcr: { } rover })
            goal = new Vector3(leftEdge, 0f, rover.Position.Z - rover.SizeRadius);
        return goal with { Y = actor.Position.Y };
    }

    /// <summary>It only answers that it can't be moved now.</summary>
    public void AddTutorialLockUnit(Unit unit) => _tutorialLockUnitList.Add(unit);

    public void RemoveTutorialLockUnit(Unit unit) => _tutorialLockUnitList.Remove(unit);

    public void RemoveTutorialLockUnits() => _tutorialLockUnitList.Clear();

    public void CheckUnitDie()
    {
        if (_selectedUnit is { IsDie: true })
            OnCancel();
    }

    private void OnPointerDown(FieldHit hit)
    {
        // A troop already held keeps the gesture; further presses are ignored until OnCancel.
        if (hit.Troop is not { } troop || _selectedUnit != null)
            return;
        if (troop.OwnerPlayerId != GameSystem.InGameModeBase!.MyPlayerState.PlayerId)
            return;
        // Locked troops pass even while cooling down, so that their release can show the tutorial
        // message.
        if (troop.Info.MoveCoolTime < troop.Info.MaxMoveCoolTime && !_tutorialLockUnitList.Contains(troop))
        {
            troop.ShowRefusal();
            return;
        }
        (_selectedUnit, _isCommandMove, _firstDragHitPoint) = (troop, troop.State.IsCommandMove, hit.Point + DragOffset);
    }

    private void OnDrag(FieldHit hit)
    {
        if (_selectedUnit is not { } troop || _tutorialLockUnitList.Contains(troop))
            return;
        _lastGroundHitPoint = hit.Point + DragOffset;
        // Stays true once set, until OnCancel: coming back to the troop is judged by IsBackOn, not
        // by this threshold.
        _isActiveMove |= Vector3.Distance(_firstDragHitPoint, _lastGroundHitPoint) > DragActiveDistance;
        if (!_isActiveMove)
            return;

        // Hiding the line here also withdraws the order, since a release without a line sends
        // none. Dragging away again makes a new line.
        if (IsBackOn(troop))
        {
            HideLine();
            AimSignals.Targets([]);
            return;
        }
        var line = _moveDragEffect ?? ShowLine(troop);
        // The search below starts from this clamped place, not from the pointer, so the targets
        // announced are those in reach of where the troop would end up.
        line.SetDestination(ClampMoveTouchPosition(troop, _lastGroundHitPoint));
        var reach = new Physics2D.CircleShape(line.Transform.Position.XZO(), troop.Info.SearchRange);
        AimSignals.Targets(_inReach.Find(reach, troop, _normalAttack?.Data.TargetLayers ?? Layer.All));
    }

    private void OnPointerUp(FieldHit hit)
    {
        if (_selectedUnit is not { } troop)
            return;
        if (_tutorialLockUnitList.Contains(troop))
        {
            GameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_tutorial_cannotmove"), ToastMessageType.Overlap);
        }
        else if (_moveDragEffect != null)
        {
            // Uses the last dragged point because the input system sends an empty hit with the
            // release, after a final drag in the same frame.
            var destination = ClampMoveTouchPosition(troop, _lastGroundHitPoint);
            SendMoveCommand(troop, destination, useStamina: true);
            GameSystem.EffectService.SpawnWithHolder("effect_move_ping", destination);
        }
        else if (_isCommandMove)
        {
            troop.Info.MoveCoolTime = 0f;
        }
        OnCancel();
    }

    /// <summary>Near its feet, or between them and where it was gripped: the ground under a head lies well behind the troop.</summary>
    private bool IsBackOn(Unit troop)
    {
        var feet = troop.View.GetEffectPosition(ViewLocation.Bottom);
        var (grip, way) = (_firstDragHitPoint - feet, _lastGroundHitPoint - feet);
        // How far along the grip line the pointer's nearest point lies, kept between feet and
        // grip. With the grip 2 from the feet and the pointer 1 along the same way it is 0.5, and
        // the distance to the line is 0.
        var share = Math.Clamp(Vector3.Dot(way, grip) / grip.LengthSquared(), 0f, 1f);
        return way.Length() < DragCancelDistance || Vector3.Distance(way, grip * share) < DragActiveDistance;
    }

    /// <summary>Forgets the whole gesture: a paused bridge never hears of the release.</summary>
    private void OnCancel()
    {
        // Read before the reset, so that the end is signalled only for a gesture that had become a
        // drag.
        var wasActive = _isActiveMove;
        (_selectedUnit, _isActiveMove) = (null, false);
        HideLine();
        if (wasActive)
            AimSignals.End();
    }

    private ActorMoveDragEffect ShowLine(Unit troop)
    {
        // The first normal skill decides which layers OnDrag searches; without one it searches
        // them all.
        _normalAttack = troop.ActorSystems.SkillSystem.GetSkillStatusList(SkillType.NormalSkill) is [var first, ..] ? first : null;
        var line = _moveDragEffect = PoolService.SpawnGameObject<ActorMoveDragEffect>("effect_move_drag", troop.Position)!;
        line.Initialize(troop, _normalAttack, RenderLayers.BulletTime);
        AimSignals.Start(SkillUsingType.Move, troop);
        return line;
    }

    private void HideLine()
    {
        _moveDragEffect?.PointerUp();
        _moveDragEffect = null;
    }
}
