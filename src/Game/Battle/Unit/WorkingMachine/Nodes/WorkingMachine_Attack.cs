/*
 * Runs the saw as a loop in which each update raises the pace and strikes once the interval for
 * that pace has passed. OnStart resets the ramp, and starts the sound and the danger zone that
 * OnEnd takes away. At the end of the ramp ReachFullSpeed runs once, and wounds the target if the
 * machine has the shredder skill. The flag it sets also decides, when the behaviour completes,
 * whether the machine gets its burst of speed.
 */
namespace Quarnel;

/// <summary>Saws until the target is dead or away, and fails then. Its reach fills up as the saw nears full speed.</summary>
public sealed class WorkingMachine_Attack : UnitNode_Base<WorkingMachine>
{
    private const string _buffId = "WorkingMachine_Attack_bleeding";

    private ISkillStatus _skill = null!;
    private float _maxATKCountTime;
    private float _minATKCountPerSec;
    private float _maxATKCountPerSec;
    private float _elapsedTime;
    /// <summary>
    /// Starts at negative infinity, so the first update strikes without waiting.
    /// </summary>
    private double _lastAtkTime;
    private bool _isMaxSpeed;
    private SoundPlayerManger.LoopSFXPlayer? _sfxPlayer;
    private AddressableHolder? _zone;
    private Buff? _wound;

    /// <summary>From edge to edge. The square of the range, to which the table's number is tuned.</summary>
    private float Reach => _skill.ATKRange * _skill.ATKRange;

    protected override void OnStart()
    {
        base.OnStart();
        _skill = Skill;
        var values = _skill.EffectValues;
        (_maxATKCountTime, _minATKCountPerSec, _maxATKCountPerSec) = (values[0], values[1], values[2]);
        (_isMaxSpeed, _elapsedTime, _lastAtkTime, _wound) = (false, 0f, double.NegativeInfinity, null);
        _sfxPlayer = SoundPlayerManger.Instance.GetLoopSFXPlayer("workingmachine_attack", Actor.CTSOnDestroy.Token);
        // A range of 1.5 gives a reach of 2.25, and a body radius of 0.5 makes the circle 2.75.
        // TryStrike also takes off the victim's radius, so a wide victim can be hit with its
        // centre outside the circle.
        var reach = new Physics2D.CircleShape(Actor.Position.XZO(), Actor.SizeRadius + Reach);
        _zone = DangerZone.Announce(reach, _maxATKCountTime, float.PositiveInfinity, bearer: Actor);
    }

    protected override NodeStatus OnUpdate()
    {
        // With a ramp of 4 s from 1 to 5 strikes, 2 s give a share of 0.5 and 3 strikes per
        // second, before the skill's pace is multiplied in.
        var share = (_elapsedTime += Time.Delta).ShareOf(_maxATKCountTime);
        var strikesPerSecond = InGameStatCalculator.GetSkillPace(Actor, _skill.Data.Id) * float.Lerp(_minATKCountPerSec, _maxATKCountPerSec, share);
        Actor.View.ActorAnimationPlayer!.SetAnimationSpeed(strikesPerSecond);
        if (share >= 1f && !_isMaxSpeed)
            ReachFullSpeed();
        // Refilled on each update, so the bleeding can't run out while the saw is on, and has its
        // full duration left afterwards.
        _wound?.RemainTime = _wound.Info.Duration;
        // The target is checked only when a strike is due. Until then the node keeps running, even
        // if the target has died or left.
        return Time.Now - _lastAtkTime < 1f / strikesPerSecond || TryStrike(Actor.Target) ? NodeStatus.Running : NodeStatus.Failure;
    }

    protected override void OnEnd()
    {
        _sfxPlayer?.Kill();
        _zone?.Destroy();
        (_sfxPlayer, _zone) = (null, null);
    }

    protected override void OnBehaviorCompleteAfterStart()
    {
        if (!_isMaxSpeed || Actor is not { CanUseMoveSpeedUp: true, IsDie: false, Info.Hp: > 0f })
            return;
        Log.Info("MoveSpeedUp Start");
        // This starts the chase: the machine's OnUpdate counts it down and lets the extra speed
        // fade with it.
        Actor.MoveSpeedUpDuration = Actor.MaxMoveSpeedUpDuration;
        System.EffectService.SpawnWithHolder("effect_chainsawcaterpillar_mid", Actor, ViewLocation.Middle, isAttachToUnit: true);
        System.EffectService.SpawnWithHolder("effect_chainsawcaterpillar_bottom", Actor, ViewLocation.Bottom, isAttachToUnit: true);
    }

    private void ReachFullSpeed()
    {
        _isMaxSpeed = true;
        System.EffectService.SpawnWithHolder("effect_maxspeed", Actor, ViewLocation.Middle);
        BattleSound.Play("workingmachine_maxspeed");
        if (Actor.FindSkill(WorkingMachine.PerfectShredderSkillKey) is not { } shredder || Actor.Target.GetActor() is not { } victim)
            return;
        var values = shredder.EffectValues;
        victim.Self.AddBuff(Actor.Id, BuffInfoFactory.Bleeding(Actor.Info.Damage * values[1] / 100f, values[0], id: _buffId));
        // Looked up by the id given just above, as the update needs the live buff to refill it.
        // Stays null if none is found.
        _wound = victim.ActorSystems.BuffSystem.GetBuffs(_buffId, GlobalNames.BuffTypeNames.Bleeding)?.FirstOrDefault();
        System.EffectService.SpawnWithHolder("effect_perfectshredder_poping", victim, ViewLocation.Middle);
        BattleSound.Play("workingmachine_perfectshredder");
        Actor.Attack(shredder.Key, victim.Self);
    }

    private bool TryStrike(Target target)
    {
        if (target.IsDie || target.GetActor() is not { CanBeTarget: true } victim
            || Actor.Position.GroundDistance(victim.Position) - victim.SizeRadius - Actor.SizeRadius > Reach)
            return false;
        _lastAtkTime = Time.Now;
        ActorHelper.Action.LookTarget(Actor);
        System.EffectService.SpawnWithHolder("effect_hit_2", victim, ViewLocation.Middle);
        Actor.Attack(_skill.Data.Id, target);
        return true;
    }
}
