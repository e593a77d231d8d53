/*
 * Runs a FangTracker and his dogs through short battles and checks damage, health, timing and
 * state by number. A test usually enlists him through OwnerTests with a weapon, a level and
 * modules, places dummies by their distance from him, lets the battle run for a time or until a
 * condition holds, and then reads the recorded hits through DamagesTo. Where plain attacks would
 * blur the numbers, HoldFire or a lock on one skill comes before the wait. HoldFire reaches only
 * the dogs that exist when it is called, so it has to be called again for dogs that come later.
 */
using InGameHelper;
using static Quarnel.SquadModuleType;

namespace Quarnel.Game.Tests;

public sealed class FangTrackerTests() : OwnerTests<FangTracker>(4005)
{
    [Fact]
    public void TheDogBitesHarderForEachMarkAndTheSixthShotBurstsThem()
    {
        var tracker = Enlist(Weapon.WhistleRifle, 0, MassBleeding);
        var (dummy, other) = (Dummy(4f), Dummy(11f));
        // The other dummy starts with a single mark and should be hit just once, by the burst. Its
        // lone 255 below shows that the burst reaches marked enemies besides the one being shot.
        tracker.AddMarkingBuff(other.Id, 1);

        Battle.RunUntil(() => dummy.ActorSystems.BuffSystem.HasBuffType("bleeding"));

        // Six shots of 85 come first, and the burst of 255, three times 85, has to be the last hit
        // recorded.
        Assert.Equal((6, 255f), (DamagesTo(dummy).Count(static damage => damage == 85f), DamagesTo(dummy)[^1]));
        Assert.Contains(34f * 1.5f, DamagesTo(dummy));
        Assert.Equal([255f], DamagesTo(other));
        Assert.Equal(0, FangTracker.CountMarks(dummy));
    }

    [Fact]
    public void AReloadHealsTheLivingDogsAndRaisesOneOfTheFallen()
    {
        var tracker = Enlist(Weapon.CyberneticsLeash, 0, ThreeMusketeers, BeastRestorative);
        var dogs = tracker.Dogs;
        dogs.ForEach(static dog => dog.ForceKill());

        // With both dogs dead, the first reload raises only one, at 76. The second heals that one
        // by 114 to 190 and raises the other at 76, so the order of the list matters here.
        tracker.Reload();
        Assert.Equal([76f, 0f], dogs.Select(static dog => dog.Info.Hp));
        tracker.Reload();

        Assert.Equal([190f, 76f], dogs.Select(static dog => dog.Info.Hp));
    }

    [Fact]
    public void OneWhoComesWhenTheSquadHasItsModulesHasTwoEqualDogsAndNoMore()
    {
        // Weapon and modules are given to the squad before he exists, so his dogs must pick them
        // up as he is enlisted. Passing the modules to Enlist would test the other path, where
        // they are added to a troop already standing.
        Battle.Mode.MyPlayerState.WeaponPool.Add(new(Weapon.CyberneticsLeash, 6));
        Battle.Give(CyberneticsLeash);
        Battle.Give(ThreeMusketeers);

        var dogs = Enlist(Weapon.WhistleRifle, 0).Dogs;

        Assert.Equal(2, Count<DogUnit>());
        Assert.Equal([395f, 395f], dogs.Select(static dog => MathF.Round(dog.Info.MaxHp)));
    }

