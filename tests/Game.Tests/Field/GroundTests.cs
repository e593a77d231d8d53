/*
 * Checks for each world which maps its regions and stronghold use, and that the tear shows in the
 * same part of the screen on each.
 */
namespace Quarnel.Game.Tests;

public sealed class GroundTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void AWorldLeadsOverSeveralGroundsToItsStrongholdAndTheTearIsOverEach(int world)
    {
        // The set keeps each map name once, so its count is the number of different grounds among
        // the eight regions.
        var onTheWay = Enumerable.Range(1, 8).Select(region => MapOf($"region{region}")).ToHashSet();
        var stronghold = MapOf("main");

        Assert.True(onTheWay.Count >= 2);
        Assert.DoesNotContain(stronghold, onTheWay);
        foreach (var name in onTheWay.Append(stronghold))
        {
            var map = PoolService.SpawnGameObject<Map>(name)!;
            var tear = CameraView.Battle.Project(map.Object.GetInChildren<ModelView>()!.Transform.Position);
            Assert.True(tear is { X: > 0.5f and < 0.75f, Y: > 0.5f and < 0.85f }, $"{name}: the tear is at {tear}");
        }

        string MapOf(string file) => ModeDataCheck.LoadSoundWorld($"world{world}/{file}").DefaultMapName!;
    }

    public void Dispose() => _game.Dispose();
}
