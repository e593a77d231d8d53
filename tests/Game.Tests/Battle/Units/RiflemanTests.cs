/*
 * Checks a Rifleman's rifle, grenades, gravity shell, shield zone and bullet spree, with damage
 * worked out from a plain shot of 50 and the factors of his modules. It has its own small set of
 * helpers: Enlist sets him up without critical hits, Dummy places enemies by distance, Order aims
 * a skill along the field, and Damages and DamageTo read the list that the battle fills with hits.
 * HoldFire usually comes before a direct spawn or an order, so that the recorded hits belong to
 * the one skill under test. Tests of lasting effects also look after the end, when speed, damage
 * and shields must be back to normal.
 */
using InGame.AOE;
using UserData;
using static Quarnel.SquadModuleType;

namespace Quarnel.Game.Tests;

public sealed class RiflemanTests : IDisposable
{
    private const int RiflemanId = 4001;
    private const int DrifterId = 5001;
    private const float Left = -4f;

    private readonly TestBattle _battle = TestBattle.Start();
    private readonly List<ActorEventBeHit> _hits;

    /// <summary>
    /// The recorder must be attached before a test spawns anyone. The list goes on filling by
    /// itself, and clearing it does not stop the recording.
    /// </summary>
    public RiflemanTests() => _hits = _battle.Record<ActorEventBeHit>();

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void HeEmptiesHisMagazineReloadsAndTheNextShotAloneHitsHarder()
    {
        var rifleman = Enlist(Weapon.ServiceAssaultRifle, 3);
        Assert.Empty(TreeCheck.FindFaults(rifleman));
        Dummy(3f);

        // The magazine holds 16, so the eighteen hits are 16 plain ones, the first after the
        // reload at 2.5 × 59 = 147.5, and a plain one again. Two shots into the new magazine leave
        // 14.
        _battle.RunUntil(() => _hits.Count == 18);

        Assert.Equal([.. Enumerable.Repeat(59f, 16), 147.5f, 59f], Damages());
        Assert.Equal(14, rifleman.Info.ATKCount);
    }

    /// <summary>
    /// FatBullet makes 65 of 50, which is 1.3 times, and either blast alone makes 35, which is 0.7
    /// times. With both blasts one deals 50 × 0.7 × 0.7 = 24.5, and the two together 49.
    /// </summary>
    [Theory]
    [InlineData(50f, 0f)]
    [InlineData(65f, 0f, FatBullet)]
    [InlineData(35f, 35f, ExplosionBullet)] // the blast is in place of the hit
    [InlineData(35f, 35f, SquadModuleType.SmartBullet)]
    [InlineData(58.5f, 58.5f, FatBullet, SquadModuleType.SmartBullet, TacticalAI)]
    [InlineData(49f, 49f, SquadModuleType.SmartBullet, ExplosionBullet)] // a blast at each of the two
    public void OneShotDoesWhatTheCardsSay(float toTarget, float toNeighbour, params SquadModuleType[] modules)
    {
        var rifleman = Enlist(Weapon.ServiceAssaultRifle, 0, modules);
        var (target, neighbour) = (Dummy(3f), Dummy(3.8f));

        // The count falls from 16 to 15 with the first shot, and the lock follows at once so that
        // no second one is fired. The three seconds let the bullet and its blasts arrive.
        _battle.RunUntil(() => rifleman.Info.ATKCount == 15);
        HoldFire(rifleman);
        _battle.Run(3f);

        Assert.Equal((toTarget, toNeighbour), (DamageTo(target), DamageTo(neighbour)));
    }

    [Fact]
    public void HisMagazineThrowsEnemiesBackAndGoesOffInBulletsAndAGrenade()
    {
        var rifleman = Enlist(Weapon.GrenadeGenerator, 0, ShockMac, GrenadeOverflow, SquadModuleType.SmartBullet, Fireworks);
        HoldFire(rifleman);
        // The second dummy stands behind him at -3 and is there to be left alone: exactly one push
        // may be recorded, and it must be the near one's.
        var (near, _) = (Dummy(1f), Dummy(-3f));
        var pushes = _battle.Record<ActorEventBePushed>();

        rifleman.Reload();
        // Reloading throws the grenade at once, and with these modules the magazine holds 13
        // instead of 16.
        Assert.Equal((13, 1), (rifleman.Info.ATKCount, Count<RiflemanGrenade>()));
        Assert.Equal((near.Id, 2.5f), (Assert.Single(pushes).ActorId, pushes[0].Force));
        // The bullets are released over time, so the test waits for the moment when eight are in
        // the air together.
        _battle.RunUntil(() => Count<InGame.SmartBullet>() == 8, atMost: 3f);
        _battle.Run(3f);

        Assert.Contains(35f, Damages());
    }

