/*
 * Checks whom dogs, drones and the reaper pick as targets, mostly without letting them fight.
 * Spawn takes a unit from the pool and switches its behaviour tree off, so nothing but the test
 * moves it. Search then looks up the skill's row and calls the search function named there, as a
 * skill would. The last test switches the tree on again and watches a dog fight and return. xUnit
 * makes a new instance for each test, so each has its own battle.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

/// <summary>Dogs, drones and the reaper choose their targets in ways of their own.</summary>
public class PackTests : IDisposable
{
    private readonly TestBattle _battle = TestBattle.Start();

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void ADogGoesOnceForTheEnemyThatWasMarkedFirst()
    {
        var dog = (DogUnit)Spawn(4006);
        var near = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 2f);
        var second = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 4f);
        var first = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 6f);
        Mark(first);
        _battle.Run(0.1f);
        Mark(second);
        // Marking the first enemy again must not cost it its place: although this mark is newer
        // than the second enemy's, the reserved search below still returns the first.
        Mark(first);

        Assert.Equal([near, second], Search(dog, "attackdog_attack_bite", 5f));

        dog.ReserveMarkingTrace = true;
        // The marked enemy stands at x 6 and is found although the range is 5. The search itself
        // sets SetMarkingTrace, and the next one is an ordinary search by distance again.
        Assert.Equal([first], Search(dog, "attackdog_attack_bite", 5f));
        Assert.True(dog.SetMarkingTrace);
        Assert.Equal([near, second], Search(dog, "attackdog_attack_bite", 5f));
    }

    [Fact]
    public void DronesSpreadOverTheEnemiesNearestToTheirPilot()
    {
        var pilot = Spawn(4003);
        // This pet is no drone and must not take a turn: the expected order starts with the
        // nearest enemy at the first drone.
        pilot.ActorSystems.PetSystem.AddPet(FangTracker.DogId);
        DroneUnit[] drones = [(DroneUnit)Spawn(4004), (DroneUnit)Spawn(4004), (DroneUnit)Spawn(4004)];
        foreach (var drone in drones)
        {
            Assert.Empty(Search(drone, "dronepilot_attack_droneshotmode", 5f));
            drone.ActorSystems.FamilySystem.SetParent(pilot);
        }
        var far = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 6f);
        var near = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 2f);

        // Two enemies for three drones, so the third begins again with the nearest. The far one
        // was spawned first, which shows that distance decides.
        Assert.Equal([near, far, near], drones.SelectMany(static drone => Search(drone, "dronepilot_attack_droneshotmode", 5f)));
    }

    [Fact]
    public void AReaperJudgesOnlyWhomItHasJustAvoided()
    {
        var reaper = (Reaper)Spawn(5204);
        var judges = ActorHelper.SkillTargetSearch.SearchConditionMethodMap["ReaperJudgement"];
        Assert.False(judges(null!, reaper, default));

        reaper.LastAvoidTime = (float)Time.Now;
        Assert.True(judges(null!, reaper, default));
        // The avoidance counts for less than 0.6 seconds.
        _battle.Run(0.6f);
        Assert.False(judges(null!, reaper, default));
    }

    [Fact]
    public void ADogBitesWhomItsOwnerSeesAndComesBack()
    {
        var owner = _battle.Spawn(4001, Skirmish.SquadTeam, x: -4f);
        var dog = Spawn(4006);
        dog.ActorSystems.FamilySystem.SetParent(owner);
        dog.ActorBt!.Enabled = true;
        _battle.RunUntil(() => dog.Position.GroundDistance(owner.Position) < 2f, atMost: 2f);
        var enemy = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 2f);

        _battle.RunUntil(() => enemy.Info.Hp < enemy.Info.MaxHp, atMost: 4f);
        enemy.Destroy();

        // Asking for no path as well keeps a dog that merely runs past its owner from passing.
        _battle.RunUntil(() => dog.Position.GroundDistance(owner.Position) < 2f && !dog.NavMeshAgent.HasPath, atMost: 6f);
    }

    private static void Mark(IActionActor enemy) => enemy.ActorSystems.BuffSystem.AddBuff(
        -1, new BuffInfo { ID = "fangtracker_attack_markingshot", BuffTypeId = GlobalNames.BuffTypeNames.TrackerMarking, Duration = 9f },
            0);

    private static List<IActionActor> Search(IActionActor searcher, string skillId, float range)
    {
        var row = Table.UnitSkills.ItemMap[skillId];
        using var found = ActorHelper.SkillTargetSearch.SearchMethodMap[row.SearchFunction](
            new NormalAttackStatus(skillId, searcher, row, 0), searcher, searcher.Position, range);
        // The list is copied before the using statement disposes of the search result.
        return [.. found];
    }

    private Unit Spawn(int dataId)
    {
        var info = new ActorSpawnInfo(Skirmish.SquadTeam, dataId, 0, Skirmish.SquadTeam, null);
        var unit = PoolService.SpawnGameObject<Unit>(info.TableData.UnitPrefab)!;
        _battle.Mode.ActorInitialize(unit, info, null);
        unit.ActorBt!.Enabled = false; // it only has to stand there
        return unit;
    }
}
