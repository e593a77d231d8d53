/*
 * Decides when the squad may leave its posts. In-game events tell it when the last wave begins and
 * when a stage is cleared, and actor events tell it when the squad last attacked. OnUpdate weighs
 * these times once a second and sets CanMove, which then stays set until Clear.
 */
namespace InGame;

/// <summary>Keeps the squad at its posts, until the last enemies of a stage turn out to be beyond its reach.</summary>
public class TroopLimitMoveComponent : GameSystemComponent
{
    private const float Interval = 1f;
    private const float LastWaveStayingLimitTime = 30f;
    private const float LastAttackLimitTime = 5f;

    private InGameModeRiftInfiltration _modeRift = null!;
    private double _nextTime;
    private double _lastWaveStartTime;
    /// <summary>
    /// After Clear this is 0, which counts as long ago: a squad that has not attacked since does
    /// not hold the release back.
    /// </summary>
    private double _lastAttackStartTime;
    private bool _isLastWave;

    /// <summary>Whether the squad may leave its places. Once it may, it may until the stage is cleared.</summary>
    public bool CanMove { get; set; }

    public void Initialize(InGameModeRiftInfiltration mode)
    {
        _modeRift = mode;
        // Both listeners stay until OnDestroy removes them, so this is to be called once for each
        // component.
        GameSystem.InGameEvent.AddListener(HandleInGameEvent);
        GameSystem.ActorEvent.AddListener(HandleActorEvent);
    }

    public void Clear()
    {
        (CanMove, _isLastWave, _lastWaveStartTime, _lastAttackStartTime) = (false, false, 0, 0);
        _modeRift.MoveStageTroop();
    }

    protected override void OnUpdate()
    {
        if (CanMove || Time.Now < _nextTime)
            return;

        _nextTime = Time.Now + Interval;
        // Say the last wave began at 100 and the squad last attacked at 128. At 131 the 30 seconds
        // are over, but the attack is only 3 seconds old; at 134 both limits are passed and the
        // squad may move if an enemy is left.
        CanMove = _isLastWave
            && Time.Now - _lastWaveStartTime > LastWaveStayingLimitTime
            && Time.Now - _lastAttackStartTime > LastAttackLimitTime
            && _modeRift.HasEnemy;
    }

    protected override void OnDestroy()
    {
        if (!GameSystem.IsCreated)
            return;

        GameSystem.InGameEvent.RemoveListener(HandleInGameEvent);
        GameSystem.ActorEvent.RemoveListener(HandleActorEvent);
    }

    private void HandleInGameEvent(InGameEventType type, object[] args)
    {
        // Each new wave restarts the clock, but only one with no successor opens the way. A
        // missing rule fails the pattern and counts as not the last wave.
        if (type == InGameEventType.ClearStage)
            Clear();
        else if (type == InGameEventType.NextWave)
            (_isLastWave, _lastWaveStartTime) = (_modeRift.RuleWave is { HasNextWave: false }, Time.Now);
    }

    private void HandleActorEvent(ActorEventParam param, object[] args)
    {
        // Only the player's own playable troops push the time forward; attacks by enemies or by
        // another player's troops do not. An attacker that is no longer found is passed over.
        if (param is ActorEventAttack && GameSystem.ActionActorContainer.Get(param.ActorId) is { Info.IsPlayable: true } troop
            && troop.OwnerPlayerId == _modeRift.MyPlayerState.PlayerId)
        {
            _lastAttackStartTime = Time.Now;
        }
    }
}