    /// <summary>
    /// The factors on the plain 90 are 1.35 for GrenadeUpgrade and 0.7 for GrenadeSpree, which
    /// throws three in exchange.
    /// </summary>
    [Theory]
    [InlineData(1, 90f)]
    [InlineData(1, 121.5f, GrenadeUpgrade)]
    [InlineData(3, 63f, GrenadeSpree)]
    public void GrenadesLandAroundTheTarget(int count, float damage, params SquadModuleType[] modules)
    {
        var rifleman = Enlist(Weapon.GrenadeGenerator, 0, modules);
        // Only the rifle is locked. HoldFire would lock the whole auto skill list, and here he has
        // to throw unasked.
        rifleman.FindSkill(Rifleman.RifleShotSkillId)!.LockCanUse.Lock(this);
        Dummy(5f);

        // The wait stops at the first frame with a grenade in it, so the count shows that those of
        // a spree are thrown together.
        _battle.RunUntil(() => Count<RiflemanGrenade>() > 0);
        Assert.Equal(count, Count<RiflemanGrenade>());
        _battle.Run(3f);

        Assert.Equal(damage, Damages()[0]);
    }

    [Fact]
    public void HeLeavesLiveGrenadesWhenHeFalls()
    {
        Enlist(Weapon.GrenadeGenerator, 5).ForceKill();

        // Their number is left to chance within these bounds. The three seconds afterwards let
        // them go off with their owner dead, which must not raise an error.
        Assert.InRange(Count<RiflemanGrenade>(), 3, 5);
        _battle.Run(3f);
    }

    /// <summary>
    /// SpreeMag gives half as many rounds again at 0.85 of the damage, and SpreeFatBullet lifts
    /// that to 1.15: 30 × 1.15 = 34.5.
    /// </summary>
    [Theory]
    [InlineData(30, 30f)]
    [InlineData(45, 25.5f, SpreeMag)]
    [InlineData(45, 34.5f, SpreeMag, SpreeFatBullet)]
    [InlineData(30, 30f, RiflemanAtkSpeedUp)] // denser, not fewer
    public void ASpreeFiresAllItsRoundsAtThreeOfThoseInItsCone(int rounds, float damage, params SquadModuleType[] modules)
    {
        var rifleman = Enlist(Weapon.OverloadFireSystem, 0, modules);
        HoldFire(rifleman);
        // Four stand in the cone although a round hits three, so the choice must vary for each of
        // them to be hurt. Those outside are behind him, too far to the side, or too far off.
        Unit[] inCone = [Dummy(2f), Dummy(3f, 2f), Dummy(4f, -2f), Dummy(6f)];
        Unit[] outside = [Dummy(-2f), Dummy(1f, 2.5f), Dummy(8f)];

        OrderSpree(rifleman);
        _battle.Run(3.2f);

        // Thirty rounds at three enemies make exactly 90 equal hits, so a lost or doubled round
        // shows up. The spree must also end in a reload.
        Assert.Equal(Enumerable.Repeat(damage, rounds * 3), Damages());
        Assert.All(inCone, enemy => Assert.True(DamageTo(enemy) > 0f));
        Assert.All(outside, enemy => Assert.Equal(0f, DamageTo(enemy)));
        Assert.Equal(ActorStateType.Reload, rifleman.State.CurrentState);
    }

    [Fact]
    public void ASpreeThatIsOrderedOnTheRunGoesWhereItWasAimed()
    {
        var rifleman = Enlist(Weapon.OverloadFireSystem, 0);
        HoldFire(rifleman);
        var (ahead, behind) = (Dummy(5f), Dummy(-2f));
        _battle.Order(rifleman, new MoveCommand(new Vector3(Left + 3f, 0f, 0f), useStamina: false));
        _battle.Run(0.3f);
        var stood = rifleman.Position;
        // The extra frame carries him past the spot he aimed from. The touched point, 0.01 ahead
        // of that spot, may now lie behind him, and a direction taken from where he stands now
        // would turn the spree on the dummy at his back.
        _battle.Step();

        Order(rifleman, Rifleman.BulletSpreeSkillId, distance: 0.01f, stood);
        _battle.Run(3.2f);

        // With only one enemy in the cone, 30 rounds of 30 make 900.
        Assert.Equal((900f, 0f), (DamageTo(ahead), DamageTo(behind)));
    }

