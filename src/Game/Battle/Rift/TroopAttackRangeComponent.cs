/*
 * Shows a troop's reach between pointer down and pointer up. The constructor hangs a bridge into
 * the input system, and its two handlers call Play and Stop. Release must be called to take the
 * bridge off again.
 */
namespace InGame;

/// <summary>Shows how far a troop reaches while it is pressed.</summary>
public class TroopAttackRangeComponent : GameSystemClass
{
    private readonly InputBridge<FieldHit> _inputBridge;
    private readonly InGameInputSystem _inputSystem;
    private ActorMoveDragEffect? _moveDragEffect;
    private int _effectLife;

    public TroopAttackRangeComponent(InGameInputSystem inputSystem)
    {
        _inputSystem = inputSystem;
        _inputBridge = new InputBridge<FieldHit> { OnPointerDownEvent = OnPointerDown, OnPointerUpEvent = OnPointerUp };
        _inputBridge.AddTags("InGameAttackRange");
        inputSystem.AddBridge(_inputBridge);
    }

    /// <summary>
    /// Also locked when there is no mode at all, since null fails the pattern.
    /// </summary>
    public bool IsLock => GameSystem.InGameModeBase is not { IsPlay: true };

    public static ActorMoveDragEffect SpawnDragEffect(Unit owner)
    {
        var effect = PoolService.SpawnGameObject<ActorMoveDragEffect>("effect_move_drag", owner.Position)!;
        effect.Initialize(owner, owner.ActorSystems.SkillSystem.GetSkillStatusList(SkillType.NormalSkill).ElementAtOrDefault(0), "Default");
        return effect;
    }

    public void Play(Unit unit)
    {
        // The move must be fully recharged: with a maximum of 5, a value of 4.9 still shows
        // nothing.
        if (IsLock || unit.Info.MoveCoolTime < unit.Info.MaxMoveCoolTime || unit.IsDie || !unit.Info.IsPlayable)
            return;

        _moveDragEffect = SpawnDragEffect(unit);
        // Effects come from a pool, so the same object may later serve somebody else. The number
        // tells Stop whether this is still the life that Play began.
        _effectLife = _moveDragEffect.LifeNumber;
    }

    public void Stop()
    {
        if (_moveDragEffect.IsAlive() && _moveDragEffect.LifeNumber == _effectLife)
            _moveDragEffect.PointerUp();
        _moveDragEffect = null;
    }

    public void Release()
    {
        // When the game shuts down the system may already be gone, and the bridge is then left
        // alone.
        if (GameSystem.IsCreated)
            _inputSystem.RemoveBridge(_inputBridge);
    }

    private void OnPointerDown(FieldHit hit)
    {
        // Ends an effect whose pointer up never came, before its reference is overwritten.
        Stop();
        if (hit.Troop != null)
            Play(hit.Troop);
    }

    private void OnPointerUp(FieldHit hit) => Stop();
}
