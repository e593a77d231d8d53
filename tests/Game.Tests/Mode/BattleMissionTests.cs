/*
 * Sends one troop alone into a real defence battle and checks that the missions his promotion asks
 * for, and one further type, each count at least once. SendAlone arms him while the region is
 * entered, and the missions are then stored in the strategic target data. If a boss kill is among
 * them, StrikeABossDown stages it first. Two rounds of play follow: one until he has come through
 * a fight unhurt, one in which the polled condition itself orders his special weapon.
 */
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>A mission that no real battle moves would keep its troop from ever being promoted.</summary>
[Trait("Length", "Long")]
public sealed class BattleMissionTests
{
    /// <summary>
    /// Dropped before the missions begin, because a single one that stayed at zero would fail the
    /// check on the whole list.
    /// </summary>
    private static readonly MissionType[] OfTheLobby = [MissionType.ParticipateInExpeditionTeam, MissionType.SingleLevelCyberWare];

    [Theory]
    [InlineData(4001, MissionType.DamageDealtToEnemyByTroop)]
    [InlineData(4002, MissionType.UseSpecialWeapon)]
    [InlineData(4003, MissionType.StunEnemyByTroop)]
    [InlineData(4005, MissionType.SquadModuleGet)]
    [InlineData(4007, MissionType.MonsterKill)]
    [InlineData(4008, MissionType.GradeMonsterKill)]
    public void ABattleMovesAllThatAPromotionAsksFor(int troopId, MissionType besides)
    {
        using var region = TestRegion.Enter(equip: player => SendAlone(player, troopId));
        var asked = Table.GradeTroops.GetGradeTroops(troopId, GradeType.Common)!.MissionInfoList.Append(new MissionInfo(besides, -1, 1));
        var missions = MissionData.Begin(asked.Where(static info => !OfTheLobby.Contains(info.Type)), region.System);
        region.System.UserData.StrategicTarget.Data.MissionDataList = missions;
        if (missions.Exists(static mission => mission.MissionInfo.Type == MissionType.KillBossMonsterByTroop))
            StrikeABossDown(region);

        // Once his comrades let nobody through to him.
        var unhurt = missions.Find(static mission => mission.MissionInfo.Type == MissionType.CompleteCombatWithoutBeingHit);
        // Without such a mission unhurt is null and the condition holds from its first check.
        region.PlayUntil(() => unhurt == null || unhurt.CurrentCount > 0, slays: true);

        // Stops at the battle's end or at an offer to continue as well, so a lost battle goes on
        // to the assertion below, which names the missions still at zero.
        region.PlayUntil(slays: false, isReached: () =>
        {
            if (region.Mode.SubUnits is [Unit troop, ..])
                UseSpecialWeapon(region, troop);
            return region.Mode.IsEnd || region.Mode.IsContinue || missions.TrueForAll(static mission => mission.CurrentCount > 0);
        });

        Assert.All(missions, static mission => Assert.True(mission.CurrentCount > 0));
    }

    /// <summary>With the first of its side arms and of its special weapons.</summary>
    private static void SendAlone(DefenseModePlayerState player, int troopId)
    {
        // DistinctBy keeps the first row of each weapon type in table order, so he gets at most
        // one module per type.
        var modules = Table.Weapons.Items.Where(weapon => weapon.CanEquipTroop(troopId) && weapon.Type != WeaponType.PrimaryWeapon)
            .DistinctBy(static weapon => weapon.Type)
            .Select(static weapon => weapon.LinkedSquadModule);
        var setup = new TestSetup { Squad = [Table.Actors.ItemMap[troopId].NameKey], Level = 29, Modules = [.. modules] };
        // A complete player state is built from the setup, but just the troops and cheat modules
        // are taken over from it.
        var alone = TestEntry.ForDefense(setup).DefenseModeSettings!.MyPlayerState;
        (player.Troops, player.CheatSquadModules) = (alone.Troops, alone.CheatSquadModules);
    }

    /// <summary>Who lands the last blow on a region's own boss is a matter of luck.</summary>
    private static void StrikeABossDown(TestRegion region)
    {
        var mode = region.Mode;
        region.PlayUntil(() => mode.IsPlay);
        var id = Table.Monsters.Items.First(static row => Table.Actors.ItemMap[row.Id].IsBoss).Id;
        var boss = mode.SpawnActor(mode.GetSpawnInfo(id, 0, 0), mode.SubUnits[0].Position + Vector3.UnitX);
        // The troop is named as the one who strikes, so that the kill can count as his.
        ActorHelper.Behaviour.DoDamage(1e6f, new Target(mode.SubUnits[0]), mode.MyTeam, null, new Target(boss));
    }

    private static void UseSpecialWeapon(TestRegion region, Unit troop)
    {
        // Single throws unless he has exactly one action skill, so the modules from SendAlone must
        // give him just that one.
        var skill = troop.ActorSystems.SkillSystem.GetSkillStatusList<ActionSkillStatus>().Single();
        // Called at every check of the second round, so it does nothing while an order is running,
        // no enemy is targeted or the skill isn't ready.
        if (!skill.CanUseSkill() || troop.State.IsCommandSkill || troop.Target.GetActor() is not { } enemy || !region.Mode.IsPlay)
            return;
        var order = new UserSkillCommandData
        {
            SelectedSkillKey = skill.Data.Id,
            Target = troop.Target,
            TouchPosition = enemy.Position,
            Destination = enemy.Position,
        };
        troop.ActorSystems.CommandSystem.ReserveCommand(new SkillCommand(order));
    }
}