    /// <summary>
    /// The number of times counts only hits of exactly this damage, so other hits by the same
    /// object do not matter. HighCapacityShield raises the damage 1.4 times, from 24 to 33.6, and
    /// LargeShieldBattery the number of hits from 9 to 12.
    /// </summary>
    [Theory]
    [InlineData(Weapon.GrenadeGenerator, 18f, 5, ToxicAdditives, NerveGas)]
    [InlineData(Weapon.ShieldGenerator, 24f, 9, ElectricityShield)]
    [InlineData(Weapon.ShieldGenerator, 33.6f, 9, ElectricityShield, HighCapacityShield)]
    [InlineData(Weapon.ShieldGenerator, 24f, 12, ElectricityShield, LargeShieldBattery)]
    [InlineData(Weapon.ShieldGenerator, 45f, 5, VoltageRelease)]
    [InlineData(Weapon.GravityShell, 38.5f, 4, GravityShackle)]
    [InlineData(Weapon.GravityShell, 105f, 1, SpaceSinking)]
    [InlineData(Weapon.GravityShell, 28f, 6, ParticleRelease)] // one as it opens, then five
    public void WhatHeLeavesOnTheFieldHurtsAsItsCardsSay(Weapon weapon, float damage, int times, params SquadModuleType[] modules)
    {
        var rifleman = Enlist(weapon, 0, modules);
        HoldFire(rifleman);
        var enemy = Dummy(3f);

        if (weapon == Weapon.GrenadeGenerator)
            rifleman.SpawnGrenade(enemy.Position);
        else if (weapon == Weapon.ShieldGenerator)
            rifleman.SpawnAreaShield();
        else
            rifleman.SpawnGravityGrenade(enemy.Position);
        // Twenty seconds outlast all these effects, so the enemy's speed must be whole again at
        // the end.
        _battle.Run(20f);

        Assert.Equal(times, Damages().Count(dealt => dealt == damage));
        Assert.Equal(1f, enemy.Info.MoveSpeedRatio);
    }

    [Fact]
    public void HisZoneSpursHimOnWhileItStandsAndLeavesAShield()
    {
        var rifleman = Enlist(Weapon.ShieldGenerator, 0, EnergySpreeShield, StimulantShield, ShieldOverload);
        HoldFire(rifleman);

        rifleman.SpawnAreaShield();
        _battle.Run(1f);
        // Inside the zone his shot rises by a quarter from 50 to 62.5, and his attack speed by 25.
        // Both must be gone when the zone has ended, and only the shield remains.
        Assert.Equal((62.5f, 25f), Numbers());
        _battle.Run(12f);

        Assert.Equal((50f, 0f), Numbers());
        Assert.True(rifleman.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Shield));

