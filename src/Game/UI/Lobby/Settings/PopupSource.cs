/*
 * Shows the credits as a scrolling list. Build reads an embedded Markdown text once, picks out the
 * entries with one pattern, flattens their links with another, and adds a titled block for each.
 */
using System.Text.RegularExpressions;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Whose work is in the game. It shows the project's own list, which is built into the program.</summary>
[Template]
public partial class PopupSource : CommonPopupView
{
    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        var credits = Column().Gap(24f).Padding(0f, 8f, 12f, 8f);
        // The name must match the embedded resource exactly; otherwise the stream is null and the
        // reader's constructor throws.
        using var file = new StreamReader(typeof(PopupSource).Assembly.GetManifestResourceStream("CREDITS.md")!);
        foreach (Match entry in Entry().Matches(file.ReadToEnd()))
        {
            // A Markdown link labelled "Font" to host/path turns into "Font (host/path)", without
            // the scheme.
            var text = Link().Replace(entry.Groups["text"].Value, "$1 ($2)");
            Column(Plain(entry.Groups["title"].Value, 24f, TextFace.Bold), Plain(text, 20f).Color(Ink.Second).Wrapped())
                .Gap(2f).AddTo(credits.Object);
        }

        Popup("settings_sources", 1100f, Scroll(credits).Height(760f))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    /// <summary>
    /// "**Font**: by someone" gives title "Font" and text "by someone"; lines of another shape are
    /// skipped.
    /// </summary>
    [GeneratedRegex(@"^\*\*(?<title>.+?)\*\*:? *(?<text>.+)$", RegexOptions.Multiline)]
    private static partial Regex Entry();

    [GeneratedRegex(@"\[(.+?)\]\(https?://(.+?)\)")]
    private static partial Regex Link();
}
