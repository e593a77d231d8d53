/*
 * Tries out the rover itself: its health and wreck, its drive off the field, the gauge of its
 * tactical weapon and the equipping of its main weapons. The tests call the rover or its systems
 * directly in a quiet battle and compare state or event counts before and after.
 */
namespace Quarnel.Game.Tests;

public class RoverTests
{
    [Fact]
    public void ItWarnsEachTimeItFallsToHalfAndItsWreckStays()
    {
        using var battle = TrialBattle.Quiet();
        var (rover, deaths) = (battle.Rover, 0);
        battle.System.ActorEvent.AddListener((happened, _) => deaths += happened is ActorEventDie ? 1 : 0);

        foreach (var share in new[] { 0.6f, 0.4f, 0.3f, 0.6f, 0.5f })
        {
            rover.Info.Hp = rover.Info.MaxHp * share;
            battle.Run(0.1f);
        }
        // It warns on falling from 0.6 to 0.4, stays silent at 0.3, is ready again at 0.6 and
        // warns at 0.5, so exactly half counts as low.
        Assert.Equal(2, battle.Count(InGameEventType.RCRLowHp));

        rover.HealRatio(0.3f);
        rover.RCRHealRatio(0.1f);
        // From 0.5 the share rises to 0.6 only: HealRatio's 0.3 has no effect on the rover,
        // RCRHealRatio's 0.1 does.
        Assert.Equal(0.6f, rover.Info.Hp / rover.Info.MaxHp, 0.001f);

        rover.AddHp(-rover.Info.MaxHp);
        battle.Run(2f);
        Assert.Equal(1, deaths);
        Assert.True(battle.Rover is { IsDie: true, View.IsHide: false });
    }

    [Fact]
    public void DrivingOffItThrowsAsideWhoIsInItsWay()
    {
        using var battle = TrialBattle.Quiet();
        var (rover, pushes) = (battle.Rover, 0);
        battle.System.ActorEvent.AddListener((happened, _) => pushes += happened is ActorEventBePushed ? 1 : 0);
        var goal = battle.Mode.Map!.EndRcrPoint.Position;

        rover.StartCollisionKnockBack = true;
        rover.View.Drive(goal, 3.5f);
        // A little longer than the 3.5 seconds of the drive, so the rover has arrived and gone
        // idle.
        battle.Run(3.6f);

        Assert.NotEqual(0, pushes);
        Assert.Equal((goal, "idle"), (rover.Position, rover.View.Animator.State));
    }

    [Fact]
    public void TheGaugeGrowsWithEachUseAndAStagesEndStopsTheWeapon()
    {
        using var battle = TrialBattle.Quiet(new TestSetup { Squad = ["RifleMan"], Tactical = RcrTacticalWeapon.OrbitalLaserStrike });
        var gauge = ((InGameModeTest)battle.Mode).MyPlayerState.TwRcr!;

        gauge.AddTacticalPoint(149f);
        Assert.False(gauge.CanUseTacticalWeapons);
        gauge.AddTacticalPoint(30f);
        // 149 and 30 would make 179, but the gauge stops at its maximum of 150.
        Assert.Equal((150f, true), (gauge.TacticalPoint, gauge.CanUseTacticalWeapons));

        gauge.LaunchTacticalWeapon(null);
        Assert.Equal((0f, 180f, true), (gauge.TacticalPoint, gauge.MaxTacticalPoint, gauge.IsRunningTacticalWeapon));
        // A gauge built from copied settings also starts at 180, so the use is kept in the
        // settings.
        Assert.Equal(180f, new TwRcr(battle.Rover, gauge.Settings.Copy()).MaxTacticalPoint); // as after an interruption

        battle.Rover.ActorSystems.ModuleSystem.Pause(true);
        Assert.False(gauge.IsRunningTacticalWeapon);
    }

    [Theory]
    [InlineData(3, 0)]
    [InlineData(4, 1)]
    [InlineData(14, 3)]
    public void AWeaponBringsTheUpgradesOfItsLevelAndTakesAllAwayAgain(int level, int upgrades)
    {
        using var battle = TrialBattle.Quiet();
        var systems = battle.Rover.ActorSystems;
        var before = (systems.ModuleSystem.GetAllModules().Length, systems.SkillSystem.GetSkillStatusList().Count);

        systems.RcrWeaponSystem.EquipWeapon("ExternalArmor", level);
        // Equipping it again at level 20 must not change the number of upgrades.
        systems.RcrWeaponSystem.EquipWeapon("ExternalArmor", 20);
        Assert.Equal(upgrades, systems.RcrWeaponSystem.MainModuleContainer.Get("ExternalArmor")!.SubModuleMap.Count);

        systems.RcrWeaponSystem.ReleaseWeapon("ExternalArmor");
        Assert.Equal(before, (systems.ModuleSystem.GetAllModules().Length, systems.SkillSystem.GetSkillStatusList().Count));
    }
}
