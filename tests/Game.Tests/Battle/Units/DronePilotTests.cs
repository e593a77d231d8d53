/*
 * Tests the drone pilot by the weapon he carries: pistol drones, discharge, laser, bomb drones and
 * nano swarm. Enlist gives him the weapon and the squad its modules, and Dummy sets up something
 * to shoot at. Most tests then call HoldFire, so that the damage counted comes from the skill in
 * question, and let the battle run for a set time or until a state is reached. Results are read
 * from the recorded hits, from skill gauges and from counts of objects still in the tree, so the
 * running times matter as much as the damages.
 */
using InGame.AOE;
using static Quarnel.SquadModuleType;

namespace Quarnel.Game.Tests;

public sealed class DronePilotTests() : OwnerTests<DronePilot>(4003)
{
    [Theory]
    [InlineData(5f, 40f)]
    [InlineData(8f, 20f)] // beyond the pilot's band
    [InlineData(5f, 60f, DroneShotUpgrade, CooldownShot)]
    [InlineData(5f, 30f, Cerberus)]
    public void ADroneFliesOutAndShoots(float distance, float damage, params SquadModuleType[] modules)
    {
        Enlist(Weapon.PistolDrone, 0, modules);
        var dummy = Dummy(distance);

        // Waiting for two hits makes sure there is something to compare below, and that more than
        // the opening shot has the expected damage.
        Battle.RunUntil(() => Hits.Count >= 2, atMost: 4f);

        Assert.All(DamagesTo(dummy), dealt => Assert.Equal(damage, dealt));
    }

    [Fact]
    public void ADroneReloadsForItsPilotAndComesBackToCircleHim()
    {
        var pilot = Enlist(Weapon.PistolDrone, 20);
        var (drone, dummy) = (pilot.Drones[0], Dummy(5f));
        // Two rounds are left, so the third hit can only follow a reload. The count of 19 after it
        // is a magazine of 20 less that one shot.
        drone.Info.ATKCount = 2;

        Battle.RunUntil(() => dummy.ActorSystems.BuffSystem.HasBuffType("stun"), atMost: 5f);
        Assert.Equal((3, 19), (Hits.Count, drone.Info.ATKCount));
        // With its target gone the drone has nothing to shoot at and gets 6 seconds to fly back.
        // It is measured against its own place on the circle, not against the pilot.
        dummy.Destroy();
        Battle.Run(6f);

        Assert.InRange(drone.Position.GroundDistance(pilot.GetRotatePosition(drone)), 0f, 0.8f);
    }

    [Fact]
    public void ADroneThatAStunBringsDownRisesAgain()
    {
        var drone = Enlist(Weapon.PistolDrone, 0).Drones[0];
        // Taken before the stun, since the drone must return to exactly this height.
        var altitude = drone.View.Altitude;

        drone.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Stun(1f), 0);
        Battle.RunUntil(() => drone.View.Altitude == 0f, atMost: 1f);
        // Two seconds cover what is left of the one-second stun and the rise after it.
        Battle.Run(2f);

