/*
 * Drives a canvas with posted pointer input and checks who hears it, how lists scroll, and where
 * layout groups and labels put things. Press, MoveTo and Release post their events and step the
 * loop once, so a test can look at the result right after them. Buttons write what they hear to
 * the one list _heard, which therefore keeps the order of events across all of them. Positions
 * count from the middle of the canvas, with y upwards.
 */
using System.Numerics;

namespace Quarnel.Engine.Tests;

public sealed class InterfaceTests : IDisposable
{
    private readonly FrameLoop _loop = new();
    private readonly Canvas _canvas = new GameObject("Canvas", isElement: true).Add<Canvas>();
    private readonly List<string> _heard = [];

    public void Dispose() => _loop.Dispose();

    [Fact]
    public void ClickComesAfterDownAndUpOnTheSameElement()
    {
        var button = AddButton("a", _canvas.Object, Vector2.Zero);
        AddImage("icon", button, Vector2.Zero, new Vector2(20f)); // the pointer is on the icon, the button hears it
        AddButton("b", _canvas.Object, new Vector2(300f, 0f));

        Click(Vector2.Zero);
        // Pressed on a and let go over b: a hears its up, b hears nothing, and neither gets a
        // click.
        Press(Vector2.Zero);
        Release(new Vector2(300f, 0f));

        Assert.Equal(["a down", "a up", "a click", "a down", "a up"], _heard);
    }

    [Fact]
    public void DragFromAButtonScrollsAndNeverClicks()
    {
        var (scroll, content) = AddScrollView(contentHeight: 1000f);
        // The content's top lies at the view's top, y 100, so its middle is at -400. A row 400
        // above that is in the middle of the view, under the pointer.
        AddButton("row", content, new Vector2(0f, 400f));
        _loop.Step(0.02f);

        Press(new Vector2(0f, 0f));
        MoveTo(new Vector2(0f, 50f));
        MoveTo(new Vector2(0f, 60f));
        _loop.Run(1f); // held still before it is let go
        Release(new Vector2(0f, 60f));

        Assert.Equal(["row down", "row up"], _heard);
        // The content follows the pointer's 60 units and gets no throw on top, as the pointer
        // stood still before the release.
        Assert.Equal(60f, scroll.Content.AnchoredPosition.Y, 1f);

        _loop.Run(3f); // rolls out, then the wheel brings it to its end and not further
        for (var i = 0; i < 30; i++)
            Input.Post(InputEvent.Scroll(-1f));
        _loop.Run(3f);
        // The end is the content's height less the view's: 1000 - 200.
        Assert.Equal(800f, scroll.Content.AnchoredPosition.Y, 1f);
        Assert.Equal(1f, scroll.Share.Y, 0.01f);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(5)]
    public void AListIsThrownAsFarWherePicturesAreFew(int picturesPerSecond)
    {
        const int UnitsPerSecond = 500;
        var (scroll, _) = AddScrollView(contentHeight: 2000f);
        Press(Vector2.Zero);
        for (var picture = 1; picture <= picturesPerSecond; picture++)
        {
            // Multiplied before the whole-number division, so the last picture lands on 500
            // exactly: 500 * 60 / 60. Dividing first would give 8 * 60 = 480.
            Input.Post(InputEvent.Move((ScreenSpace.Size / 2f) + new Vector2(0f, UnitsPerSecond * picture / picturesPerSecond)));
            // The release shares a picture with the last move, so the list is let go while it
            // still moves.
            if (picture == picturesPerSecond)
                Input.Post(InputEvent.Release(Key.MouseLeft));
            _loop.Advance(1f / picturesPerSecond);
        }

        _loop.Run(3f);

        // The drag itself gives 500 units and the throw the 40 to 120 beyond. Both picture rates
        // must fall in this range; with 1800 units to scroll, the list's end doesn't cut the throw
        // short.
        Assert.InRange(scroll.Content.AnchoredPosition.Y, UnitsPerSecond + 40f, UnitsPerSecond + 120f);
    }

