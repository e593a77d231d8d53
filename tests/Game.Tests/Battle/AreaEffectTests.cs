/*
 * Runs area effects in a small battle. A test places units, spawns an area by name through
 * AreaFactory with an info that describes it, advances the battle and judges by hits, buffs,
 * health or positions. The constructor starts recording before a test does anything, so _hits also
 * holds what happens right at a spawn. The areas belong to Squad, so units from Enemy are their
 * victims and squad units must be spared.
 */
using InGame.AOE;
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public sealed class AreaEffectTests : IDisposable
{
    private const string Plain = "aoe_martyr_remnantofsacrifice";
    private const int Squad = Skirmish.SquadTeam;

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly List<ActorEventBeHit> _hits;

    public AreaEffectTests() => _hits = _battle.Record<ActorEventBeHit>();

    private static Physics2D.CastFilter Enemies => new() { MyTeam = Squad };

    public void Dispose() => _battle.Dispose();

    /// <summary>
    /// With one enemy inside, each action makes one hit. The count is duration through interval,
    /// rounded: 2.5 gives 2, and 1 / 2 gives 0. An interval of 0 with no duration acts once. The
    /// 2.5 added in the last row bring two more actions, not three.
    /// </summary>
    [Theory]
    [InlineData(3f, 1f, 0f, 3)]
    [InlineData(2.5f, 1f, 0f, 2)] // halves go to the even number
    [InlineData(1f, 2f, 0f, 0)]
    [InlineData(0f, 0f, 0f, 1)]
    [InlineData(2f, 1f, 2.5f, 4)] // more time counts in whole intervals
    public void AnAreaActsAsOftenAsItsTimeAllowsAndThenGoes(float duration, float interval, float added, int actions)
    {
        Enemy(0f);
        Enemy(3f); // outside
        var info = Ticks(duration, interval);
        var area = AreaFactory.Spawn<AOE_TickDamage>(Plain, Vector3.Zero, info);
        if (added > 0f)
            area.AddTime(added);
        var seconds = _battle.RunUntil(() => !area.IsInUse);

        Assert.Equal(actions, _hits.Count);
        // Floor matches whole intervals here because the row that adds time has an interval of 1.
        Assert.Equal(duration + MathF.Floor(added) + area.DestroyDelay, seconds, tolerance: 0.15f);
        // The added time belongs to the area alone. The info must stay as it was, since a caller
        // may spawn from it again.
        Assert.Equal(duration, info.Duration);
    }

    [Fact]
    public void NothingHurtsWhileTheGameStandsStill()
    {
        Enemy(0f);
        AreaFactory.Spawn(Plain, Vector3.Zero, Ticks(duration: 1f, interval: 0f));
        // Stopped after the spawn, so the area is already there and has to hold back by itself.
        Time.Scale = 0f;
        _battle.Run(0.2f);

        Assert.Empty(_hits);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void AMissileFallsFirstAndIsGoneWithItsStage(bool isCleared, int hits)
    {
        using var stage = new CancellationTokenSource();
        Enemy(0f);
        AreaFactory.Spawn("aoe_warmachine_missile", Vector3.Zero, Ticks(0f, 0f) with { CancellationToken = stage.Token });
        // Stops 0.1 seconds before the impact, and the run below ends 0.1 after it. A cancel in
        // between must prevent both the hit and the explosion effect.
        _battle.Run(AOE_WarMachineMissile.FallSeconds - 0.1f);
        Assert.Empty(_hits);
        if (isCleared)
            stage.Cancel();
        _battle.Run(0.2f);

        Assert.Equal(hits, _hits.Count);
        Assert.Equal(isCleared, !_battle.System.EffectService.SpawnedEffects.ContainsKey("effect_explosion_shootingfire"));
    }

    /// <summary>
    /// The friend beside the mine doesn't set it off, nor does the enemy who leaves after 0.2
    /// seconds. Whoever stays does, and an enemy who arrives before the explosion is hit along with
    /// the first.
    /// </summary>
    [Fact]
    public void AMineWaitsForWhoStaysAndExplodesOnce()
    {
        var info = new MineInfo { Team = Squad, Damage = 1f, Radius = 1.5f, DetectRadius = 0.5f, Duration = float.MaxValue };
        AreaFactory.Spawn("aoe_mine", Vector3.Zero, info);
        _battle.Spawn(5001, Squad, z: 0.7f);
        _battle.Run(1f);
        var passer = Enemy(0f);
        _battle.Run(0.2f);
        passer.Transform.Position = new Vector3(5f, 0f, 0f);
        _battle.Run(1f);
        Assert.Empty(_hits);

        var first = Enemy(0.5f);
        _battle.Run(0.2f);
        var second = Enemy(-0.5f);
        _battle.RunUntil(() => _hits.Count > 0);
        // The passer still stands at x = 5, 1.2 away: outside the detection radius of 0.5 but
        // inside the blast of 1.5. A fuse left over from the first explosion would therefore show
        // as a third hit.
        AreaFactory.Spawn("aoe_mine", new Vector3(5f, 0f, 1.2f), info); // the same object: the second fuse must not reach it
        _battle.Run(2f);

        Assert.Equal([first.Id, second.Id], _hits.Select(static hit => hit.ActorId));
    }

    [Fact]
    public void BurningGroundLightsWhoStandsThereOnceAndABloodBathHealsFriends()
    {
        var (enemy, friend) = (Enemy(0.5f), _battle.Spawn(5001, Squad, x: -0.5f));
        friend.AddHp(-0.5f * friend.Info.MaxHp);
        var fire = new BaseAoeBurningSea { Team = Squad, TargetLayer = Layer.Ground, Radius = 1f, Duration = 3f, BurningDuration = 9f };
        AreaFactory.Spawn("aoe_burningsea", Vector3.Zero, fire);
        var blood = new BaseAoeBloodBath { Team = Squad, Radius = 1f, Duration = 3f, Interval = 1f, HealRatio = 10f };
        AreaFactory.Spawn("aoe_bloodbath", Vector3.Zero, blood);
        // Longer than both areas, shorter than the burning of 9 seconds, so the one buff is still
        // there to count. The friend starts at half its health, and three heals of 10 percent
        // bring it to 0.8.
        _battle.Run(4f);

        Assert.Single(enemy.ActorSystems.BuffSystem.GetAllBuffs());
        Assert.Empty(friend.ActorSystems.BuffSystem.GetAllBuffs());
        Assert.Equal(0.8f, friend.Info.Hp / friend.Info.MaxHp, tolerance: 0.02f);
    }

    [Fact]
    public void AGravityZoneWithoutItsThrowerStillPullsAndHurts()
    {
        var (caught, free) = (Enemy(1.8f), Enemy(-4f));
        // The thrower's id is -1, so the zone has to do without an actor to ask.
        var info = new AOE_GravityGrenade.AOEInfo(-1, new(), Enemies, radius: 2f, gravityForce: 1f, duration: 4f, default) { Damage = 1f };
        AreaFactory.Spawn("aoe_gravitygrenade", Vector3.Zero, info);
        _battle.Run(1f);
        // The pull covers 1 per second, from 1.8 to 0.8. Later the enemy must rest exactly at 0
        // without overshooting, while the one at -4, outside the radius, never moves.
        Assert.Equal(0.8f, caught.Position.X, tolerance: 0.05f);
        _battle.Run(4f);

        Assert.Equal((0f, -4f), (caught.Position.X, free.Position.X));
        Assert.InRange(_hits.Count, 3, 4);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ADomeTakesHitsWholeUntilItIsEmptyOrItsStageEnds(bool isCleared)
    {
        using var stage = new CancellationTokenSource();
        var rifleman = _battle.Troop(4001, 0f, 0f, new UserData.WeaponInfo(Weapon.ShieldGenerator, 0));
        var gauge = (AutoSkillStatus)rifleman.ActorSystems.SkillSystem.GetSkillStatusByKey(Rifleman.ShieldGeneratorSkillId)!;
        var allies = new Physics2D.CastFilter { MyTeam = Squad }.SetOnlyFindAlly();
        gauge.ResetGearGauge(); // as using the skill does
        AreaFactory.Spawn("aoe_areashield", Vector3.Zero, new AOE_AreaShield.AOEInfo(rifleman.Id, allies, 0f, 2f, stage.Token));
        _battle.Run(5f);
        // While the dome stands, the gauge must not fill, however much is added.
        gauge.AddGearGauge(99f);
        Assert.False(gauge.IsFullGearGauge);

        // A hit far beyond what the rifleman could bear is still taken whole, but uses the dome
        // up. In the other case the small hit leaves it standing, so that only the cancelled stage
        // can end it.
        Hurt(rifleman, isCleared ? 1f : 100f * rifleman.Info.MaxHp);
        Assert.Equal(rifleman.Info.MaxHp, rifleman.Info.Hp);
        if (isCleared)
            stage.Cancel();
        // Gives the dome a step to go. The next hit must then reach the rifleman, and the gauge is
        // free again, counting from 0.
        _battle.Step();
        Hurt(rifleman, 10f);

        Assert.True(rifleman.Info.Hp < rifleman.Info.MaxHp);
        Assert.Equal((null, 0f), (gauge.OverrideGearGauge, gauge.CurrentGearGauge));

        static void Hurt(Unit victim, float damage) =>
            ActorHelper.Behaviour.DoDamage(damage, Target.Empty, InGameModeBase.EnemyTeam, null, victim.Self);
    }

    /// <summary>
    /// The radius of 1 decides who is hit: Enemy(0f) lies inside, Enemy(3f) outside.
    /// </summary>
    private static BaseAoeTickDamageInfo Ticks(float duration, float interval) =>
        new() { Duration = duration, Interval = interval, Radius = 1f, Damage = 1f, CastFilter = Enemies };

    private Unit Enemy(float x) => _battle.Spawn(5001, InGameModeBase.EnemyTeam, x);
}
