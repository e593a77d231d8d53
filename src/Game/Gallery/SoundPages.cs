/*
 * Adds two gallery pages, each a grid of names taken from the .ogg files of one folder. Build lays
 * out a clickable label for each file, and a click loads the clip and hands it to Play. All labels
 * of a page share one AudioSource, whose IsMusic decides how Play treats the clip.
 */
using Quarnel.Engine.Sound;

namespace Quarnel.Gallery;

/// <summary>Every sound and every piece of music by name: a click plays it, music until the next one.</summary>
internal static class SoundPages
{
    private const int Columns = 5;
    private const float ColumnWidth = 370f;
    private const float RowHeight = 31f;

    public static void AddTo(List<(string Name, Action<GameObject> Build)> pages)
    {
        pages.Add(("Sounds", static page => Build(page, "sounds")));
        pages.Add(("Music", static page => Build(page, "music")));
    }

    private static void Build(GameObject page, string folder)
    {
        var source = page.Add(new AudioSource { IsMusic = folder == "music" });
        var canvas = new GameObject("Canvas", page, isElement: true);
        canvas.Add<Canvas>();
        var number = 0;
        var names = Assets.FilesIn(folder, ".ogg").Select(static file => Path.GetFileNameWithoutExtension(file)).ToArray();
        // Rounds up, so that no name falls outside the columns: 23 names give (23 + 4) / 5 = 5
        // rows.
        var rows = Math.Max(1, (names.Length + Columns - 1) / Columns);
        foreach (var name in names)
        {
            // Names run down a column before the next begins: with 5 rows, number 7 stands in
            // column 1, row 2.
            var place = new Vector2(60f + ((number / rows) * ColumnWidth) + (ColumnWidth / 2f),
                ScreenSpace.Height - 90f - (number % rows * RowHeight));
            number++;
            var label = Caption.Add(canvas, name, place, 20f);
            label.Rect.Size = new Vector2(ColumnWidth - 10f, RowHeight);
            label.Align = TextAlign.Left;
            label.IsPointerTarget = true;
            label.Object.Add(new PlainButton { Clicked = () => Play(source, Assets.Load<AudioClip>($"{folder}/{name}")!) });
        }
    }

    private static void Play(AudioSource source, AudioClip clip)
    {
        if (!source.IsMusic)
        {
            source.PlayOneShot(clip);
            return;
        }
        // Music takes the source's one clip slot, so a new piece replaces the last.
        source.Clip = clip;
        source.Play();
    }
}
