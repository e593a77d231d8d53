/*
 * Holds a dog in place as a turret, from the leap to the clean-up. OnStart freezes the dog's own
 * behaviour, lengthens the gauge's time and starts PlayStartAnim, which runs on beside the
 * updates. OnUpdate holds fire until that has set _isFinishedAnim, then calls Fire each frame
 * until the gauge's EndTime. Time running out, death and removal from outside all meet in
 * InternalKill, which undoes what OnStart did and may send the dog leaping again.
 */
using InGame.AOE;
using static Quarnel.SquadModuleType;

namespace InGame.Actor;

/// <summary>A dog as a turret: it leaps back to its tracker, unfolds, and stands and shoots until its time is up or it dies.</summary>
public sealed partial class DogTurretModule(DogTurretModule.ModuleInfo info) : ActorModule<DogTurretModule.ModuleInfo>(info)
{
    private const float UnfoldSeconds = 0.5f;

    /// <summary>That of a troop: it is no longer pushed aside.</summary>
    private const int StandingPriority = 50;

    /// <summary>
    /// Kept so that InternalKill can take away just this buff.
    /// </summary>
    private Buff? _unstoppable;
    private bool _isFinishedAnim;
    private bool _isKill;
    private float _elapsedTime;
    /// <summary>
    /// What was last played. No real clip equals this start value, so the first Play goes through.
    /// </summary>
    private (AnimationState State, float Speed) _currentAnim = (AnimationState.None, 0f);

    public enum KillReason { RemoveModule, Die, End }

    public new DogUnit Actor => (DogUnit)base.Actor;

    private DogTurret Turret => Actor.DogTurret;

    protected override void OnStart()
    {
        _unstoppable = Actor.ActorSystems.BuffSystem.AddBuff(Actor.Id, BuffInfoFactory.Unstoppable(float.MaxValue));
        Actor.SetPauseMainBt(true, this);
        Actor.CancelSkills();
        Actor.NavMeshAgent.Priority = StandingPriority;
        OwnStats.SetValue(ExternalStatType.DMGReduction, Actor.GetValue(TurretArmor));
        Arm();

        // Only the extras are added here. A duration of 20 with 50 from AdditionalBattery gives 10
        // seconds more; the leap and the unfolding are added so that they don't eat into the
        // shooting time.
        var duration = Info.DogTurretSkill.EffectValues[3];
        Info.GearGauge.EndTime += (duration * Actor.GetValue(AdditionalBattery) / 100f) + Info.FinalAddDuration
            + (Info.IsSkipEject ? 0f : EjectionController.Seconds) + UnfoldSeconds;
        PlayStartAnim().Forget();
    }

    protected override void OnUpdate()
    {
        _elapsedTime += Time.Delta;
        // A dying dog neither shoots nor runs out of time here; its end comes through OnDie.
        if (!_isFinishedAnim || Actor.IsDyingOnBt)
            return;
        if (Time.Now >= Info.GearGauge.EndTime)
            InternalKill(KillReason.End);
        else
            Fire();
    }

    /// <summary>Kills of its bullets and missiles give it time.</summary>
    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        if (param is not ActorEventAttack { HasKill: true } attack || attack.DamageFrom.Id != _attackKey
            || Actor.FindValues(BattleRecharger) is not [var seconds, ..])
            return;
        // Counts the dead and not the attacks: one missile that kills 3 at 2 seconds each gives 6.
        Info.GearGauge.EndTime += seconds * attack.Infos.Count(static hit => hit.IsDie);
        GameSystem.Instance.EffectService.SpawnWithHolder("effect_dugturret_battlerecharger", Actor, ViewLocation.Middle);
    }

    protected override void OnDie() => InternalKill(KillReason.Die);

    protected override void OnKill() => InternalKill(KillReason.RemoveModule);

    private async Task PlayStartAnim()
    {
        var killed = KillToken;
        if (!Info.IsSkipEject)
            await Actor.EjectionController.Run(killed);
        // The module may have ended during the leap. Going on would switch the gun on again after
        // InternalKill had switched it off.
        if (killed.IsCancellationRequested)
            return;
        Turret.Object.SetActive(true);
        Play(AnimationState.Skill_4, 1f);
        // The wait goes by the clip's length and not by UnfoldSeconds, which only lengthens the
        // gauge.
        var seconds = Actor.View.ActorAnimationPlayer!.AnimationLengthMap[AnimationState.Skill_4];
        _isFinishedAnim = !await Wait.Seconds(seconds, killed).Quietly();
    }

    private void Play(AnimationState state, float speed)
    {
        // Fire asks for the same clip shot after shot; without this check each would start it
        // afresh. A new speed does go through.
        if (_currentAnim == (state, speed))
            return;
        _currentAnim = (state, speed);
        Actor.View.ActorAnimationPlayer!.SetAnimationState(state, speed);
        Turret.Play(state, speed);
    }

    private void InternalKill(KillReason reason)
    {
        if (_isKill)
            return;
        // Set before RemoveModule, so that a call coming back through OnKill does nothing.
        _isKill = true;
        // With RemoveModule as the reason the removal is already under way, so it isn't asked for
        // again.
        if (reason != KillReason.RemoveModule)
        {
            GameSystem.Instance.EffectService.SpawnWithHolder("effect_death_machine_electric", Turret.Transform.Position);
            System.RemoveModule(this);
        }

        Turret.Object.SetActive(false);
        Info.DogTurretSkill.EndOverride();
        OwnStats.Reset();
        if (_unstoppable != null)
            Actor.ActorSystems.BuffSystem.RemoveBuff(_unstoppable);
        Actor.SetPauseMainBt(false, this);
        Actor.NavMeshAgent.Priority = Actor.NavPriority;

        // A dog whose time is up stays where it is unless it has LastPawty. One that is being
        // destroyed is left alone.
        if (!Actor.CTSOnDestroy.IsCancellationRequested && (reason == KillReason.Die || Actor.Has(LastPawty)))
            Ejection();
    }

    /// <summary>Nothing without the module. A dog that has just died lives again before anybody has heard of its death.</summary>
    private void Ejection()
    {
        if (Actor.FindValues(SquadModuleType.Ejection) is not [var hpPercent, ..])
            return;
        // Revived before it leaps. The leap hangs on the stage's token and not on KillToken,
        // because it has to outlast this module.
        Actor.Revive(hpPercent / 100f);
        Actor.EjectionController.Run(AreaFactory.StageToken).Forget();
    }

    /// <param name="FinalAddDuration">seconds on top of the skill's</param>
    /// <param name="IsSkipEject">it unfolds where it stands</param>
    public sealed record ModuleInfo(
        FangTracker FangTracker,
        AutoSkillStatus DogTurretSkill,
        FangTracker_DogTurret.DogTurretGearGauge GearGauge,
        float FinalAddDuration,
        bool IsSkipEject) : IActorModuleInfo;
}
