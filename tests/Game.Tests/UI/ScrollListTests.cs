/*
 * Checks that a long list keeps only a few entries alive and that dragging it is not taken for a
 * click. A list is built on a bare canvas, then Initialize gives it the number of entries and a
 * callback that fills them, and a game step lets it place them. The callback notes in _filled what
 * it put into an entry, and AssertShown compares that with the entry's index and position.
 */
using static Quarnel.Kit;

namespace Quarnel.Game.Tests.UI;

public sealed class ScrollListTests
{
    /// <summary>
    /// Keyed by entry object: a reused entry overwrites its index, so Count tells how many
    /// different objects were filled.
    /// </summary>
    private readonly Dictionary<GameObject, int> _filled = [];

    [Theory]
    [InlineData(1)]
    [InlineData(3)]
    public void LongListsKeepOnlyTheVisibleEntriesAlive(int columns)
    {
        using var game = TestGame.Start();
        var canvas = new GameObject("Canvas", isElement: true);
        canvas.Add<Canvas>();
        var view = Column(ScrollList(Empty().Size(100f, 92f), out var list, columns).Grow()).Box(0f, 0f, 400f, 450f)
            .Hidden().AddTo(canvas).Object;

        list.Initialize(1000, (index, entry) => _filled[entry] = index); // as views do, before they are shown
        view.SetActive(true);
        game.Step();

        Assert.Equal(6 * columns, list.ScrollItems.Count); // five rows of 100 can be seen, one of them in part
        AssertShown(list, 0);

        list.ScrollRect.Share = new System.Numerics.Vector2(0f, 1f);
        game.Step();
        AssertShown(list, 999);

        list.ScrollRect.Share = default;
        game.Step();
        AssertShown(list, 0);
        // The jump to the end and back brought in no new objects: the same entries were filled
        // again.
        Assert.Equal(6 * columns, _filled.Count);

        view.SetActive(false);
        Assert.Empty(list.ScrollItems);
    }

    [Fact]
    public void ADragOnARowScrollsAndPressesNothing()
    {
        using var game = TestGame.Start();
        var canvas = new GameObject("Canvas", isElement: true);
        canvas.Add<Canvas>();
        var clicks = 0;
        ScrollList(ListRow("ok").OnClick(() => clicks++), out var list).Box(0f, 0f, 400f, 400f).AddTo(canvas);
        list.Initialize(50, static (_, _) => { });
        game.Step();

        Input.Post(InputEvent.Move(new(200f, 900f)));
        Input.Post(InputEvent.Press(Key.MouseLeft));
        Input.Post(InputEvent.Move(new(200f, 960f)));
        Input.Post(InputEvent.Move(new(200f, 1000f)));
        game.Step();
        Input.Post(InputEvent.Release(Key.MouseLeft));
        game.Run(2f);
        Assert.Equal(0, clicks);
        // The pointer travels 100 upwards, so the list has moved at least that far; gliding on
        // after the release may add to it.
        Assert.InRange(list.AnchoredPosition, -2700f, -100f);

        Input.Click(new(200f, 900f));
        game.Run(0.1f);
        Assert.Equal(1, clicks);
    }

    private void AssertShown(InfiniteScroll list, int index)
    {
        var item = list.ScrollItems.Single(item => item.Index == index).ItemRect;
        Assert.True(item.Object.IsActive);
        Assert.Equal(index, _filled[item.Object]);
        // The middle of the entry goes through world space into the viewport's own coordinates,
        // where only its height is checked.
        var middle = list.ScrollRect.Rect.ToLocal(item.ToWorld(new System.Numerics.Vector3((item.Min + item.Max) / 2f, 0f)));
        Assert.InRange(middle.Y, list.ScrollRect.Rect.Min.Y, list.ScrollRect.Rect.Max.Y);
    }
}
