using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public sealed class ShooterTests
{
    private const int Rifleman = 4001;
    private const int Gunner = 5002;

    [Fact]
    public void EnemiesWhoShootDontQueueAtOneDistance()
    {
        using var battle = TestBattle.Start();
        var troop = battle.Spawn(Rifleman, Skirmish.SquadTeam, -4f);
        troop.Info.ActorStats.SetValue(ActorStatType.MaxHp, 1e6f);
        troop.Info.Hp = 1e6f;
        var gunners = Enumerable.Range(0, 8).Select(number => battle.Enemy(Gunner, 8f, -2.5f + (number * 0.7f))).ToList();

        battle.Run(12f);
        var distances = gunners.ConvertAll(gunner => gunner.Position.GroundDistance(troop.Position));
        Assert.True(distances.Max() - distances.Min() > 1.5f, $"They stand at {string.Join(", ", distances)}");

        var shots = battle.Record<ActorEventAttack>();
        battle.Run(3f);
        Assert.All(gunners, gunner => Assert.Contains(shots, shot => shot.ActorId == gunner.Id));
    }
}
