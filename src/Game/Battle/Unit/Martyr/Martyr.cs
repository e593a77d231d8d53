/*
 * Follows the rolling skill through the actor's events and turns a knockback during it into a
 * delayed death. OnMyActorEvent keeps IsRolling and starts the routine, which holds a pose for as
 * long as the push lasts and then kills him. Initialising clears the flag and stops a routine left
 * over, so nothing of an earlier life goes on.
 */
namespace InGame.Actor;

/// <summary>Rolls into the squad and bursts. Thrown back while he rolls, he bursts where he lands.</summary>
public sealed class Martyr : Unit
{
    public const string RollingSkillId = "martyr_moverolling";

    private Routine? _coDestroyByKnockBack;

    public bool IsRolling { get; set; }

    protected override async Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        await base.OnAfterInitialize(spawnInfo);
        IsRolling = false;
        _coDestroyByKnockBack?.Stop();
        _coDestroyByKnockBack = null;
    }

    protected override void OnMyActorEvent(ActorEventParam param, object[] args)
    {
        switch (param)
        {
            case ActorEventRunSkill { SkillId: RollingSkillId }:
                IsRolling = true;
                break;
            case ActorEventEndSkill { SkillId: RollingSkillId }:
                IsRolling = false;
                break;
            case ActorEventBePushed { PushType: PushType.KnockBack } push when IsRolling:
                // A second push starts the wait anew: thrown for 0.5 seconds and again after 0.3,
                // he dies 0.5 seconds after the second push.
                _coDestroyByKnockBack?.Stop();
                _coDestroyByKnockBack = StartRoutine(CoDestroyByKnockBack(push.Duration));
                break;
        }
    }

    [Template("Martyr")]
    private static void Build(GameObject body) => body.Add(new Martyr()).BuildBody("martyr", ModelLight.Enemy);

    private IEnumerator<RoutineStep> CoDestroyByKnockBack(float delay)
    {
        var player = View.ActorAnimationPlayer!;
        player.SetAnimationState(AnimationState.Skill_2, 1f, forceRun: true);
        // Locked only once the pose is set, so that this is the pose held during the flight.
        player.AnimStateLock.Lock(this);
        yield return RoutineStep.Seconds(delay);
        player.AnimStateLock.Unlock(this);
        _coDestroyByKnockBack = null;
        // Something else may have killed him during the wait.
        if (!IsDie)
            Kill();
    }
}
