/*
 * A small cell for one requested mat: icon, name, level and a count with a check mark. Make builds
 * the piece and hands the view out, and the setters return the view so that a caller can chain
 * them. It keeps no data of its own, so whoever reuses a cell must set each value again.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>One kind of mat in a request, beside how many of it the player has.</summary>
[Element]
public sealed class ItemRequestView : Component
{
    private Image _iconImage = null!;
    private GameObject _checkImage = null!;
    private Label _nameText = null!;
    private Label _countText = null!;
    private Label _levelText = null!;

    public static Piece Make(out ItemRequestView view)
    {
        view = new ItemRequestView();
        return Well(
            Icon(46f).As(out view._iconImage),
            Column(
                Small().Color(Ink.Bone).As(out view._nameText),
                Row(
                    Number(20f).Color(Ink.Second).As(out view._levelText),
                    Filler(),
                    Icon("ui_check", 20f).Color(Ink.Gain).As(out view._checkImage),
                    Number(22f).As(out view._countText)).Gap(4f)).Gap(0f).Grow()).Padding(10f, 0f).Height(58f).With(view);
    }

    public ItemRequestView SetIcon(string sprite)
    {
        _iconImage.SetSprite(sprite);
        return this;
    }

    public ItemRequestView SetName(string name)
    {
        _nameText.Text = name;
        return this;
    }

    /// <summary>
    /// Having exactly enough counts as enough: 5/5 is in the gain colour with the check, 3/5 in the
    /// loss colour without it.
    /// </summary>
    public ItemRequestView SetCount(int owned, int requested)
    {
        (_countText.Text, _countText.Color) = ($"{owned}/{requested}", owned >= requested ? Ink.Gain : Ink.Loss);
        _checkImage.SetActive(owned >= requested);
        return this;
    }

    /// <summary>
    /// Shows the number as given; the request view adds 1 to the stored level before it calls this.
    /// </summary>
    public ItemRequestView SetLevel(int level)
    {
        _levelText.Text = $"Lv.{level}";
        return this;
    }
}