        (float, float) Numbers() =>
            (rifleman.GetRifleShotDamage(), InGameStatCalculator.GetPerSkillATKSpeed(rifleman, Rifleman.RifleShotSkillId));
    }

    [Fact]
    public void SlowFramesDontHurryASpree()
    {
        var rifleman = Enlist(Weapon.OverloadFireSystem, 0);
        HoldFire(rifleman);
        Dummy(3f);
        OrderSpree(rifleman);
        _battle.RunUntil(() => _hits.Count == 1);

        // Six frames of a quarter second are 1.5 seconds. At about ten rounds a second that is 15
        // hits after the first, so 16, give or take one. A spree that fired more to make up for
        // long frames would exceed it.
        for (var frames = 0; frames < 6; frames++)
            _battle.Loop.Step(0.25f);

        Assert.InRange(_hits.Count, 15, 17);
    }

    [Fact]
    public void ASpreeWithEverythingSlowsBurnsAndProtectsAndLeavesTheBarrelHot()
    {
        var rifleman = Enlist(Weapon.OverloadFireSystem, 6, SuppressiveFire, OverheatBullet, BurningSea, OverheatBarrel);
        HoldFire(rifleman);
        var enemy = Dummy(3.25f);
        var speed = enemy.Info.MoveSpeed;

        OrderSpree(rifleman);
        // The spree is still running at 2.9 seconds, so the slowing, the burning and the
        // protection are seen while they last. The next 0.4 seconds take it past its end.
        _battle.Run(2.9f);
        Assert.True(enemy.Info.MoveSpeed < speed);
        Assert.True(enemy.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Burning));
        Assert.Equal((40f, 5), (InGameStatCalculator.GetDMGReduction(rifleman), Count<AOE_BurningSea>()));

        _battle.Run(0.4f);
        // Burning hurts the same enemy, so only hits that come from a skill are counted as rounds.
        var rounds = _hits.FindAll(hit => hit.Info.DamageFrom is ActorHelper.SkillDamageFrom);
        Assert.InRange(rounds.Count, 31, 62);
        Assert.Equal(40.8f * 1.3f, rounds[0].Info.Damage, 0.01f); // halfway to the edge
        Assert.Equal((speed, 0f), (enemy.Info.MoveSpeed, InGameStatCalculator.GetDMGReduction(rifleman)));
        // The hot barrel lifts the rifle from 50 to 70 after the spree, and six seconds later both
        // the bonus and its effect object must be gone.
        Assert.Equal((70f, true), (rifleman.GetRifleShotDamage(), rifleman.GoFxOverheatBarrel.IsActive));

        _battle.Run(6f);
        Assert.Equal((50f, false), (rifleman.GetRifleShotDamage(), rifleman.GoFxOverheatBarrel.IsActive));
    }

    [Theory]
    [InlineData("stunned")]
    [InlineData("killed")]
    [InlineData("pooled")]
    public void ASpreeThatIsBrokenOffLeavesNothingBehindAndHeObeysAgain(string fate)
    {
        var rifleman = Enlist(Weapon.OverloadFireSystem, 0, SuppressiveFire);
        HoldFire(rifleman);
        var enemy = Dummy(3f);
        var speed = enemy.Info.MoveSpeed;
        OrderSpree(rifleman);
        _battle.Run(1f);

        if (fate == "stunned")
            rifleman.ActorSystems.BuffSystem.AddBuff(enemy.Id, BuffInfoFactory.Stun(0.5f));
        else if (fate == "killed")
            rifleman.ForceKill();
        else
            rifleman.Destroy();
        _battle.Run(0.1f);
        // What lands in the first tenth of a second is left out. From then on nothing of the
        // broken spree may hit.
        _hits.Clear();
        _battle.Run(1f);

        Assert.Empty(_hits);
        Assert.Equal(speed, enemy.Info.MoveSpeed);
        Assert.Empty(_battle.System.EffectService.SpawnedEffects["effect_bulletspree"]);

        rifleman.Revive(1f);
        // One who was destroyed is replaced by a new troop, which must not inherit anything from
        // the spree. In the other cases the same man goes on.
        rifleman = fate == "pooled" ? Enlist(Weapon.OverloadFireSystem, 0) : rifleman;
        _battle.Order(rifleman, new MoveCommand(new Vector3(Left, 0f, 2f), useStamina: false));
        // The walk to the side is the check that he takes orders again, and it must be done within
        // three seconds.
        _battle.RunUntil(() => rifleman.Position.Z > 1.8f, atMost: 3f);
    }

    [Fact]
    public void TheGravityShellOpensItsFieldWhereHeAims()
    {
        var rifleman = Enlist(Weapon.GravityShell, 0, GnawingGravity, GravityImpact);
        HoldFire(rifleman);
        var enemy = Dummy(7f);

        Order(rifleman, Rifleman.GravityGrenadeSkillId, distance: 5f);
        _battle.Run(7f);

        // Distinct keeps the order of first appearance, so the 98 must come before the 49s.
        Assert.Equal([98f, 49f], Damages().Distinct());
        // The enemy started at 7 and must end at the aimed point, 5 from him, so the field has
        // drawn it in by 2.
        Assert.Equal(5f, enemy.Position.X - Left, 0.1f);
    }

    [Fact]
    public void HisShieldZoneTakesHitsForHimAndHeShootsOn()
    {
        var rifleman = Enlist(Weapon.ShieldGenerator, 0);
        var enemy = Dummy(3f);
        // Nobody orders the zone. He has to set it up by himself within these three seconds, and
        // to deal at least two shots of 50 from behind it.
        _battle.Run(3f);

        enemy.Attack(100f, ActorHelper.EmptyDamageFrom.Nameless, rifleman.Self);

        Assert.Equal((500f, 1), (rifleman.Info.Hp, Count<AOE_AreaShield>()));
        Assert.True(DamageTo(enemy) >= 100f);
    }

    [Fact]
    public void AWiderZoneCoversAFriendFurtherOffAndWithLuckIsFollowedByAnother()
    {
        var rifleman = Enlist(Weapon.ShieldGenerator, 3, ExpansionShield);
        HoldFire(rifleman);
        var (friend, enemy) = (_battle.Spawn(RiflemanId, rifleman.Info.Team, Left + 3.45f), Dummy(9f));

        var encores = 0;
        for (var zones = 0; zones < 20; zones++)
        {
            rifleman.SpawnAreaShield();
            // The count starts one lower because the zone just spawned passes through the loop as
            // well. A zone with one follower gives -1 + 2 = 1, and a zone without gives 0.
            for (encores--; HasZone(); encores++)
            {
                _battle.Run(0.1f);
                // The blow is big enough to break a zone at once, so a zone still standing in the
                // next round is a new one. The friend at 3.45 must not lose any HP.
                enemy.Attack(10_000f, ActorHelper.EmptyDamageFrom.Nameless, friend.Self);
                _battle.Run(0.1f);
            }
        }

        Assert.Equal(500f, friend.Info.Hp);
        // Chance decides, so only wide bounds for twenty zones are checked: some must be followed,
        // but not nearly all.
        Assert.InRange(encores, 1, 15);

        bool HasZone() => ((AutoSkillStatus)rifleman.FindSkill(Rifleman.ShieldGeneratorSkillId)!).OverrideGearGauge != null;
    }

    /// <summary>One who never hits critically, so that the numbers are the cards'.</summary>
    private Rifleman Enlist(Weapon weapon, int level, params SquadModuleType[] modules)
    {
        var rifleman = (Rifleman)_battle.Troop(RiflemanId, Left, weapons: new WeaponInfo(weapon, level));
        // The chance is set before the modules are added, so a module that raises it would still
        // count.
        rifleman.Info.ActorStats.SetValue(ActorStatType.CriticalChance, 0f);
        foreach (var module in modules)
            rifleman.SquadModuleSystem!.CheatAdd(module, isReconnect: false);
        return rifleman;
    }

    private Unit Dummy(float distance, float z = 0f)
    {
        var dummy = _battle.Spawn(DrifterId, InGameModeBase.EnemyTeam, Left + distance, z);
        dummy.Info.ExternalStatGroup.GetOrCreateStatContainer("Dummy").SetValue(ExternalStatType.PerMaxHp, 10_000f);
        return dummy;
    }

    /// <summary>
    /// Locks what he would use unasked. Orders and direct spawns still work, and the test object
    /// serves as the key of the lock.
    /// </summary>
    private void HoldFire(Rifleman rifleman) =>
        rifleman.ActorSystems.SkillSystem.AutoSkillList.ForEach(skill => skill.LockCanUse.Lock(this));

    private void OrderSpree(Rifleman rifleman) => Order(rifleman, Rifleman.BulletSpreeSkillId, distance: 0.01f);

    /// <summary>
    /// Aims to the right along the field. Without aimedFrom the point is measured from where he
    /// stands now; with it, from the given spot, which is also passed on in the command.
    /// </summary>
    private void Order(Rifleman rifleman, string skillId, float distance, Vector3? aimedFrom = null) =>
        _battle.Order(rifleman, new SkillCommand(new()
        {
            SelectedSkillKey = skillId,
            TouchPosition = (aimedFrom ?? rifleman.Position) + (Vector3.UnitX * distance),
            AimedFrom = aimedFrom,
            LookDirection = Direction.Right,
        }));

    /// <summary>
    /// Takes the hits on all victims in their order. Rounding to two places makes the values
    /// comparable with literals.
    /// </summary>
    private List<float> Damages() => _hits.ConvertAll(hit => MathF.Round(hit.Info.Damage, 2));

    /// <summary>
    /// Sums first and rounds once, so that small errors of single hits do not add up.
    /// </summary>
    private float DamageTo(Unit victim) => MathF.Round(_hits.Where(hit => hit.ActorId == victim.Id).Sum(hit => hit.Info.Damage), 2);

    private int Count<T>() where T : Component => ObjectTree.Current.FindAll<T>().Count;
}