    [Fact]
    public void ATreeCanCashInTheMarksAndThrowTheDogClear()
    {
        var tracker = Enlist(Weapon.WhistleRifle, 0);
        // The node writes its result into this shared variable, and the test keeps the same object
        // so that it can read the value after the tree has run.
        var (dog, dummy, worth) = (tracker.Dogs[0], Dummy(9f), (SharedFloat)0f);
        HoldFire(tracker);
        tracker.AddMarkingBuff(dummy.Id, 5);
        var tree = new BehaviorTree();
        BtHelper.SetActorIdToBt(tree, dog.Id);
        // The sequence fixes the order: the target is set first because the later nodes work on
        // it, and the marks are turned into damage before the dog hangs on, becomes a turret and
        // is ejected.
        tree.Definition = new TreeDefinition("test", _ => new Sequence(
            new UnitNode_Do<DogUnit>(it => it.Target = dummy.Self),
            new DogNode_SetSharedMarkingDamge { SkillId = "attackdog_attack_bite", DamageResult = worth },
            new AttackDog_HangingSetting { IsSet = true },
            new AttackDog_DogTurret(),
            new AttackDog_Eject()));

        dog.Object.Add(tree);
        Battle.Run(1f);
        // After one second the marks are spent and the dog is still hidden. The next second must
        // bring it back, visible, able to act and open to being targeted.
        Assert.Equal((57.8f, 0, true), (MathF.Round(worth.Value, 2), FangTracker.CountMarks(dummy), dog.View.IsHide));
        Battle.Run(1f);

        Assert.Equal((true, true, false), (dog.CanAct, dog.CanBeTarget, dog.View.IsHide));
    }

    [Fact]
    public void ALeashTakenUpInTheFightStrengthensTheDogsOfTheNextStage()
    {
        var tracker = Enlist(Weapon.WhistleRifle, 1);
        // The speed is read before the leash is equipped and compared afterwards with a literal,
        // so the first assertion shows the starting 20 and the unchanged HP together.
        var (hp, speed) = (tracker.Dogs[0].Info.MaxHp, Stat(tracker.Dogs[0]));
        tracker.WeaponSystem.EquipWeapon(new(Weapon.CyberneticsLeash, 1));
        Assert.Equal((hp, 20f), (tracker.Dogs[0].Info.MaxHp, speed));

        // Only the change of stage may bring the leash's 1.3 times HP to the dog. The attack speed
        // must stay at 20, which would fail if the bonus were given twice.
        ClearStage();

        Assert.Equal(hp * 1.3f, tracker.Dogs[0].Info.MaxHp, 0.01f);
        Assert.Equal(20f, Stat(tracker.Dogs[0]));

        static float Stat(DogUnit dog) => dog.Info.ExternalStatGroup.GetAllValue(ExternalStatType.PerATKSpeed);
    }

    [Fact]
    public void TheLeashShieldsTheDogAndSendsIt()
    {
        var tracker = Enlist(Weapon.CyberneticsLeash, 0, ThornArmorDog);
        var (dog, dummy) = (tracker.Dogs[0], Dummy(4f));
        // With the marking shot locked, no mark can raise the dog's damage, so the last hit stays
        // at 44.2.
        tracker.FindSkill(FangTracker.MarkingShotSkillId)!.LockCanUse.Lock(this);

        Battle.RunUntil(() => dummy.ActorSystems.BuffSystem.HasBuffType("stagger"), atMost: 4f);

        Assert.Equal(44.2f, DamagesTo(dummy)[^1]);
        Assert.Equal((38f, true), (InGameStatCalculator.GetThorns(dog), dog.ActorSystems.BuffSystem.HasBuffType("shield")));
    }

    [Theory]
    [InlineData(10f, 22.1f)]
    [InlineData(12.4f, 28.9f, AdditionalBattery, EnhancedTurret)]
    public void ATurretShootsTheWeakestUntilItsTimeIsUp(float seconds, float damage, params SquadModuleType[] modules)
    {
        var tracker = Enlist(Weapon.DogTurret, 0, modules);
        var (dog, strong, weak) = (tracker.Dogs[0], Dummy(3f, 2.5f), Dummy(3f, -1f));
        // Half its HP makes this dummy the weakest, and the turret must keep to it for its whole
        // time. A single hit on the strong one fails the test.
        weak.Info.Hp /= 2f;
        HoldFire(tracker);

        Battle.RunUntil(() => dog.IsLockMainBt, atMost: 1f);
        // RunUntil gives back the time it took, which is here how long the dog stayed a turret: 10
        // seconds bare, 12.4 with the two modules.
        Assert.Equal(seconds, Battle.RunUntil(() => !dog.IsLockMainBt), 0.05f);

        Assert.Equal([damage], DamagesTo(weak).Distinct());
        Assert.Empty(DamagesTo(strong));
        Assert.Null(((AutoSkillStatus)tracker.FindSkill(FangTracker.DogTurretSkillId)!).OverrideGearGauge);
    }

