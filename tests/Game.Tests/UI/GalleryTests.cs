namespace Quarnel.Game.Tests.UI;

public sealed class GalleryTests
{
    /// <summary>Whatever moves or changes costs a new layout and new quads in every frame.</summary>
    [Theory]
    [InlineData("Gallery.Kit")]
    [InlineData("Gallery.Settings")]
    public void AScreenAtRestCostsNothing(string page)
    {
        using var game = TestGame.Start();
        Templates.Make(page);
        game.Run(3f);

        var before = Changes();
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            game.Step();
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;

        Assert.True(InterfaceSystem.Current.Elements.Count > 30);
        Assert.Equal(before, Changes());
        Assert.InRange(bytes / 100, 0, 64);
    }

    [Fact]
    public void TheSampleBattleShowsACardForEachTroopAndNoneForTheDog()
    {
        using var game = TestGame.Start();
        Templates.Make(nameof(Gallery.ScreenStage))!.Get<Gallery.ScreenStage>()!.Address = nameof(View.InGameDefenseView);
        game.Run(1f);

        var cards = new List<View.TroopInfoView>();
        game.System.GetCurrentScene()!.PopupRoot_1.CollectInChildren(cards);
        Assert.Equal(5, cards.Count);
    }

    private static (int Places, int Looks, int Structure) Changes()
        => (ElementRect.Changes, InterfaceSystem.LookChanges, InterfaceSystem.StructureChanges);
}
