/*
 * Checks a HeavyShielder's pistol, shield bash, energy shield, healing cloud and flying armour,
 * mostly by the exact damage and stats that follow from his attack and his modules. A test enlists
 * him through TroopDrill, which keeps him in Troop, places dummies and friends by their distance
 * from him, uses a skill and reads the hits on each victim. HoldFire comes first where his own
 * shots would disturb the result. Several tests place someone out of reach or look again after an
 * effect has ended, so that both its limits and its clean-up are covered.
 */
using static Quarnel.SquadModuleType;

namespace Quarnel.Game.Tests;

/// <summary>His attack is 36, his HP are 900.</summary>
public sealed class HeavyShielderTests() : TroopDrill<HeavyShielder>(4002)
{
    private const string Armour = HeavyShielder.FlyingexplosivearmorSkillId;

    /// <summary>
    /// The numbers are shares of his attack of 36: 46.8 is 1.3 times, 50.4 is 1.4 times, and 27 is
    /// three quarters. In the last case the target's 91.8 less the neighbour's 45 leaves 46.8.
    /// </summary>
    [Theory]
    [InlineData(36f, 0f)]
    [InlineData(46.8f, 0f, LargeCaliberPistol)]
    [InlineData(50.4f, 0f, HeavyBullet)]
    [InlineData(27f, 27f, ShotgunMod)]
    [InlineData(36f, 36f, ShotgunMod, OverloadedSlug)]
    [InlineData(36f, 0f, EnergyTransporter)] // he has no shield
    [InlineData(91.8f, 45f, EnergyTransporter, ShieldBatteryMac)]
    public void OneShotDoesWhatTheCardsSay(float toTarget, float toNeighbour, params SquadModuleType[] modules)
    {
        Enlist(modules);
        var (target, neighbour) = (Dummy(1.2f), Dummy(1.9f, 0.7f));
        // The reload comes after the modules are on, so that whatever they do at a reload is part
        // of the shot that follows.
        Troop.Reload();

        UseOnce(HeavyShielder.PistolShotSkillId);

        Assert.Equal((toTarget, toNeighbour), (DamageTo(target), DamageTo(neighbour)));
    }

    [Fact]
    public void ABashThatIsReadyAndHasNobodyInReachDoesNotKeepHimFromReloading()
    {
        Enlist(Weapon.ShieldThruster, 0);
        var enemy = Dummy(4f);

        // One hit more than a magazine holds can only come after a reload, so the wait is the
        // whole test. The enemy stands at 4, too far for the bash.
        Battle.RunUntil(() => HitsOn(enemy).Count > Troop.Info.MaxATKCount, atMost: 15f);
    }

    [Fact]
    public void ABashThrowsThoseInFrontBack()
    {
        Enlist(Weapon.ShieldThruster, 0);
        var enemy = Dummy(1.2f);

        UseOnce(HeavyShielder.ShieldBashSkillId);

        Assert.Equal([93.6f], HitsOn(enemy));
        // The dummy stood 1.2 from him, so it must have been thrown more than 1.3.
        Assert.True(enemy.Position.X > Left + 2.5f);
    }

    [Fact]
    public void ABlockChargesTheBashIfItIsTheFirstHitAfterTheRest()
    {
        Enlist(Weapon.ShieldThruster, 6);
        HoldFire();
        var (skill, enemy) = ((AutoSkillStatus)Troop.FindSkill(HeavyShielder.ShieldBashSkillId)!, Dummy(1.2f));
        skill.ResetGearGauge();

        // The gauge is both the expected value and the switch for the rest: 1 waits 2.1 seconds, 0
        // does not wait. The first hit is not blocked and uses up the rest, the second is blocked
        // but comes too soon, and the third is blocked after a rest and charges the bash.
        foreach (var (blockChance, gauge) in new[] { (0f, 0f), (100f, 0f), (100f, 1f) })
        {
            Battle.Run(gauge * 2.1f);
            Troop.Info.ActorStats.SetValue(ActorStatType.BLKChance, blockChance - 10f); // the shield adds 10
            enemy.Attack(1f, ActorHelper.EmptyDamageFrom.Nameless, Troop.Self);
            Assert.Equal(gauge, skill.CurrentGearGauge);
        }
    }

