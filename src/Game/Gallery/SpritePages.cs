/*
 * Adds as many numbered gallery pages as it takes to show the sprite names and the .png files
 * together. AddTo joins both lists without duplicates and cuts them into chunks; Build draws one
 * chunk as a grid of captions with their pictures.
 */
namespace Quarnel.Gallery;

/// <summary>Every icon and picture by name, to find one and to see which two look alike.</summary>
internal static class SpritePages
{
    private const int Columns = 13;
    private const int Rows = 8;
    private const int LettersPerLine = 19;
    private const float Cell = 143f;
    private const float RowHeight = 128f;
    private const float Largest = 88f;

    public static void AddTo(List<(string Name, Action<GameObject> Build)> pages)
    {
        var pictures = Assets.FilesIn("sprites", ".png").Select(static file => Path.GetFileNameWithoutExtension(file));
        // What the interface is built of has its own page.
        var names = SpriteNames.Table.Names.Where(static name => !name.StartsWith("kit_", StringComparison.Ordinal)).Union(pictures);
        var number = 1;
        foreach (var some in names.Chunk(Columns * Rows))
            pages.Add(($"Sprites{number++}", page => Build(page, some)));
    }

    private static void Build(GameObject page, string[] names)
    {
        var canvas = new GameObject("Canvas", page, isElement: true);
        canvas.Add<Canvas>();
        for (var i = 0; i < names.Length; i++)
        {
            // Fills row by row: i = 15 is column 2, row 1, so x = 2 * 143 + 102 = 388.
            var place = new Vector2((i % Columns * Cell) + 102f, ScreenSpace.Height - 70f - (i / Columns * RowHeight));
            // Breaks long names by letter count: 40 letters become lines of 19, 19 and 2.
            var lines = string.Join('\n', names[i].Chunk(LettersPerLine).Select(static line => new string(line)));
            var caption = Caption.Add(canvas, lines, place - new Vector2(0f, 68f), 12f);
            (caption.Rect.Size, caption.Place) = (new Vector2(Cell, 52f), TextPlace.Top);
            // The caption is already there, so a name without a sprite still shows up, just
            // without a picture.
            if (Sprite.Find(names[i]) is not { } sprite)
                continue;
            var element = new GameObject(names[i], canvas, isElement: true);
            element.Rect.AnchoredPosition = place - (ScreenSpace.Size / 2f);
            // Shrinks but never enlarges: 176 x 88 is halved to 88 x 44, while 40 x 40 keeps its
            // size.
            element.Rect.Size = sprite.Size * Math.Min(1f, Largest / Math.Max(sprite.Size.X, sprite.Size.Y));
            element.Add(new Image { Sprite = sprite, KeepsAspect = true });
        }
    }
}