    [Fact]
    public void ADogThatWasATurretAsHeSnipedDoesNotLeapAfterwards()
    {
        var tracker = Enlist(Weapon.DogTurret, 0);
        // The second weapon is added to the first, so he has the turret and the sniper skill at
        // once.
        tracker.WeaponSystem.EquipWeapon(new(Weapon.HighDensityBullet, 0));
        var (dog, target) = (tracker.Dogs[0], Dummy(6f));
        HoldFire(tracker);
        Battle.RunUntil(() => dog.IsLockMainBt, atMost: 1f);
        // Without this lock the dog could become a turret again, and the wait for IsLockMainBt to
        // clear might not end in time.
        tracker.FindSkill(FangTracker.DogTurretSkillId)!.LockCanUse.Lock(this);

        Order(tracker, FangTracker.HighDensitySniperBulletSkillId, target);
        Battle.RunUntil(() => !dog.IsLockMainBt, atMost: 12f);
        // The extra half second gives a leap that was merely delayed the time to show itself.
        Battle.Run(0.5f);

        Assert.Equal(1, tracker.FindSkill(FangTracker.HighDensitySniperBulletSkillId)!.SkillUseCount);
        Assert.False(dog.DogStormController.IsRunning);
    }

    [Fact]
    public void ADogThatDiesAsATurretBailsOutAndFightsOn()
    {
        var tracker = Enlist(Weapon.DogTurret, 0, Ejection);
        var (dog, dummy) = (tracker.Dogs[0], Dummy(4f));
        Battle.RunUntil(() => dog.DogTurret.Object.ActiveSelf);

        // HP is set to zero directly, so the death happens in the turret's own course. ForceKill
        // would be a different way to die.
        dog.Info.Hp = 0f;
        Battle.RunUntil(() => dog.View.IsHide, atMost: 2f);
        Battle.RunUntil(() => dog.CanAct, atMost: 2f);

        Assert.Equal((114f, false, false), (MathF.Round(dog.Info.Hp), dog.View.IsHide, dog.DogTurret.Object.ActiveSelf));
        // The wait itself is the check that the dog fights on: it must get within 1 of the dummy
        // in three seconds.
        Battle.RunUntil(() => dog.Position.GroundDistance(dummy.Position) < 1f, atMost: 3f);
    }

