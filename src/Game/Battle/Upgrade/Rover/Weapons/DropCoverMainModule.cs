/*
 * Drops covers at fixed offsets around the aimed point. OnLaunch picks the animation and the
 * number of covers, and at each SPAWN event sends one on its way without waiting for it to land.
 * Both ways, by projectile and from orbit, end in SpawnCoverDrop, which creates the cover, sets
 * its HP, hands it the upgrades and sets off its landing blast. The covers are kept in
 * _currentCoverDrops, which decides whether the weapon still counts as running, until OnPauseTw
 * destroys them.
 */
namespace InGame;

/// <summary>Puts walls around the aimed point: two from the rover's launcher, or three from orbit.</summary>
public sealed class DropCoverMainModule(RcrWeaponMainModuleInfo info) : RcrTwMainModule(info)
{
    /// <summary>
    /// Distance kept from the right edge of the fight area in defense mode: with that edge at 20,
    /// no cover is placed beyond X 18.5.
    /// </summary>
    private const float EntranceRoom = 1.5f;

    /// <summary>
    /// Fallen covers stay listed until OnPauseTw clears it, so IsRunning has to ask each one
    /// whether it is dead.
    /// </summary>
    private readonly List<Target> _currentCoverDrops = [];

    private float _hp;

    /// <summary>From the aimed point; the last is that of the cover which only the orbit sends.</summary>
    public static IReadOnlyList<Vector3> Places { get; } = [new(0f, 0f, 1.5f), new(0f, 0f, -1.5f), new(-2.5f, 0f, 0f)];

    public Vector3 SpawnBasePos { get; private set; }

    /// <summary>As long as one of its covers stands.</summary>
    public override bool IsRunning => base.IsRunning || _currentCoverDrops.Exists(static cover => !cover.IsDie);

    /// <summary>
    /// A percentage of the rover's max HP, worked out once: 2000 HP and a value of 30 give each
    /// cover 600. The upgrades' damage and healing are in turn percentages of this number.
    /// </summary>
    protected override void OnInitialize() =>
        _hp = Actor.Info.ActorStats.GetValueOrDefault(ActorStatType.MaxHp) * Skill.EffectValues[0] / 100f;

    protected override async Task OnLaunch(object? arg, CancellationToken stageOver)
    {
        using var _ = stageOver.Register(static () => Log.Info("전술무기 취소됨"));
        // The argument must be the aimed point as a Vector3; null or another type throws here,
        // before any animation starts.
        SpawnBasePos = (Vector3)arg!;
        var isFromOrbit = FindValues(RcrWeaponModuleType.GirlsFromOrbit) != null;
        // Clip and count belong together: the clip needs an event SPAWN_1, SPAWN_2 and so on for
        // each cover, and Places needs as many entries.
        var (clip, count) = isFromOrbit ? ("tw_coverdrop_launch_2", 3) : ("tw_coverdrop_launch_1", 2);
        await RcrView.PlayAndWaitAnimation("tw_coverdrop_aim", 0.2f, stageOver);
        stageOver.ThrowIfCancellationRequested();

        RcrView.PlayAnimation(clip, 0.2f);
        var played = 0f;
        for (var i = 0; i < count; i++)
        {
            // Event times count from the start of the clip, so just the part not yet waited for is
            // left: events at 0.4 and 1.0 seconds give waits of 0.4 and 0.6.
            var due = RcrView.GetTimingEventTime(clip, $"SPAWN_{i + 1}");
            await Wait.Seconds(due - played, stageOver);
            played = due;
            var place = GetSafePos(SpawnBasePos + Places[i]);
            (isFromOrbit ? SpawnCoverDropWithOrbital(place, stageOver) : SpawnCoverDropWithProjectile(place, stageOver)).Forget();
        }
        // The rest of the clip after its last event, so the launch doesn't end in the middle of
        // the animation.
        await Wait.Seconds(RcrView.GetAnimationLength(clip) - played, stageOver);
    }

    protected override void OnPauseTw(bool isPause)
    {
        // Goes through a copy, so the loop holds even if destroying a cover should change the
        // list.
        foreach (var cover in _currentCoverDrops.ToArray())
            cover.GetActor()?.Destroy();
        _currentCoverDrops.Clear();
    }

