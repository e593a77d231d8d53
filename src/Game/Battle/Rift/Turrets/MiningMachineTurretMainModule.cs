namespace InGame.Actor;

/// <summary>A turret: it swings round, fires at each mark of its clip, and begins anew while anybody is in reach.</summary>
public abstract class MiningMachineTurretMainModule(MiningMachineWeaponMainModuleInfo info, bool isLeft)
    : MiningMachineWeaponMainModule(info)
{
    /// <summary>At rest it looks outwards, and a little at the player.</summary>
    private const float RestingHeading = 35f;

    private Task _shotTask = Task.CompletedTask;

    /// <summary>When the next step of its burst is due. Kept from step to step, so that slow frames cost it no shots.</summary>
    private double _due;

    public bool IsLeft { get; } = isLeft;

    public MiningMachineTurretParts Parts { get; private set; } = null!;

    public ISkillStatus TurretSkill { get; private set; } = null!;

    public bool CanAttack => _shotTask.IsCompleted && !Actor.IsDie && TurretSkill.CanUseSkill();

    /// <summary>Its model, clips, shots and sounds are all named after this.</summary>
    protected abstract string Name { get; }

    private string TurretPartsName => $"parts_{Name}";

    private string ShotAnimName => field ??= $"mm_turret_{Name}_shot";

    private string IdleAnimName => field ??= $"mm_turret_{Name}_idle";

    private Transform SpawnPoint => IsLeft ? Actor.View.LeftTurretRoot : Actor.View.RightTurretRoot;

    private float RotationPerSec => TurretSkill.EffectValues[0];

    public virtual float CalcDamage(float originDamage) => originDamage * ExpansionSys.GetFactor(Expansion.EnhancedTurret);

    /// <summary>Of its clip. Turn and shots keep their time, so it is the pause behind them that gets shorter.</summary>
    public virtual float CalcAnimSpeed() => ExpansionSys.GetFactor(Expansion.QuickReloader);

    protected override void OnStart()
    {
        TurretSkill = Actor.ActorSystems.SkillSystem.GetSkillStatusByKey(Info.WeaponTableData.SkillKey)!;
        Parts = PoolService.SpawnGameObject<MiningMachineTurretParts>(TurretPartsName, parent: SpawnPoint.Object)!;
        Utility.ResetLocalTransform(Parts.Transform);
        if (IsLeft)
            Actor.View.LeftTurretParts = Parts;
        else
            Actor.View.RightTurretParts = Parts;
        Straighten();
        Parts.Unfold();
        BattleSound.Play("miningmachine_equip_turret");
    }

    protected override void OnUpdate()
    {
        if (!CanAttack)
            return;

        if (SearchTarget() is { } target)
            (_shotTask = Shooting(target, KillToken)).Forget();
        else if (Parts.Animator.State != IdleAnimName && Parts.Animator.NormalizedTime >= 1f)
            Parts.Animator.Play(IdleAnimName);
    }

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.ClearStage)
            Straighten();
    }

    protected abstract ProjectileInfo MakeProjectileInfo(Target target);

    /// <summary>With all that the three turrets' shots have in common.</summary>
    protected T GetProjectileInfo<T>(Target target) where T : ProjectileInfo, new()
    {
        var shot = ProjectileFactory.GetBaseProjectileInfo<T>(Actor, target, TurretSkill.Key);
        (shot.Damage, shot.Layer) = (CalcDamage(shot.Damage), target.Layer);
        return shot;
    }

    private Target? SearchTarget() =>
        ActorHelper.SkillTargetSearch.SearchTarget(TurretSkill, TurretSkill.Data.ATKRange, Actor, SpawnPoint.Position)?.Self;

    private void Straighten() => Parts.Heading = IsLeft ? 180f - RestingHeading : RestingHeading;

    private async Task Shooting(Target? target, CancellationToken ended)
    {
        _due = Time.Now;
        while (!Actor.IsDie && target is { IsDie: false })
        {
            await Aim(target, ended);
            target = await Shot(target, ended);
            await Wait.NextFrame(ended); // whatever its clip is like, a round takes a frame
        }
    }

    /// <summary>Takes as long as a turn from the right of the screen to the target would: that is the pause between its bursts.</summary>
    private async Task Aim(Target target, CancellationToken ended)
    {
        var (from, start, seconds) = (Parts.Heading, _due, GetRotation(target.Position) / RotationPerSec);
        for (_due += seconds; Time.Now < _due && !Actor.IsDie; await Wait.NextFrame(ended))
        {
            var share = (float)(Time.Now - start) / seconds;
            Parts.Heading = from + (MathF.IEEERemainder(Parts.GetHeading(target.Position) - from, 360f) * share);
        }
    }

    /// <returns>whom it goes on with</returns>
    private async Task<Target?> Shot(Target target, CancellationToken ended)
    {
        var (speed, start) = (CalcAnimSpeed(), _due);
        Parts.Animator.Play(ShotAnimName);
        Parts.Animator.Speed = speed;
        foreach (var mark in Parts.AnimationEvent.TimingKeyMap[ShotAnimName])
        {
            await WaitUntil(start + mark.Time, ended);
            // Many fall while it swings round.
            if (Actor.IsDie || (target.IsDie ? SearchTarget() : target) is not { } victim)
                return null;

            SpawnProjectile(victim);
            if (SearchTarget() is not { } next)
                return null;
            target = next;
        }

        await WaitUntil(Math.Max(_due, start + (Parts.AnimationEvent.AnimationLengthMap[ShotAnimName] / speed)), ended);
        return target;
    }

    private ValueTask WaitUntil(double moment, CancellationToken ended)
    {
        _due = moment;
        return Wait.Seconds(MathF.Max((float)(moment - Time.Now), 0f), ended);
    }

    private void SpawnProjectile(Target target)
    {
        Parts.Heading = Parts.GetHeading(target.Position);
        ProjectileFactory.SpawnProjectile($"projectile_{Name}", Parts.ProjectileRoot, MakeProjectileInfo(target));
        GameSystem.Instance.EffectService.Show("effect_turret_flash", Parts.ProjectileRoot);
        BattleSound.Play($"{Name}_shot");
    }

    /// <summary>On the screen, from 0 to 360 degrees against the clock.</summary>
    private float GetRotation(Vector3 targetPos)
    {
        var way = ScreenSpace.FromWorld(targetPos) - ScreenSpace.FromWorld(SpawnPoint.Position);
        return (float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) + 360f) % 360f;
    }
}