    [Fact]
    public void TheDogHoldsWhomHeSnipesAndTheBulletGoesOnThroughOthers()
    {
        var tracker = Enlist(Weapon.HighDensityBullet, 0, WarheadUpgrade, SpiralPenetrator, LoadedKill);
        var (dog, before, target, behind, last) = (tracker.Dogs[0], Dummy(3f), Dummy(6f), Dummy(8f), Dummy(10f));
        // At 1 HP this dummy falls to whatever hits it. The skill must be ready again shortly
        // after, at a moment when the dog is still on its victim.
        behind.Info.Hp = 1f;
        HoldFire(tracker);

        Order(tracker, FangTracker.HighDensitySniperBulletSkillId, target);
        Battle.Run(1.5f);
        Assert.True(dog.View.IsHide && target.ActorSystems.BuffSystem.HasBuff("bound"));
        Assert.True(tracker.FindSkill(FangTracker.HighDensitySniperBulletSkillId)!.CanUseSkill());
        Battle.RunUntil(() => dog.CanAct, atMost: 3f);

        // The hits are sorted, so their order in time does not count: ten bites of 27.2 and one
        // bullet of 803.25. The dummy in front takes 0.6 of the bullet, 481.95.
        Assert.Equal([.. Enumerable.Repeat(27.2f, 10), 803.25f], DamagesTo(target).Order());
        Assert.Equal([481.95f], DamagesTo(before));
        Assert.Empty(DamagesTo(last));
        Assert.True(!dog.View.IsHide && dog.Position.GroundDistance(tracker.Position) < 2f);
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    public void IfHisVictimFallsAsHeTakesAimHeShootsTheNextOrSavesTheBullet(int fallen, int shots)
    {
        // The crate stands on the enemy team at the very spot of the second dummy, since Left is
        // -4 and that dummy is 4 away. It must not be taken for the next victim.
        var crate = Battle.Mode.SpawnActor(new ActorSpawnInfo(InGameModeBase.EnemyTeam, 1001, 0, InGameModeBase.EnemyTeam, null), Vector3.Zero);
        var tracker = Enlist(Weapon.HighDensityBullet, 0);
        var (skill, enemies) = (tracker.FindSkill(FangTracker.HighDensitySniperBulletSkillId)!, new[] { Dummy(6f), Dummy(4f) });
        HoldFire(tracker);

        Order(tracker, FangTracker.HighDensitySniperBulletSkillId, enemies[0]);
        Battle.Run(0.5f);
        // The ordered victim is first in the array. With one fallen the second dummy is shot, and
        // with two nobody is left, so no shot falls and the skill stays usable.
        foreach (var enemy in enemies[..fallen])
            enemy.ForceKill();
        Battle.Run(1.5f);

        Assert.Equal((shots, shots == 0, false), (DamagesTo(enemies[1]).Count, skill.CanUseSkill(), crate.IsDie));
    }

    [Theory]
    [InlineData(0.2f)] // in its leap
    [InlineData(1.5f)] // on its victim
    [InlineData(3.6f)] // on its way back
    public void TheDogOfTheNextStageKnowsNothingOfTheLastOnesStorm(float seconds)
    {
        var tracker = Enlist(Weapon.HighDensityBullet, 0, DogExoUpgrade);
        HoldFire(tracker);
        Order(tracker, FangTracker.HighDensitySniperBulletSkillId, Dummy(6f));
        Battle.Run(seconds);
        // Guards the three times given above: the storm must really be under way at each, or the
        // rest would prove nothing.
        Assert.True(tracker.Dogs[0].DogStormController.IsRunning);

        tracker.ForceKill();
        ClearStage();
        var dog = Assert.Single(tracker.Dogs);
        // The new stage brought a new dog, which the first HoldFire could not reach.
        HoldFire(tracker);
        Battle.Run(4f);

        Assert.Equal((true, false, null, 494f), (dog.CanBeTarget, dog.View.IsHide, dog.OverrideMiddlePosition, MathF.Round(dog.Info.Hp)));
        tracker.Destroy();
        Assert.Equal(0, Count<DogUnit>());
    }

    [Theory]
    [InlineData(76.5f, 136f)]
    [InlineData(114.75f, 183.6f, ImpactMaximizer, ExplosionUpgrade)]
    public void AParasiteSlowsItsHostAndBurstsAndThoseLeftOverShortenTheCoolDown(float hit, float blast, params SquadModuleType[] modules)
    {
        var tracker = Enlist(Weapon.ParasiticBurstShot, 0, modules);
        var (skill, host) = (tracker.FindSkill(FangTracker.ParasiticBurstShotSkillId)!, Dummy(4f));
        var speed = host.Info.MoveSpeed;
        HoldFire(tracker);

        Order(tracker, FangTracker.ParasiticBurstShotSkillId, host);
        Battle.RunUntil(() => Hits.Count == 1, atMost: 2f);
        // At most two seconds have passed since the order, so an elapsed time of 10.4 or more
        // shows that over eight seconds were credited to the cool-down.
        Assert.InRange(skill.ElapsedTimeFromUseSkill, 10.4f, 11.4f);
        Assert.True(host.Info.MoveSpeed < speed);
        Battle.Run(2.5f);

        Assert.Equal([hit, blast], DamagesTo(host));
        Assert.Equal(speed, host.Info.MoveSpeed);
    }
}
