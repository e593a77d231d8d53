/*
 * Loads gallery pages into a test game and checks what they cost at rest and what they show. A
 * template is made, the game runs until the page has settled, and then counters or the views found
 * under the popup root are read.
 */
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

        // An empty page would cost nothing either, so there must be something on it.
        Assert.True(InterfaceSystem.Current.Elements.Count > 30);
        Assert.Equal(before, Changes());
        // Whole-number division: up to 6499 bytes over the 100 frames still count as 64 each.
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

    [Fact]
    public void TheWindowHasRoomForAllThatARunInTheRiftCanBring()
    {
        const float RoomForItsName = 110f;
        using var game = TestGame.Start();
        Templates.Make(nameof(Gallery.ScreenStage))!.Get<Gallery.ScreenStage>()!.Address = nameof(View.PopupRiftRewardSum);
        game.Run(20f);

        var slots = new List<View.ItemInventoryView>();
        game.System.GetCurrentScene()!.PopupRoot_1.CollectInChildren(slots);
        // Assert.All passes on an empty list, so the number is checked first.
        Assert.True(slots.Count > 30);
        Assert.All(slots, static slot =>
            Assert.InRange(Canvas.ScreenAt(slot.Rect.Position).Y, RoomForItsName, ScreenSpace.Height - RoomForItsName));
    }

    /// <summary>
    /// These counters are static and run on from earlier work, so a caller compares two readings
    /// instead of expecting zero.
    /// </summary>
    private static (int Places, int Looks, int Structure) Changes()
        => (ElementRect.Changes, InterfaceSystem.LookChanges, InterfaceSystem.StructureChanges);
}
