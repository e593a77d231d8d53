/*
 * Checks target search against a few fighters at known distances, and the skill table against the
 * search's name maps. The constructor starts a fresh battle for each test case and puts the
 * searcher, a squad member, at zero with one skill to search by; Dispose ends that battle.
 * Fighters come from Spawn, whose main tree is off, so they stay at the distances the expected
 * values rest on.
 */
using Quarnel.Gallery;
using static Quarnel.ActorHelper.SkillTargetSearch;

namespace Quarnel.Game.Tests;

public class TargetSearchTests : IDisposable
{
    private readonly TestBattle _battle = TestBattle.Start();
    private readonly Unit _searcher;
    private readonly NormalAttackStatus _skill;

    public TargetSearchTests()
    {
        _searcher = _battle.Spawn(4001, Skirmish.SquadTeam);
        _skill = new NormalAttackStatus("shot", _searcher, Table.UnitSkills.ItemMap["rifleman_attack_rifleshot"], 0);
    }

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void ASkillFindsTheNearestEnemyInItsRange()
    {
        var far = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 5f);
        var outside = _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 12f); // not on the field yet
        // The enemy at 5 is within a range of 6 but not within 4.
        Assert.Same(far, SearchTarget(_skill, 6f, _searcher, _searcher.Position));
        Assert.Null(SearchTarget(_skill, 4f, _searcher, _searcher.Position));
        // This search starts from 15, so the enemy at 12 is 3 away and would be found by distance
        // alone. The field ends at 8.5, and that is what rules it out; the one at 5 is 10 away.
        Assert.Null(SearchTarget(_skill, 6f, _searcher, outside.Position + new Vector3(3f, 0f, 0f)));

        var near = _battle.Spawn(5003, InGameModeBase.EnemyTeam, x: -4f);
        Assert.Same(near, SearchTarget(_skill, 6f, _searcher, _searcher.Position));
        // Spawn has switched this off, so it is switched on again before the kill. Afterwards the
        // search must pass over the fallen one at 4 and return to the one at 5.
        near.IsSelfDestroy = true;
        near.ForceKill();
        Assert.Same(far, SearchTarget(_skill, 6f, _searcher, _searcher.Position));
    }

    [Theory]
    [InlineData("ExceptSelf", "", 2)]
    [InlineData("Ally", "", 1)]
    [InlineData("Enemy", "", 2)]
    [InlineData("Playable", "", 1)]
    [InlineData("OutRange", "3.5", 1)]
    [InlineData("OutRange", "3", 2)] // a whole number counts as 0: write 3.0
    [InlineData("HasBuffInfo", "slow", 1)]
    [InlineData("InSearchRange", "", 2)]
    [InlineData("InSearchRangeAndPassed", "", 3)]
    public void FiltersLeaveTheRightOnes(string name, string parameter, int expected)
    {
        _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 2f).ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Slow(10f, 1f), 0);
        _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 5f);

        using var all = GetAll(_skill, _searcher, default, -1f);
        // Three fighters stand at 0, 2 and 5, and the search range is 3. InSearchRange leaves the
        // first two; OutRange with 3.5 leaves the one at 5, and with a bound of 0 both enemies.
        SearchFilterMap[name](all, _skill, _searcher, default, 3f, [TableHelper.MethodParser.StringToTableMethodParam(parameter)]);

        Assert.Equal(expected, all.Count);
    }

    [Fact]
    public void ATeamThatNobodyKnowsHasOnlyItself()
    {
        var stranger = _battle.Spawn(5001, team: 55);

        using var all = GetAll(_skill, stranger, default, -1f);
        // Another fighter, the searcher, is in the battle too, so the result shows that an unknown
        // team takes in no strangers.
        Assert.Equal([stranger], SearchFilterMap["Ally"](all, _skill, stranger, default, 0f, null));
    }

    /// <summary>Every name in the skills' rows is known, and no row throws.</summary>
    [Fact]
    public void EverySkillCanSearch()
    {
        _battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 2f);
        foreach (var row in Table.UnitSkills.Items.Where(static row => row.SearchFunction.Length > 0))
        {
            Assert.All(row.SearchConditionFunctions, static name => Assert.Contains(name, SearchConditionMethodMap));
            Assert.All(row.SearchFilterMethodNames, static name => Assert.Contains(name, SearchFilterMap));
            Assert.Contains(row.SearchFunction, SearchMethodMap);
        }
    }
}