    [Theory]
    [InlineData("masked", false)] // outside the mask's rectangle
    [InlineData("faded", true)] // alpha alone doesn't stop the pointer
    [InlineData("asleep", false)]
    [InlineData("ghost", false)]
    [InlineData("switched off", false)]
    public void PointerReachesOnlyWhatItShould(string obstacle, bool reaches)
    {
        var parent = new GameObject("parent", _canvas.Object, isElement: true);
        var group = parent.Add<ElementGroup>();
        // A parent 10 wide ends 5 from the middle, so the pointer at 30 is outside it, though well
        // inside the button, which spans -20 to 80.
        parent.Rect.Size = new Vector2(obstacle == "masked" ? 10f : 400f);
        if (obstacle == "masked")
            parent.Add<Mask>();
        group.Alpha = obstacle == "faded" ? 0.2f : 1f;
        group.IsInteractable = obstacle != "asleep";
        group.BlocksPointer = obstacle != "ghost";
        var button = AddButton("a", parent, new Vector2(30f, 0f));
        button.Get<Listener>()!.Enabled = obstacle != "switched off";

        Click(new Vector2(30f, 0f));

        Assert.Equal(reaches, _heard.Contains("a click"));
    }

    [Theory]
    [InlineData(7, false, "7")]
    [InlineData(12, false, "8 4")]
    [InlineData(7, true, "7")]
    [InlineData(12, true, "6 6")]
    [InlineData(17, true, "6 6 5")]
    public void ACentredGridHasNoShortRow(int count, bool isCentred, string rows)
    {
        var grid = new GameObject("grid", _canvas.Object, isElement: true);
        grid.Rect.Size = new Vector2(900f, 400f);
        // When centred, the cells are shared over as few rows as 8 columns allow: 17 need three
        // rows, so 6 6 5 and not 8 8 1.
        grid.Add(new GridGroup { CellSize = new Vector2(100f), Columns = 8, IsCentred = isCentred });
        for (var i = 0; i < count; i++)
            AddSized(grid, 100f, 100f, grow: 0f);

        _loop.Step(0.02f);

        // GroupBy keeps the order in which the rows first appear among the children, so the counts
        // read from the first row on.
        Assert.Equal(rows, string.Join(' ', grid.Children.GroupBy(static cell => cell.Rect.AnchoredPosition.Y).Select(static row => row.Count())));
    }

    [Fact]
    public void RowsShareTheRoomAndLeaveTweensAlone()
    {
        var row = new GameObject("row", _canvas.Object, isElement: true);
        row.Rect.Size = new Vector2(500f, 60f);
        row.Add(new HorizontalGroup { Spacing = 10f, Padding = new Padding(20f, 5f) });
        var icon = AddSized(row, 50f, 50f, grow: 0f);
        var name = AddSized(row, 100f, 30f, grow: 1f);
        var value = AddSized(row, 80f, 30f, grow: 0f);

        _loop.Step(0.02f);

        Assert.Equal((20f, 50f), Span(icon));
        Assert.Equal((80f, 310f), Span(name)); // 500 - 40 - 20 - 50 - 80
        Assert.Equal((400f, 80f), Span(value));

        // Moves the icon as a tween would. The next step must not put it back, since nothing else
        // in the row has changed.
        icon.Rect.AnchoredPosition += new Vector2(7f, 0f);
        _loop.Step(0.02f);
        Assert.Equal((27f, 50f), Span(icon));

        icon.SetActive(false);
        _loop.Step(0.02f);
        // Hiding a child does lay the row out anew, with one gap left: 500 - 40 - 10 - 80 = 370.
        Assert.Equal((20f, 370f), Span(name));
    }