    [Fact]
    public void ACrushingBashKillsTheSmallAndHurtsTheLargeMore()
    {
        Enlist(Weapon.ShieldThruster, 3, TheCrusher, GodofDestroy, ShockBoost, LegBreaker);
        var (small, large, behind) = (Dummy(1.2f).Self, Dummy(2f, 0.5f, dataId: 5013), Dummy(-1.5f));
        Troop.Info.Hp = 100f;
        var (whole, blows) = (small.Hp, Battle.Record<ActorEventAttack>());

        UseOnce(HeavyShielder.ShieldBashSkillId);

        Assert.True(small.IsDie);
        var kill = Assert.Single(blows.SelectMany(static blow => blow.Infos), static hit => hit.IsKill); // else nobody counts it
        // The killing blow must report the victim's whole HP as its damage, not the bash's own
        // number.
        Assert.Equal((small.Id, whole, whole), (kill.Victim.Id, kill.BeforeHp, kill.Damage));
        // 248.51 divided by 1.5 twice is 110.45, against 93.6 for the bash of level 0 in the test
        // above. The dummy behind him must take nothing.
        Assert.Equal((248.51f, 0f), (DamageTo(large), DamageTo(behind))); // the bash of level 3, half as much again twice
        Assert.Equal((40f, 40f), (Stat(large, ExternalStatType.Slow), Stat(Troop, ExternalStatType.PerATKSpeed)));
        // The bash gives him 54 HP on top of the 100 he was set to.
        Assert.Equal(154f, Troop.Info.Hp, 0.01f);
    }

    [Fact]
    public void TheShieldHasItsFieldsUntilItEndsAndBurstsAfterItsCharge()
    {
        Enlist(Weapon.PortableEnergyShield, 0, MagneticShield, AntiDamageField, MagneticExplosion, GreatBlackOut, ShieldStorm);
        HoldFire();
        // The far dummy is the control: it is outside the damage field but inside the reach of the
        // blackout.
        var (near, far, friend) = (Dummy(2f), Dummy(9f), Friend(-1f));

        Order(HeavyShielder.PortableEnergyShieldSkillId);
        Assert.Equal((-20f, 0f, 40f), Fields());
        Battle.Run(3f);
        Assert.True(!near.CanAct && !far.CanAct);
        Battle.Run(3f);

        // The 135 strikes near and far alike, while 405 and 180 reach only the near one. All three
        // stats must be back at zero once the shield has ended.
        Assert.Equal([405f, 135f, 180f], HitsOn(near));
        Assert.Equal([135f], HitsOn(far));
        Assert.Equal((0f, 0f, 0f), Fields());

        (float, float, float) Fields() => (
            Stat(near, ExternalStatType.PerATKDamage),
            Stat(far, ExternalStatType.PerATKDamage),
            Stat(friend, ExternalStatType.DMGReduction));
    }

    [Fact]
    public void TheChargeOfOneWhoIsGoneDoesNotBurstFromHisSuccessor()
    {
        Enlist(Weapon.PortableEnergyShield, 0, MagneticExplosion, HyperMagneticShield);
        HoldFire();
        var enemy = Dummy(2f);
        Order(HeavyShielder.PortableEnergyShieldSkillId);

        // He goes while the shield is still charging, and the successor is enlisted without the
        // weapon. Four seconds are longer than the three after which the shield above had already
        // struck, so a leftover timer would show as damage or a shifted enemy.
        Troop.Destroy();
        Enlist();
        HoldFire();
        Battle.Run(4f);

        Assert.Equal((0f, Left + 2f), (DamageTo(enemy), enemy.Position.X));
    }

    [Fact]
    public void TheCloudHealsEachSecondAndDopesOnceUntilOneLeavesIt()
    {
        Enlist(Weapon.DrugDustingKit, 0, SteamMaker, RegenConcentrate, PainAmplifier);
        var (stays, leaves, enemy) = (Friend(1f), Friend(-1f), Dummy(0f, 1.2f));
        stays.Info.Hp = 100f;
        var buffs = Battle.Record<ActorEventGetBuff>();

        UseOnce(HeavyShielder.DrugDustingKitSkillId);
        // The origin is 4 away from him, which takes this friend out of the cloud. He must lose
        // the dodge chance, while the one who stays keeps it until the cloud ends.
        leaves.ActorSystems.PhysicsSystem.Warp(Vector3.Zero);
        Battle.Run(2f);
        Assert.Equal((20f, 0f), (Stat(stays, ExternalStatType.DodgeChance), Stat(leaves, ExternalStatType.DodgeChance)));
        Battle.Run(5f);

        // Six heals of 36 × 0.6 × 1.3 = 28.08 make 168.48, which takes him from 100 to 268.48.
        Assert.Equal(100f + (6 * 36f * 0.6f * 1.3f), stays.Info.Hp, 0.01f);
        Assert.Equal(0f, Stat(stays, ExternalStatType.DodgeChance));
        Assert.Equal(2, buffs.Count(buff => buff.ActorId == enemy.Id));
    }

