/*
 * Puts one trooper through his skills and checks hits, places and the state of his flag. Each test
 * enlists him first, with modules where it needs them, then sets up dummies and gives the orders.
 * Expected damages are multiples of his attack of 48, and places are measured from Left, where his
 * flights begin. An order for the flight with a distance sends him out; one without brings him
 * back to his flag.
 */
using static Quarnel.SquadModuleType;

namespace Quarnel.Game.Tests;

/// <summary>His attack is 48.</summary>
public sealed class AssaultJumperTests() : TroopDrill<AssaultJumper>(4008)
{
    private const string Flight = AssaultJumper.FlightAssaultSkillId;

    [Theory]
    [InlineData(1f, 0.94f)]
    [InlineData(4.5f, 0.73f)]
    public void HisRoundsGoAstrayTheMoreTheFartherTheyFly(float distance, float share)
    {
        Enlist();
        var enemy = Dummy(distance);

        for (var i = 0; i < 30; i++)
            UseOnce(AssaultJumper.DoubleSMGSkillId);

        // Thirty uses make 240 rounds, so 8 a use. A share of 0.94 means about 226 hits, and the
        // tolerance of 0.06 allows some 14 more or fewer.
        Assert.Equal(share, HitsOn(enemy).Count / 240f, 0.06f);
        // 13.44 is 0.28 times 48. Distance changes how many rounds hit, not what a hit does.
        Assert.Equal([13.44f], HitsOn(enemy).Distinct());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2, ManueverAssault)]
    public void FlightsOutLeaveTheSkillReadyAndTheOneBackToTheFlagUsesItUp(int flightsOut, params SquadModuleType[] modules)
    {
        Enlist(modules);
        HoldFire();
        var enemy = Dummy(4.8f);

        for (var i = 1; i <= flightsOut; i++)
        {
            Order(Flight, distance: 4f * i);
            // The second flight ends 8 from the start, because each distance is counted from Left
            // and not from where he stands.
            Assert.Equal(Left + (4f * i), Troop.Position.X, 0.2f);
            Assert.True(Troop.FindSkill(Flight)!.CanUseSkill());
        }
        Order(Flight);

        Assert.Equal(Left, Troop.Position.X, 0.1f);
        // One hit of 2.5 times 48, however many flights went before.
        Assert.Equal([120f], HitsOn(enemy));
        Assert.True(Troop.Flag == null && !Troop.FindSkill(Flight)!.CanUseSkill());
    }

    [Fact]
    public void StunnedInFlightHeIsLeftWithTheWayBack()
    {
        Enlist();
        HoldFire();
        var place = new Vector3(Left + 4f, 0f, 0f);
        Battle.Order(Troop, new SkillCommand(new() { SelectedSkillKey = Flight, Destination = place, TouchPosition = place }));
        // He must be past the middle of the way when the stun comes, so that the place where he
        // stops, between 2 and 4, tells a broken flight from one not begun.
        Battle.RunUntil(() => Troop.Position.X > Left + 2f);

        Troop.ActorSystems.BuffSystem.AddBuff(-1, BuffInfoFactory.Stun(0.5f), 0);
        Battle.Run(3f);

        Assert.InRange(Troop.Position.X, Left + 2f, place.X);
        Assert.True(Troop.FindSkill(Flight)!.CanUseSkill());
    }

    [Fact]
    public void HisGrenadeHitsItsTargetAndTheSmallOnesThoseAround()
    {
        Enlist();
        var (target, behind) = (Dummy(3f), Dummy(4.9f));

        UseOnce(AssaultJumper.GrenadeSkillId);
        Battle.Run(2f);

        // 1.9 times 48. Later hits on the target are left unchecked; the one behind takes a single
        // hit of 0.76 times 48.
        Assert.Equal(91.2f, HitsOn(target)[0]);
        Assert.Equal([36.48f], HitsOn(behind));
    }

    [Fact]
    public void AFlagStandsItsOwnTimeWhateverBecameOfTheOneBefore()
    {
        Enlist();
        Order(Flight, distance: 4f);
        Order(Flight);
        Order(Flight, distance: 4f);

        // The time runs from the third order, which plants the second flag. A timer left over from
        // the first flag would take it away sooner.
        Assert.Equal(6.9f, Battle.RunUntil(() => Troop.Flag == null), 0.2f);
        Assert.False(Troop.CanReturnFlightAssault);
    }

    [Fact]
    public void HeEvadesAnEnemyWhoComesCloseAndItIsAFriendWhomThatShields()
    {
        Enlist(FlightSupportI, FlightSupportII);
        var (friend, enemy) = (Friend(-1.2f), Dummy(4f));
        var evasion = (AutoSkillStatus)Troop.FindSkill(AssaultJumper.EvasionFlightSkillId)!;
        evasion.SetMaxGearGauge();
        Battle.Run(2f);
        // A full gauge alone must not set it off while the enemy is 4 away.
        Assert.Equal(0, evasion.RunCount);

        enemy.ActorSystems.PhysicsSystem.Warp(new Vector3(Left + 1f, 0f, 0f));
        UseOnce(evasion.Key);

        Assert.Equal(Left - 2.5f, Troop.Position.X, 0.1f);
        Assert.Equal((true, false), (friend.HasShield(), enemy.HasShield()));
        // His 62.4 is 1.3 times 48, and the friend's damage is raised as well. Rounding to two
        // places keeps float noise out of the comparison.
        Assert.Equal((65f, 62.4f), (MathF.Round(friend.Info.Damage, 2), MathF.Round(Troop.Info.Damage, 2)));
    }
}