    /// <summary>A step further in than the nearest walkable point: no cover stands on the very edge.</summary>
    public static Vector3 GetSafePos(Vector3 target)
    {
        var nearest = NavigationHelper.GetClosestReachablePosition(target);
        // The step goes on in the direction from the target to the walkable point: a target at X
        // 10 whose nearest point is X 8 ends at X 7. The limit for defense mode comes after the
        // step, so the step can't lead past it.
        var safe = nearest + (nearest - target).Normalized();

        // Whoever runs into it must be on the field by then: out there he could neither break it nor be fought. And a troop
        // that has got behind it must find room to come back.
        return GameSystem.Instance.InGameModeBase is { ModeType: ModeType.Defense, Map: { } map }
            ? safe with { X = Math.Min(safe.X, map.FightAreaRight - EntranceRoom) }
            : safe;
    }

    /// <summary>
    /// The cover stands two seconds after the effect appears, with the launch sound halfway. If the
    /// stage ends during either wait, the cancelled wait throws and no cover is made.
    /// </summary>
    private async Task SpawnCoverDropWithOrbital(Vector3 place, CancellationToken stageOver)
    {
        GameSystem.Instance.EffectService.Show("effect_coverdrop_orbital_drop", place);
        await Wait.Seconds(1f, stageOver);
        BattleSound.Play("dropcover_launch");
        await Wait.Seconds(1f, stageOver);
        SpawnCoverDrop(place);
    }

    private async Task SpawnCoverDropWithProjectile(Vector3 place, CancellationToken stageOver)
    {
        BattleSound.Play("dropcover_launch");
        // Waits for the landing, so the real cover appears where the flying one vanishes. A
        // cancelled flight throws and leaves nothing behind.
        await FlyingCover.Fly(RcrView.CurrentParts!.GetRoot("Projectile").Position, place, stageOver);
        SpawnCoverDrop(place);
    }

    private void SpawnCoverDrop(Vector3 place)
    {
        Effect.ShakeCamera.Request(ShakeCameraPower.Small);
        var spawn = new ActorSpawnInfo(Actor.OwnerPlayerId, ActorDataId.DropCover, Actor.Info.Level, Actor.Info.Team, null);
        if (GameSystem.Instance.InGameModeBase!.SpawnActor(spawn, place) is not CoverDrop cover)
            return;
        _currentCoverDrops.Add(cover.Self);
        // Max HP must be set first, because the line after fills the current HP from it.
        cover.Info.ActorStats.SetValue(ActorStatType.MaxHp, _hp);
        cover.Info.Hp = cover.Info.MaxHp;
        // Must come before DropExplosion, so that the orbital upgrade's damage, radius and stun
        // are in place when the cover lands.
        GiveUpgrades(cover);
        cover.DropExplosion();
        BattleSound.Play("dropcover_arrive");
    }

    private void GiveUpgrades(CoverDrop cover)
    {
        var info = cover.CoverDropInfo;
        // Each upgrade is read by a pattern of three values; if it is missing or shorter, its
        // block is skipped and that part of the info stays as it was.
        if (FindValues(RcrWeaponModuleType.GoodbyeKiss) is [var blastPercent, var force, var blastDiameter, ..])
        {
            (info.UseDieExplosion, info.ExplosionDamage) = (true, _hp * blastPercent / 100f);
            (info.KnockBackForce, info.ExplosionRangeRadius) = (force, blastDiameter / 2f);
        }
        if (FindValues(RcrWeaponModuleType.StubbornGirl) is [var thornPercent, var healPercent, var quietSeconds, ..])
        {
            (info.UseRecovery, info.RecoveryAmount, info.NoHitTimeForRecover) = (true, _hp * healPercent / 100f, quietSeconds);
            // Thorns go into a container under this class's name, apart from other sources. A
            // cover of 600 HP with 10 percent gets 60.
            info.ExternalStatGroup.GetOrCreateStatContainer(nameof(DropCoverMainModule))
                .SetValue(ExternalStatType.Thorns, _hp * thornPercent / 100f);
            ShowThorns(cover);
        }
        if (FindValues(RcrWeaponModuleType.GirlsFromOrbit) is [var dropPercent, var dropDiameter, var stunSeconds, ..])
        {
            (info.UseDropExplosion, info.DropDamage) = (true, _hp * dropPercent / 100f);
            (info.DropRangeRadius, info.StunDuration) = (dropDiameter / 2f, stunSeconds);
        }
    }
}
