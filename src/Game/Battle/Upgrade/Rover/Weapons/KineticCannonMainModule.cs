/*
 * Runs the turret as one long task. OnUpdate starts Shooting when the turret is idle and a target
 * is found; Shooting opens it, fires shot after shot with a new search after each, and closes it
 * again. While that task runs, CanAttack is false, so two sequences never overlap. All waits are
 * divided by Speed to keep in step with the animation.
 */
using InGame.RCR;

namespace InGame;

/// <summary>The rover's turret: it opens, fires at one enemy after another, and closes when none is left in range.</summary>
public sealed class KineticCannonMainModule(RcrWeaponMainModuleInfo info) : RcrWeaponMainModule(info)
{
    private const string ShotClip = "turret_shot";

    private Task _shotTask = Task.CompletedTask;

    public ISkillStatus KineticCannonSkill => Skill;

    public bool CanAttack => _shotTask.IsCompleted && !Actor.IsDie && Skill.CanUseSkill();

    private RCRParts Turret => Actor.View.TurretParts;

    /// <summary>
    /// A factor: an upgrade of 25 gives 1.25, so a clip of 1 second takes 0.8.
    /// </summary>
    private float Speed => 1f + (GetValue(RcrWeaponModuleType.KineticCannonATKSpeedUp) / 100f);

    /// <summary>Nobody once the last enemy has fallen: only crates are left then, and what they hold would come too late.</summary>
    public IActionActor? SearchTarget()
    {
        if (GameSystem.Instance.InGameModeBase is InGameModeStage { Rule: RuleWave fight } && fight.CanClearRule())
            return null;
        var range = Skill.Data.ATKRange + GetValue(RcrWeaponModuleType.KineticCannonRangeUp);
        return ActorHelper.SkillTargetSearch.SearchTarget(Skill, range, Actor, Actor.Position);
    }

    protected override void OnUpdate()
    {
        // CanAttack comes first, so no search is made while the turret is busy.
        if (CanAttack && SearchTarget() is { } enemy)
            (_shotTask = Shooting(enemy.Self)).Forget();
    }

    private async Task Shooting(Target? target)
    {
        // Death of the rover or removal of the module breaks off whichever wait is running, and
        // the turret then doesn't go on to close.
        using var ended = CancellationTokenSource.CreateLinkedTokenSource(Actor.CTSOnDie.Token, KillToken);
        Turret.SetAnimationSpeed(Speed);
        await Wait.Seconds(Play("turret_open"), ended.Token);
        // Ends when the search finds nobody or its target is already dead.
        for (; target is { IsDie: false }; target = SearchTarget()?.Self)
            await Shot(target, ended.Token);
        await Wait.Seconds(Play("turret_close"), ended.Token);
    }

    private async Task Shot(Target target, CancellationToken ended)
    {
        var began = Time.FrameCount;
        var length = Play(ShotClip);
        // The shell leaves at the clip's first event, whose time is given for normal speed: 0.3
        // seconds at a speed of 1.25 becomes 0.24. The rest of the clip is waited for after the
        // shot.
        var delay = Turret.Animator.Clips!.Clips[ShotClip].Events[0].Time / Speed;
        await Wait.Seconds(delay, ended);
        Fire(target);
        await Wait.Seconds(length - delay, ended);
        if (Time.FrameCount == began)
            await Wait.NextFrame(ended); // a clip without length would never let the frame end
    }

    private void Fire(Target target)
    {
        var shell = ProjectileFactory.GetBaseProjectileInfo<RcrProjectile.RcrProjectileInfo>(Actor, target, Skill.Key);
        (shell.Layer, shell.ExplosionRange) = (target.Layer, GetValue(RcrWeaponModuleType.KineticCannonRangeAttack));
        var muzzle = Turret.GetRoot("Projectile").Position;
        // The template must fit the range: without the upgrade's range the plain shell is used,
        // with it the one whose end effect is a shock.
        ProjectileFactory.SpawnProjectile(shell.ExplosionRange == 0f ? RcrProjectile.Plain : RcrProjectile.Exploding, muzzle, shell);
        GameSystem.Instance.EffectService.Show("effect_muzzle", muzzle, EffectService.GetRotation(muzzle, target.MiddlePosition));
        BattleSound.Play("rcr_kineticcannon");
    }

    /// <returns>the seconds that it takes</returns>
    private float Play(string clip)
    {
        Turret.Animator.Play(clip);
        return Turret.Animator.Clips!.Clips[clip].Length / Speed;
    }
}
