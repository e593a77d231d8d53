/*
 * Lays out one row with an icon, a name, the old value, arrows and the new value, and fills it
 * from a StatChange. Make creates the view and binds the four fields, so a view made in any other
 * way has nothing for Show to write to.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A stat as it was and as it is now.</summary>
[Element]
public sealed class StatChangeView : Component
{
    private Image _icon = null!;
    private Label _nameText = null!;
    private Label _oldText = null!;
    private Label _newText = null!;

    public static Piece Make(out StatChangeView view)
    {
        view = new StatChangeView();
        return Well(
            Icon(34f).As(out view._icon),
            Body().As(out view._nameText).Grow(),
            Number(28f).ToTheRight().As(out view._oldText).Width(110f),
            Arrows().Width(46f),
            Number(32f).ToTheRight().Color(Ink.Gain).As(out view._newText).Width(120f))
            .Gap(14f).Padding(18f, 0f, 24f, 0f).Height(68f).With(view);
    }

    public void Show(StatChange change)
    {
        // The texts arrive ready formatted, so equal old and new values are both written.
        _icon.SetSprite(change.Icon);
        (_nameText.Text, _oldText.Text, _newText.Text) = (change.Name, change.Old, change.New);
    }
}