    /// <summary>
    /// Lines break at spaces or, where a script has none, between words or letters. A number stays
    /// with its unit, as in 3.5 m의 and 10秒間.
    /// </summary>
    [Theory]
    [InlineData(TextLanguage.English, "Drones in the air", 90f, new[] { "Drones", "in the", "air" })]
    [InlineData(TextLanguage.English, "Lasts 5 s ▶ 6 s", 130f, new[] { "Lasts", "5 s ▶ 6 s" })]
    [InlineData(TextLanguage.Korean, "드론 발사 속도", 80f, new[] { "드론", "발사", "속도" })]
    [InlineData(TextLanguage.Japanese, "発射速度、上昇。", 100f, new[] { "発射速", "度、上", "昇。" })] // no line begins with a comma
    [InlineData(TextLanguage.Japanese, "攻撃速度上昇", 120f, new[] { "攻撃速度", "上昇" })] // no letter ends a text alone
    [InlineData(TextLanguage.Japanese, "補給ボックス", 130f, new[] { "補給", "ボックス" })]
    [InlineData(TextLanguage.Thai, "เลือก\u200bโมดูล", 70f, new[] { "เลือก", "โมดูล" })]
    [InlineData(TextLanguage.Thai, "จะฟื้นสตามินา", 85f, new[] { "จะฟื้น", "สตามินา" })] // no marks between the words
    [InlineData(TextLanguage.English, "Takes 3 more steps", 90f, new[] { "Takes 3", "more", "steps" })]
    [InlineData(TextLanguage.Spanish, "Saca 3 más", 80f, new[] { "Saca 3", "más" })]
    [InlineData(TextLanguage.Korean, "지름 3.5 m의 구름", 80f, new[] { "지름", "3.5 m의", "구름" })]
    [InlineData(TextLanguage.ChineseTraditional, "直徑 3.5 公尺的雲", 100f, new[] { "直徑", "3.5 公尺", "的雲" })]
    [InlineData(TextLanguage.Japanese, "合計で10秒間", 100f, new[] { "合計で", "10秒間" })]
    [InlineData(TextLanguage.Thai, "กว้าง 3 ม. นาน 5 วิ", 80f, new[] { "กว้าง", "3 ม.", "นาน", "5 วิ" })]
    public void LinesBreakAsTheirLanguageDoes(TextLanguage language, string text, float width, string[] lines)
    {
        var label = AddLabel(text, width, 500f);
        (label.Language, label.Wraps) = (language, true);

        // Trim drops spaces left at a break but not the zero-width space of the first Thai case,
        // so the layout itself has to leave that one out.
        Assert.Equal(lines, label.Layout.Pieces.Select(piece => piece.Text.Trim()));
    }

    [Theory]
    [InlineData("Confirm", 200f, 24f, false)]
    [InlineData("Confirmation", 140f, 21f, false)] // shrinks a little
    [InlineData("Confirmation of everything", 140f, 20.4f, true)] // to 85 %, then it is cut
    public void LongLabelsShrinkThenEndInDots(string text, float width, float smallest, bool isCut)
    {
        var label = AddLabel(text, width, 30f);

        // A label that fits keeps its size of 24. The floor is 24 * 0.85 = 20.4, and a text still
        // too wide there is cut.
        Assert.InRange(label.Layout.Pieces[0].Style.Size, smallest - 0.01f, 24f);
        Assert.Equal(isCut, label.Layout.IsCut);
        Assert.Equal(isCut, label.Layout.Pieces[^1].Text.EndsWith('…'));
        Assert.True(label.Layout.Size.X <= width + 0.5f);
    }

    [Theory]
    [InlineData("", 200f, false)]
    [InlineData("Nothing fits here", -20f, true)] // margins can be wider than the box
    public void TextsThatShowNothingAreLaidOutToo(string text, float width, bool isCut)
    {
        var label = AddLabel(text, width, 30f);
        label.Wraps = true;

        // Neither case may throw: an empty text isn't cut, whereas one in a box of negative width
        // is.
        Assert.Equal(isCut, label.Layout.IsCut);
    }

