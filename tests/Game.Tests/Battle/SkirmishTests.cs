using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public class SkirmishTests
{
    /// <summary>QUARNEL_BATTLE_SECONDS=600 plays the long one.</summary>
    private static readonly float Seconds = float.Parse(Environment.GetEnvironmentVariable("QUARNEL_BATTLE_SECONDS") ?? "10");

    [Fact]
    public void TheSameSeedGivesTheSameBattle()
    {
        var first = Fight(seed: 7);

        Assert.Equal(first, Fight(seed: 7));
        Assert.NotEqual(first, Fight(seed: 8));
    }

    [Fact]
    public void TheFallenLeaveNothingBehind()
    {
        using var battle = TestBattle.Start();
        battle.Step();
        var before = Listeners();
        for (var i = 0; i < 10; i++)
        {
            battle.Troop(4001, 0f, i / 3f);
            battle.Enemy(5003, 1f, i / 3f);
        }
        battle.Run(seconds: 10f);

        foreach (var actor in battle.System.ActionActorContainer.GetAll().ToArray())
            actor.Destroy();
        battle.Run(seconds: 3f); // the last sparks go out

        Assert.Equal(0, battle.System.ActionActorContainer.Count);
        Assert.Equal(before, Listeners());

        (int, int, int, int) Listeners() => (
            battle.System.ActorEvent.ListenerCount,
            battle.System.InGameEvent.ListenerCount,
            battle.Loop.Streams.EveryFrame.ListenerCount,
            battle.Loop.Streams.EveryFixedStep.ListenerCount);
    }

    /// <summary>Hits and arrivals cost something; marching and standing, which go on in every frame, must not.</summary>
    [Fact]
    public void BetweenHitsABattleMakesNoGarbage()
    {
        using var battle = TestBattle.Start();
        for (var i = 0; i < 20; i++)
        {
            battle.Troop(4001, -8f, (i / 3f) - 3f);
            battle.Enemy(5003, 8f, (i / 3f) - 3f);
        }
        battle.Run(seconds: 1.5f); // what is needed for the first time is made until just after the first second

        var bytes = Math.Min(March(), March()); // a list that grows once is no garbage

        Assert.InRange(battle.System.ActionActorContainer.GetAllEnemies(Skirmish.SquadTeam).Average(static it => it.Position.X), 0f, 7.5f);
        Assert.Equal(0, bytes);

        long March()
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            battle.Run(seconds: 0.5f);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }
    }

    [Fact]
    public void AHundredFightersMakeLittleGarbage()
    {
        using var battle = TestBattle.StartFight(seed: 3);
        Log.Sink = static (level, message) => Assert.True(level != LogLevel.Error, message); // the usual one keeps every line
        battle.Run(seconds: 25f); // until the pools are full

        var bytes = GC.GetAllocatedBytesForCurrentThread();
        battle.Run(seconds: 15f);

        Assert.InRange((GC.GetAllocatedBytesForCurrentThread() - bytes) / (15 * 60), 0, 2048);
    }

    private static (string Losses, Vector3 Places) Fight(int seed)
    {
        using var battle = TestBattle.StartFight(seed);
        battle.Run(Seconds);
        var places = battle.System.ActionActorContainer.GetAll().Aggregate(Vector3.Zero, static (sum, actor) => sum + actor.Position);
        return (string.Join(", ", battle.Mode.Losses), places);
    }
}
