/*
 * Checks which discs count as inside a shape, from a table of places, and which units a cast
 * returns under each filter. The first is plain geometry through Physics2D.IsInner, the second
 * needs a running battle with units of several teams.
 */
using Quarnel.Gallery;

namespace Quarnel.Game.Tests;

public class AreaTests
{
    /// <summary>
    /// Each row is a shape, the disc's x, y and radius, and the answer. Touching counts: at
    /// distance 4 a disc of 1 just meets the circle of 3, one of 0.9 doesn't. The box of 4 by 2
    /// turned by 90 degrees reaches 1 in x and 2 in y. A box grows by the radius without rounding,
    /// so (1.9, 1.9) is in. The arc's 90 degrees are its whole width, 45 to each side, so (3, 3.1)
    /// lies just outside.
    /// </summary>
    public static TheoryData<Physics2D.IShape, float, float, float, bool> Places => new()
    {
        { new Physics2D.CircleShape(default, 3f), 4f, 0f, 1f, true },
        { new Physics2D.CircleShape(default, 3f), 4f, 0f, 0.9f, false },
        { new Physics2D.BoxShape(default, new Vector2(4f, 2f), 90f), 0f, 1.9f, 0f, true },
        { new Physics2D.BoxShape(default, new Vector2(4f, 2f), 90f), 1.5f, 0f, 0f, false },
        { new Physics2D.BoxShape(default, new Vector2(4f, 2f), new Vector2(0f, 3f)), 0f, 1.9f, 0f, true },
        { new Physics2D.BoxShape(default, new Vector2(2f, 2f), 0f), 1.9f, 1.9f, 1f, true }, // square corners
        { new Physics2D.ArcShape(default, Vector2.UnitX, 5f, 90f), 3f, 2.9f, 0f, true },
        { new Physics2D.ArcShape(default, Vector2.UnitX, 5f, 90f), 3f, 3.1f, 0f, false },
        { new Physics2D.ArcShape(default, Vector2.UnitX, 5f, 90f), 3f, 3.1f, 0.2f, true }, // reaches over the edge
        { new Physics2D.ArcShape(default, Vector2.UnitX, 5f, 90f), -0.5f, 0f, 0.6f, true }, // covers the tip
        { new Physics2D.ArcShape(default, Vector2.UnitX, 5f, 90f), -0.5f, 0f, 0.4f, false },
    };

    [Theory]
    [MemberData(nameof(Places))]
    public void ADiscIsInAShapeOrNot(Physics2D.IShape shape, float x, float y, float radius, bool expected) =>
        Assert.Equal(expected, Physics2D.IsInner(shape, new Vector2(x, y), radius));

    [Fact]
    public void AQueryFindsThoseItIsMeantFor()
    {
        using var battle = TestBattle.Start();
        var friend = battle.Spawn(4001, Skirmish.SquadTeam);
        var first = battle.Spawn(5001, InGameModeBase.EnemyTeam);
        var second = battle.Spawn(5001, InGameModeBase.EnemyTeam);
        var third = battle.Spawn(5001, InGameModeBase.EnemyTeam);
        var neutral = battle.Spawn(5001, InGameModeBase.NeutralityTeam);
        var hidden = battle.Spawn(5001, InGameModeBase.EnemyTeam);
        // Belongs to the enemy team and stands among the others, but must be missing from each
        // result below.
        hidden.SetCanBeTarget(false, this);

        Assert.Equal([first.Id, second.Id, third.Id], Find(static it => it));
        // The limit keeps the last two and drops the first, so it isn't the same as taking the
        // first hits.
        Assert.Equal([second.Id, third.Id], Find(static it => it.SetLimitCount(2)));
        Assert.Equal([first.Id, third.Id], Find(it => it.SetExceptList([second.Id])));
        Assert.Equal([friend.Id], Find(static it => it.SetOnlyFindAlly()));
        // Even a search through all teams leaves the neutral unit out. It is found only when the
        // search is made as its own team.
        Assert.Equal([friend.Id, first.Id, second.Id, third.Id], Find(static it => it.SetFindAllTeam()));
        Assert.Empty(Find(static it => it.SetTargetLayer(Layer.Air)));
        Assert.Equal([neutral.Id], Find(static it => it.SetMyTeam(InGameModeBase.NeutralityTeam).SetOnlyFindAlly()));

        // Starts from a new builder each time, so one filter doesn't carry over into the next
        // query.
        static List<int> Find(
            Func<Physics2D.CastParamBuilder<Physics2D.CircleShape>, Physics2D.CastParamBuilder<Physics2D.CircleShape>> how) =>
            Physics2D.Cast(how(new(new Physics2D.CircleShape(default, 5f))).Build()).HitIds!;
    }
}