    [Fact]
    public void TagsStyleTheirTextAndUnknownOnesStay()
    {
        var label = AddLabel("a <color=#FF0000>b<b>c</b></color> <UNKNOWN>", 900f, 30f);

        var pieces = label.Layout.Pieces;
        // Inner tags add to outer ones, so c is both red and bold, and after the closing tags the
        // colour is null again. An unknown tag stays as plain text.
        Assert.Equal(["a ", "b", "c", " <UNKNOWN>"], pieces.Select(piece => piece.Text));
        Assert.Equal([null, Color.FromHex(0xFF0000), Color.FromHex(0xFF0000), null], pieces.Select(piece => piece.Style.Color));
        Assert.Equal(TextFace.Bold, pieces[2].Style.Face);
    }

    /// <summary>
    /// Distance from the parent's left edge, and width, rounded so that the tuples can be compared
    /// exactly. With pivots in the middle the icon gives -205 - 25 + 250 = 20.
    /// </summary>
    private static (float Start, float Length) Span(GameObject element)
        => (MathF.Round(element.Rect.LocalPosition.X + element.Rect.Min.X - element.Parent!.Rect.Min.X, 2),
            MathF.Round(element.Rect.Width, 2));

    private static GameObject AddSized(GameObject parent, float width, float height, float grow)
    {
        var child = new GameObject("child", parent, isElement: true);
        child.Add(new LayoutItem { Width = width, Height = height, Grow = grow });
        return child;
    }

    private Label AddLabel(string text, float width, float height)
    {
        var label = new GameObject("label", _canvas.Object, isElement: true).Add(new Label { Text = text });
        label.Rect.Size = new Vector2(width, height);
        return label;
    }

    private static GameObject AddImage(string name, GameObject parent, Vector2 at, Vector2 size)
    {
        var image = new GameObject(name, parent, isElement: true);
        image.Rect.Size = size;
        image.Rect.AnchoredPosition = at;
        image.Add<Image>();
        return image;
    }

    private GameObject AddButton(string name, GameObject parent, Vector2 at)
    {
        var button = AddImage(name, parent, at, new Vector2(100f, 40f));
        button.Add(new Listener { Heard = _heard });
        return button;
    }

    private (ScrollView Scroll, GameObject Content) AddScrollView(float contentHeight)
    {
        var view = AddImage("view", _canvas.Object, Vector2.Zero, new Vector2(200f));
        var content = new GameObject("content", view, isElement: true);
        // With anchors and pivot at the top middle, AnchoredPosition.Y is 0 at the start of the
        // list and grows by the distance scrolled.
        content.Rect.AnchorMin = content.Rect.AnchorMax = content.Rect.Pivot = new Vector2(0.5f, 1f);
        content.Rect.Size = new Vector2(200f, contentHeight);
        return (view.Add(new ScrollView { Content = content.Rect }), content);
    }

    private void Click(Vector2 at)
    {
        Press(at);
        Release(at);
    }

    /// <summary>
    /// The move is posted first so that the press falls at the new place. Posted positions count
    /// from a corner, hence the half screen that is added.
    /// </summary>
    private void Press(Vector2 at)
    {
        Input.Post(InputEvent.Move(at + (ScreenSpace.Size / 2f)));
        Input.Post(InputEvent.Press(Key.MouseLeft));
        _loop.Step(0.02f);
    }

    private void MoveTo(Vector2 at)
    {
        Input.Post(InputEvent.Move(at + (ScreenSpace.Size / 2f)));
        _loop.Step(0.02f);
    }

    private void Release(Vector2 at)
    {
        Input.Post(InputEvent.Move(at + (ScreenSpace.Size / 2f)));
        Input.Post(InputEvent.Release(Key.MouseLeft));
        _loop.Step(0.02f);
    }

    private sealed class Listener : Component, IPointerDown, IPointerUp, IPointerClick
    {
        public List<string> Heard { get; init; } = [];

        public void OnPointerDown(PointerEvent? pointer) => Heard.Add($"{Object.Name} down");

        public void OnPointerUp(PointerEvent? pointer) => Heard.Add($"{Object.Name} up");

        public void OnPointerClick(PointerEvent? pointer) => Heard.Add($"{Object.Name} click");
    }
}
