/*
 * Pooled picture of a move order: a line from the troop to its destination, and one of three reach
 * markers around that destination. Build makes all the parts hidden; Initialize binds a troop and
 * switches on the marker that suits it, SetDestination follows the drag, and PointerUp returns the
 * effect to the pool, where OnReleaseInPool undoes the binding.
 */
namespace InGame;

/// <summary>The line from a troop to where it would go, and the ring of what it would reach from there.</summary>
[Template("effect_move_drag")]
public class ActorMoveDragEffect : PoolableGameObject
{
    /// <summary>A search range from here on means the whole field.</summary>
    private const float WholeFieldRange = 999f;

    private SkillMoveUI _line = null!;
    private NormalAttackRange _attackRange = null!;
    private DronePilotAttackRange _attackRangeDronePilot = null!;
    private GroundBox _attackRangeFull = null!;
    /// <summary>
    /// Set from Initialize until the release into the pool; SearchRange and SetDestination must not
    /// be used outside that time.
    /// </summary>
    private Unit? _unit;

    public float SearchRange => _unit!.Info.SearchRange;

    public void Initialize(Unit unit, ISkillStatus? normalAttack, string layerName)
    {
        _unit = unit;
        unit.CallbackDestroy += OnUnitDestroy;
        Utility.SetLayerName(Object, layerName, everyDescendant: true);
        if (unit.HasKillZone)
        {
            _attackRangeDronePilot.SetRange(unit.Info.EffectValues[0], unit.Info.EffectValues[1]);
            _attackRangeDronePilot.Play();
        }
        else if (SearchRange >= WholeFieldRange)
        {
            _attackRangeFull.Object.SetActive(true);
        }
        else
        {
            _attackRange.SetRange(SearchRange);
            _attackRange.Play();
        }
        // Comes last, since it needs the troop and sizes the whole-field box only if that is
        // already on.
        SetDestination(Transform.Position);
    }

    public void SetDestination(Vector3 position)
    {
        // The object moves first because the line is its child and would be carried along; Span
        // then places the line in world space.
        Transform.Position = position with { Y = _unit!.Position.Y };
        _line.Span(_unit.Position, Transform.Position);
        if (_attackRangeFull.IsOn && GameSystem.InGameModeBase?.Map is { } map)
        {
            // The box is a child too, so it is put back on the middle of the field after each
            // move.
            _attackRangeFull.Transform.Position = map.FightAreaCollider.WorldCenter;
            _attackRangeFull.SetSize(map.FightAreaCollider.WorldSize.XZO());
        }
    }

    /// <summary>Back to the pool.</summary>
    public void PointerUp()
    {
        // Both the end of a drag and the troop's destruction lead here, so an effect no longer in
        // use is left alone.
        if (IsInUse)
            PoolService.PushToPool(this);
    }

    protected override void Build()
    {
        _line = SkillMoveUI.AddTo(Object);
        _attackRange = new GameObject("AttackRange", Object).Add<NormalAttackRange>();
        _attackRangeDronePilot = new GameObject("AttackRangeDronePilot", Object).Add<DronePilotAttackRange>();
        _attackRangeFull = GroundBox.AddTo(Object, AimLook.Reach);
        HideRings();
    }

    protected override void OnReleaseInPool()
    {
        // Otherwise the destruction of a former troop would still reach this effect after it went
        // back to the pool or to another troop.
        if (_unit != null)
            _unit.CallbackDestroy -= OnUnitDestroy;
        _unit = null;
        HideRings();
    }

    private void OnUnitDestroy(IActionActor unit) => PointerUp();

    private void HideRings()
    {
        _attackRange.Object.SetActive(false);
        _attackRangeDronePilot.Object.SetActive(false);
        _attackRangeFull.Object.SetActive(false);
    }
}