    /// <summary>
    /// Both cases fire two shots, and only the weapon level differs: at level 5 the cloud stands a
    /// second longer than at level 4.
    /// </summary>
    [Theory]
    [InlineData(4, 8f)]
    [InlineData(5, 9f)]
    public void ShotsMakeTheCloudLastLonger(int weaponLevel, float seconds)
    {
        Enlist(Weapon.DrugDustingKit, weaponLevel);
        Dummy(2f);
        UseOnce(HeavyShielder.DrugDustingKitSkillId);
        var cloud = (AutoSkillStatus)Troop.FindSkill(HeavyShielder.DrugDustingKitSkillId)!;
        var start = Time.Now;

        UseOnce(HeavyShielder.PistolShotSkillId);
        UseOnce(HeavyShielder.PistolShotSkillId);
        // The override of the gauge lasts as long as the cloud, so its return to null marks the
        // end.
        Battle.RunUntil(() => cloud.OverrideGearGauge == null);

        Assert.Equal(seconds, Time.Now - start, 0.5);
    }

    [Fact]
    public void ArmourTakesHitsBlowsUpPlateByPlateAndHoldsTheCoolDown()
    {
        Enlist(Weapon.FlyingExplosiveArmor, 0);
        HoldFire();
        var (friend, enemy) = (Friend(3f), Dummy(3.7f));
        Order(Armour, target: friend);

        enemy.Attack(100f, ActorHelper.EmptyDamageFrom.Nameless, friend.Self);
        Battle.Step();
        // The plate takes the whole hit: the friend keeps his 500 HP, and two of three plates
        // remain.
        Assert.Equal((500f, 2), (friend.Info.Hp, Troop.CurrentFlyingExplosiveArmorAOE!.Info.CurrentArmourCnt));
        Battle.RunUntil(() => Troop.CurrentFlyingExplosiveArmorAOE == null);

        Assert.Equal([110f, 110f, 110f], HitsOn(enemy));
        // The elapsed time is close to zero when the last plate has gone, so the cool-down began
        // only then and not when the armour was sent.
        Assert.InRange(Troop.FindSkill(Armour)!.ElapsedTimeFromUseSkill, 0f, 0.1f);
    }

    [Fact]
    public void ArmourSentAgainKeepsItsPlatesAndGiftsAndDoesNotOutliveItsBearer()
    {
        Enlist(Weapon.FlyingExplosiveArmor, 0, BlockGuider, Tornado);
        var friend = Friend(3f);
        Troop.SpawnFlyingExplosiveArmor(friend, useCoolTimeLock: true);

        // The second sending has to add to the armour already worn: six plates are left, where one
        // sending without modules gave three above.
        var armour = Troop.SpawnFlyingExplosiveArmor(friend, useCoolTimeLock: true);
        Assert.Equal((6, 450f, 25f), (armour.Info.CurrentArmourCnt, armour.Info.CurrentHp, Stat(friend, ExternalStatType.BLKChance)));
        Assert.True(friend.ActorSystems.BuffSystem.HasBuffType(GlobalNames.BuffTypeNames.Unstoppable));

        friend.IsSelfDestroy = true;
        friend.ForceKill();
        Battle.Step();
        friend.Revive(1f);
        // He is alive again but must be bare: a hit that still met the old armour would leave him
        // at 500. The cool-down lock has to go with the armour too.
        Dummy(9f).Attack(100f, ActorHelper.EmptyDamageFrom.Nameless, friend.Self);

        Assert.True(friend.Info.Hp < 500f);
        Assert.False(Troop.FindSkill(Armour)!.IsLockCoolTime);
    }

    [Fact]
    public void AWorseInjuryBringsOnePlateHoweverDeepItIs()
    {
        Enlist(Weapon.FlyingExplosiveArmor, 1);
        // One frame passes at full health first, so that the drop to 10 of 900 HP is a change
        // during the battle.
        Battle.Step();

        Troop.Info.Hp = 10f;
        Battle.Run(1f);

        Assert.Equal(1, Troop.CurrentFlyingExplosiveArmorAOE!.Info.CurrentArmourCnt);
    }

    private static float Stat(IActionActor actor, ExternalStatType stat) => actor.Info.ExternalStatGroup.GetAllValue(stat);
}
