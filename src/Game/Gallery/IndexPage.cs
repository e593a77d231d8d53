/*
 * Lays out one scrolling column of buttons for each kind of page; a click hands the page's name to
 * the open callback, by which the gallery turns to it.
 */
using static Quarnel.Kit;

namespace Quarnel.Gallery;

/// <summary>The names of all pages, a column for each kind.</summary>
internal static class IndexPage
{
    public static void Build(GameObject page, IEnumerable<(string Kind, IEnumerable<string> Names)> kinds, Action<string> open)
    {
        var canvas = new GameObject("Index", page, isElement: true);
        canvas.Add<Canvas>();
        Block(Color.FromHex(0x18201F)).Cover().AddTo(canvas);
        // The widths are tuned to the eight kinds the gallery adds: together 1788 of the row's
        // 1872, which leaves 84 for gaps. A new kind gets 168 and needs the others narrowed.
        var columns = kinds.Select(kind => Column(
            Plain(kind.Kind, 26f, TextFace.Bold),
            Scroll([.. kind.Names.Select(name => SteelButton(Plain(name, 19f)).Height(40f).OnClick(() => open(name)))]).Height(880f))
            .Width(kind.Kind switch { "Screens" => 370f, "Models" => 262f, "Maps" => 234f, "Signs" => 250f, _ => 168f }));
        Row([.. columns]).Box(24f, 70f, 1872f, 940f).AddTo(canvas);
        Plain("Arrow keys turn the pages, Esc leads back here.").Color(Ink.Second).Box(24f, 1024f, 900f, 32f).AddTo(canvas);
    }
}
