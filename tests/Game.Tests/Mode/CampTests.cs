/*
 * Checks in one battle that the enemies who stand in a region from the start face the squad, hold
 * their ground for eight seconds, and then advance or die.
 */
namespace Quarnel.Game.Tests;

public sealed class CampTests
{
    [Fact]
    public void ACampWaitsWhileTheSquadIsPlacedAndThenAttacks()
    {
        using var region = TestRegion.Enter(new TestSetup { Squad = ["RifleMan"], Region = 0 });
        var camp = region.System.ActionActorContainer.GetAll().Where(region.Mode.IsEnemyUnit).ToList();
        // Min throws on an empty list, so a region without a camp can't pass unnoticed.
        var front = camp.Min(static enemy => enemy.Position.X);

        Assert.All(camp, static enemy => Assert.True(enemy.Transform.LocalScale.X < 0f, "He turns his back on the squad"));
        region.Game.Run(8f);
        Assert.Equal(front, camp.Min(static enemy => enemy.Position.X), 0.5f);

        region.PlayUntil(() => camp.TrueForAll(static enemy => enemy.IsDie || enemy.Position.X < 3f), slays: false, seconds: 10f);
    }
}
