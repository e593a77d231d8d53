/*
 * Puts a Bound buff on an enemy gunner at x 4.9, then runs the battle until he is recorded
 * attacking, which must happen before the limit of 5.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public sealed class ShooterTests
{
    private const int Rifleman = 4001;
    private const int Gunner = 5002;

    [Fact]
    public void WhoIsSnaredShootsAsFarAsHeCan()
    {
        using var battle = TestBattle.Start();
        battle.Spawn(Rifleman, Skirmish.SquadTeam);
        var gunner = battle.Enemy(Gunner, x: 4.9f);
        gunner.Self.AddBuff(gunner.Id, BuffInfoFactory.Bound(30f));
        var shots = battle.Record<ActorEventAttack>();

        battle.RunUntil(() => shots.Exists(shot => shot.ActorId == gunner.Id), atMost: 5f);
    }
}
