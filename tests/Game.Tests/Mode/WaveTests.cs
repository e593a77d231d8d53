/*
 * Plays a DefenseRuleWave of the test's own making on the mode of a real battle without troops.
 * Begin builds the rule from a few waves, awaits its Initialize and then starts it. Play steps the
 * game and updates the rule with the same time, after which the tests look at the units on the
 * field and at the rule's state.
 */
namespace Quarnel.Game.Tests;

/// <summary>Rules of their own, played by hand on the field of a battle that waits for its start.</summary>
public sealed class WaveTests : IDisposable
{
    private readonly TestRegion _region = TestRegion.Enter(troops: 0);

    private DefenseRuleWave _rule = null!;

    /// <summary>
    /// Ordered by Id, so that Enemies[^1] is the unit with the highest Id, which the tests take for
    /// the latest to come.
    /// </summary>
    private List<Unit> Enemies => [.. _region.System.ActionActorContainer.GetAll<Unit>().OrderBy(static enemy => enemy.Id)];

    [Fact]
    public void WavesComeWhenTheyAreDueOrTheFieldIsEmpty()
    {
        Begin(Wave(seconds: 2f, (5001, 2, 1), (5003, 2, 0)), Wave(0f, (5001, 1, 0)), Wave(0f, (5001, 1, 0)));
        Play(0.7f);
        Assert.Equal([5003, 5003], Enemies.Select(static enemy => enemy.DataId));
        Assert.All(Enemies, static enemy => Assert.Equal(11, enemy.Info.Level));

        _region.KillEnemies();
        Play(1.5f);
        Assert.Equal((0, 2), (_rule.CurrentWaveIndex, Enemies.Count)); // the rest of it was still to come

        // About 3.2 seconds have passed, more than the NextWaveTime of 3, so the second wave comes
        // though two of the first still live.
        Play(1f);
        Assert.Equal((1, 12), (_rule.CurrentWaveIndex, Enemies[^1].Info.Level));

        // Now the empty field brings the next wave, within 0.1 seconds.
        _region.KillEnemies();
        Play(0.1f);
        Assert.Equal((2, 12), (_rule.CurrentWaveIndex, Enemies[^1].Info.Level));

        // After the last kill the rule holds its verdict back for more than 1.3 and at most about
        // 1.6 seconds.
        _region.KillEnemies();
        Play(1.3f);
        Assert.False(_rule.IsEndRule);
        Play(0.3f);
        Assert.True(_rule.IsSuccess);
    }

    [Fact]
    public void ARoverThatIsLostAfterTheLastKillStillLosesTheStage()
    {
        Begin(Wave(0f, (5001, 1, 0)));
        _region.KillEnemies();
        Play(1f);

        // One second after the kill the stage is still undecided, so the loss counts.
        _region.Mode.MyRcr!.ForceKill();
        Play(1f);

        Assert.True(_rule.IsFailed);
    }

    [Fact]
    public void AnEnemyThatCannotBeMadeDoesNotHoldTheStage()
    {
        Begin(Wave(0f, (99, 1, 0)));
        Play(2f);

        Assert.True(_rule.IsSuccess);
        Assert.Contains("99", Assert.Single(_region.Game.TakeErrors()));
    }

    /// <summary>
    /// Kills 1 to 5 belong to wave 1 and the sixth to wave 2. No kill gives 0, and 20 kills stay at
    /// the last wave.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(5, 1)]
    [InlineData(6, 2)]
    [InlineData(20, 2)]
    public void AKillCountsForItsWave(int kills, int segment)
    {
        Begin(Wave(0f, (5001, 5, 0)), Wave(0f, (5001, 5, 0)));

        Assert.Equal(segment, _rule.GetWave(kills));
    }

    public void Dispose() => _region.Dispose();

    private static ModeDefenseActorGroupData Wave(float seconds, params (int Id, int Count, int Order)[] entries) => new()
    {
        SpawnTimeSec = seconds,
        ActorData = [.. entries.Select(static it => new ModeDefenseActorData { Id = it.Id, Count = it.Count, SpawnOrder = it.Order })],
    };

    private void Begin(params ModeDefenseActorGroupData[] waves)
    {
        _rule = new DefenseRuleWave(_region.Mode, new() { NextWaveTime = 3f, WaveActorGroupDataList = [.. waves] });
        _region.Game.Await(_rule.Initialize(level: 10, [0, 1, 2]));
        _rule.OnPlayRule();
    }

    private void Play(float seconds)
    {
        // The game goes on for the full time, but a rule that has ended gets no more updates.
        for (var left = seconds; left > 0f; left -= Time.Delta)
        {
            _region.Game.Step();
            if (!_rule.IsEndRule)
                _rule.Update(Time.Delta);
        }
    }
}