        Assert.Equal((altitude, Layer.Air), (drone.View.Altitude, drone.Info.Layer));
    }

    [Fact]
    public void TwoHeadedDronesShootAThirdSlower()
    {
        var pilot = Enlist(Weapon.PistolDrone, 0);
        Dummy(2f);
        var alone = CountShots();
        pilot.SquadModuleSystem!.CheatAdd(TwoHeadSnake, isReconnect: false);

        // The count is taken again after the module has come and halved for two drones. A third
        // slower means a ratio near 0.67, and the bounds leave room for shots that fall just
        // inside or outside the time.
        Assert.InRange(CountShots() / 2f / alone, 0.58f, 0.72f);

        int CountShots()
        {
            // A full magazine at the start makes both counts comparable. The first second is
            // thrown away, so that flying out and taking aim don't weigh on the nine that are
            // counted.
            pilot.Drones.ForEach(static drone => drone.Reload());
            Battle.Run(1f);
            Hits.Clear();
            Battle.Run(9f);
            return Hits.Count;
        }
    }

    [Theory]
    [InlineData(new[] { 88f })]
    [InlineData(new[] { 118.8f, 59.4f }, HighVoltageShock, SecondWave)]
    [InlineData(new[] { 88f, 35.2f }, Leakage)]
    [InlineData(new[] { 88f, 17.16f, 17.16f, 17.16f, 17.16f, 17.16f, 17.16f, 17.16f, 17.16f }, HighVoltageNet, TrackingNet)]
    public void ADischargeDoesWhatTheCardsSay(float[] damages, params SquadModuleType[] modules)
    {
        var pilot = Enlist(Weapon.EMPEmitter, 0, modules);
        var dummy = Dummy(5f);
        HoldFire(pilot);

        Battle.RunUntil(() => dummy.ActorSystems.BuffSystem.HasBuffType("stun"), atMost: 4f);
        pilot.Drones[0].SetPauseMainBt(true, this); // with nothing to shoot at it would fly home
        Battle.Run(5f);

        // Both sides are sorted, since the order of hits doesn't matter, while their number does.
        // The first strike of 88 becomes 118.8, or 1.35 times as much, with HighVoltageShock and
        // SecondWave, and the second wave does half of that. Leakage adds 0.4 times 88.
        Assert.Equal(damages.Order(), DamagesTo(dummy).Order());
    }

    [Theory]
    [InlineData(new[] { 22f, 39.6f })]
    [InlineData(new[] { 31.68f, 57.02f, 88.7f }, Overcharger, AmplifyingLens)]
    public void TheLaserGrowsHotterAndThenGivesTheGaugeBack(float[] steps, params SquadModuleType[] modules)
    {
        var pilot = Enlist(Weapon.InterceptionLaser, 0, modules);
        var (skill, dummy) = ((AutoSkillStatus)pilot.FindSkill(DronePilot.SkillIdInterceptionLaser)!, Dummy(3f));
        HoldFire(pilot);

        Battle.Run(2.8f);
        // The gauge still reads 10 while the laser burns. Three seconds later the laser is gone,
        // and so are the override and the gauge.
        Assert.Equal((10f, 1), (skill.CurrentGearGauge, Count<InGame.Actor.InterceptionLaser>()));
        Battle.Run(3f);

        // Distinct keeps the order of first appearance, so this checks the climb as well as the
        // values. The modules multiply by 1.44: 22 becomes 31.68 and 39.6 becomes 57.02, and they
        // add a third step.
        Assert.Equal(steps, DamagesTo(dummy).Distinct());
        Assert.Equal((null, 0f, 0), (skill.OverrideGearGauge, skill.CurrentGearGauge, Count<InGame.Actor.InterceptionLaser>()));
    }

    [Theory]
    [InlineData(Weapon.EMPEmitter, DronePilot.SkillIdDroneShock)]
    [InlineData(Weapon.InterceptionLaser, DronePilot.SkillIdInterceptionLaser)]
    public void ChipsAnswerAnAutomaticSkillOnceHoweverManyDronesCarryItOut(Weapon weapon, string skillId)
    {
        var pilot = Enlist(weapon, 0, TwoHeadSnake);
        Wear(pilot, UpgradeChipModuleType.ATKSpeedUpWhenUseAutoSkill, 9f, 20f);
        Dummy(3f);
        HoldFire(pilot);
        var skill = (AutoSkillStatus)pilot.FindSkill(skillId)!;
        skill.SetMaxGearGauge();

        Battle.RunUntil(() => skill.SkillUseCount > 0);
        Battle.Run(2f);

        // Without a second drone the check below would prove nothing.
        Assert.True(pilot.Drones.Count > 1);
        // The buff must read 20, the number the chip was given, and not grow with the number of
        // drones.
        Assert.Equal(20f, pilot.ActorSystems.BuffSystem.GetBuffStatValue(ExternalStatType.PerATKSpeed), 0.01f);
    }

    [Fact]
    public void AGaugeThatALuckySkillHasRefilledIsFullWhenTheLaserEnds()
    {
        var pilot = Enlist(Weapon.InterceptionLaser, 0);
        var skill = (AutoSkillStatus)pilot.FindSkill(DronePilot.SkillIdInterceptionLaser)!;
        Wear(pilot, UpgradeChipModuleType.FullChargeGearGaugeWhenUsingAutoSkill, 100f);
        Dummy(3f);
        HoldFire(pilot);
        // The override is null before the laser begins as well as after it. Without this wait the
        // next one would be over at once.
        Battle.RunUntil(() => skill.OverrideGearGauge != null);

        Battle.RunUntil(() => skill.OverrideGearGauge == null);

        // The refill comes while the laser runs, and it must outlast the end of the override,
        // which otherwise leaves the gauge at 0.
        Assert.True(skill.IsFullGearGauge);
    }

    [Fact]
    public void OneWhoDiesUnderABentLaserExplodesOnce()
    {
        HoldFire(Enlist(Weapon.InterceptionLaser, 0, ReflecFraction, HeatExplosion));
        var (tough, frail) = (Dummy(3f), Dummy(3f, 1f));
        // One hit point, so that the laser kills this one early in the run.
        frail.Info.Hp = 1f;

        Battle.Run(1.5f);

        // Looks for exactly one hit of 33, the explosion. Other damages, such as the laser's own,
        // may be in the list beside it.
        Assert.Single(DamagesTo(tough), 33f);
    }

    [Theory]
    [InlineData(6, 68f)]
    [InlineData(10, 79.56f, OverLoadedPack, MachineStorm, BombingUpgrade, OverloadedCore)]
    public void BombDronesAreDealtOutAmongAllEnemiesAlsoThoseThatFly(int count, float damage, params SquadModuleType[] modules)
    {
        var pilot = Enlist(Weapon.BombDroneHive, 0, modules);
        var (near, far) = (Dummy(3f), Dummy(9f));
        far.Info.Layer = Layer.Air;
        HoldFire(pilot);

        Order(pilot, DronePilot.SkillIdClusterBoom);
        Battle.Run(4f);

        // Six drones make three hits on each enemy, and ten make five. With the modules a hit does
        // 1.17 times 68, which is 79.56.
        Assert.Equal(Enumerable.Repeat(damage, count / 2), DamagesTo(near));
        Assert.Equal(DamagesTo(near), DamagesTo(far));
    }

    [Fact]
    public void TheBulletsOfBombDronesHitOneWhoIsHighInTheAir()
    {
        var pilot = Enlist(Weapon.BombDroneHive, 0, SteelRain);
        var flyer = Dummy(6f);
        // The height is taken before the dummy is lifted, so that the check below can tell whether
        // its middle rises by the full 2.
        var height = flyer.MiddlePosition.Y;
        flyer.View.Altitude = 2f;
        HoldFire(pilot);

        pilot.SpawnSuicideDrone(flyer);
        Battle.Run(3f);

        Assert.Equal(height + 2f, flyer.MiddlePosition.Y, 0.001f);
        // Four bullets of a fifth of 68 each, and the drone's own blast.
        Assert.Equal([13.6f, 13.6f, 13.6f, 13.6f, 68f], DamagesTo(flyer).Order());
    }

    [Fact]
    public void ABulletThatMeetsNobodyEndsAtTheGround()
    {
        var pilot = Enlist(Weapon.BombDroneHive, 0);
        var from = pilot.Position + new Vector3(0f, 2f, 1f);
        ProjectileFactory.SpawnProjectile("projectile_suicidedronebullet", from, new SuicideDroneBullet.ProjectileInfo
        {
            OwnerActor = pilot.Self,
            Target = new Target(from + new Vector3(2f, -1f, 0f)),
        });
        // Fetched while it is still in the tree; its last position is read after it has left.
        var bullet = ObjectTree.Current.FindAll<SuicideDroneBullet>().Single();

        var seconds = Battle.RunUntil(() => Count<SuicideDroneBullet>() == 0);

        // Falling 2 at a slope of 1 in 2 takes it 4 along the ground, a path of twice the root of
        // 5, about 4.47. At 24 a second that is about 0.19 seconds.
        Assert.Equal(2f * MathF.Sqrt(5f) / 24f, seconds, 0.05f);
        Assert.Equal(0f, bullet.Position.Y, 0.3f);
    }

    [Fact]
    public void TheSwarmDriftsHealsAndHurtsAndHoldsItsCoolDownMeanwhile()
    {
        var pilot = Enlist(Weapon.NanoDroneHive, 0);
        var (skill, dummy) = (pilot.FindSkill(DronePilot.SkillIdNanoDroneHive)!, Dummy(4f));
        HoldFire(pilot);
        pilot.Info.Hp = 100f;

        Order(pilot, DronePilot.SkillIdNanoDroneHive);
        Battle.Run(7f);
        // Seven seconds after the order the cool-down hasn't begun to count, because the swarm is
        // still out. Four seconds later it has counted more than one, so the swarm ended in
        // between.
        Assert.Equal(0f, skill.ElapsedTimeFromUseSkill);
        Battle.Run(4f);

        Assert.Equal([16.8f], DamagesTo(dummy).Distinct());
        Assert.True(pilot.Info.Hp > 130f && skill.ElapsedTimeFromUseSkill > 1f);
        Assert.Equal(0, Count<AOE_NanoDroneHive>());
    }

    [Fact]
    public void ASwarmLeavesNoGapAndItsDronesStayOnAndMaddenWhomItHasLeft()
    {
        var pilot = Enlist(Weapon.NanoDroneHive, 0, InternalPenetrate, MadnessProtocol);
        var dummy = Dummy(1f);
        HoldFire(pilot);

        pilot.SpawnNanoDroneHive(isFollowOwner: true, overlapDuration: 3f);
        // The swarm is called for 3 seconds, and the madness has to show by 3.3. Six hits by then
        // mean that none was skipped.
        Battle.RunUntil(() => dummy.ActorSystems.BuffSystem.HasBuffType("madness"), atMost: 3.3f);
        Assert.Equal(6, Hits.Count);

        Assert.InRange(Battle.RunUntil(() => !dummy.ActorSystems.BuffSystem.HasBuffType("madness")), 5.9f, 7.1f);
    }

    [Fact]
    public void AModuleThatAWeaponBringsIsNotSavedWithThoseThatWereTaken()
    {
        var pilot = Enlist(Weapon.NanoDroneHive, 20);
        var squad = pilot.SquadModuleSystem!;
        Assert.Empty(squad.PlayerState.SquadModules);

        Battle.Give(HostIntake);
        // Levels count from 0. The weapon brings the module at level 0 and taking it once raises
        // the squad's to 1, while the saved entry holds just the one that was taken.
        Assert.Equal((1, 0), (squad.Get(HostIntake)!.Level, Assert.Single(squad.PlayerState.SquadModules).Level));
        pilot.Destroy();

        // The weapon's share goes with the pilot, and the squad falls back to what is saved.
        Assert.Equal((0, 0), (squad.Get(HostIntake)!.Level, Assert.Single(squad.PlayerState.SquadModules).Level));
    }

    [Fact]
    public void DronesFallRiseAndGoWithTheirPilotAndComeAgainWithTheNext()
    {
        var pilot = Enlist(Weapon.InterceptionLaser, 0, TwoHeadSnake, BladePropeller);
        Dummy(3f);
        // One drone, and a second from the module, each with its laser burning.
        Battle.RunUntil(() => Count<InGame.Actor.InterceptionLaser>() == 2);

        pilot.ForceKill();
        // Given while the pilot lies fallen, so the third drone must arrive fallen too.
        Battle.Give(TwoHeadSnake);
        // Cleared here, so that hits from before his fall don't count against the silence checked
        // below.
        Hits.Clear();
        Battle.Run(2f);
        Assert.Equal((3, 0, 0), (pilot.Drones.Count(static drone => drone.IsDie), Count<InGame.Actor.InterceptionLaser>(), Hits.Count));

        pilot.Revive(1f);
        // Hits from three different attackers show that each drone has risen and shoots.
        Battle.RunUntil(() => Hits.DistinctBy(static hit => hit.Info.Attacker.Id).Count() == 3, atMost: 3f);
        pilot.Destroy();
        Assert.Equal(0, Count<DroneUnit>());

        // The modules belong to the squad and outlive the pilot, so the next one has three drones
        // from the start.
        Assert.Equal(3, Enlist(Weapon.PistolDrone, 0).DroneCount);
    }

    [Fact]
    public void AWeaponThatComesWhileThePilotLiesFallenHasItsLevelWhenHeRises()
    {
        var pilot = Enlist(Weapon.PistolDrone, 0);
        pilot.ForceKill();
        pilot.WeaponSystem.EquipWeapon(new UserData.WeaponInfo(Weapon.EMPEmitter, 4));

        pilot.Revive(1f);

        // The level is read from the drone's skill and not from the weapon, because it has to get
        // through to the drone when he rises.
        Assert.Equal(4, pilot.Drones[0].FindSkill(DroneUnit.DroneShock)!.Level);
    }
}
