/*
 * Builds one row of a box's contents table, or the head above such rows, and writes names, amounts
 * and chances into the row. MakeHead and Make must get the same hasJackpot, or the head and the
 * rows differ in their columns. The popup that owns the rows blanks them with SetNone and then
 * fills those it needs through SetItem and the count and percent setters, which return the row so
 * that calls chain.
 */
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>One thing that a box may hold: how much of it, and how likely.</summary>
[Element]
public sealed class BoxInfoView : Component
{
    private const string Nothing = "-";
    /// <summary>
    /// Used by the head and the rows alike through Value, so that figures stand under their titles.
    /// </summary>
    private const float ValueWidth = 132f;

    private Image _iconImage = null!;
    private Label _nameText = null!;
    private Label _generalCountText = null!;
    private Label _generalPercentText = null!;
    private Label? _jackpotCountText;
    private Label? _jackpotPercentText;

    public static Piece MakeHead(bool hasJackpot)
    {
        var head = Row(Small("table_item").Grow(), Value(Small("table_count")), Value(Small("table_chance"))).Gap(8f).Padding(14f, 0f);
        return hasJackpot
            ? head.Pinned(Value(Small("reward_jackpot").Color(Ink.Caution)), Value(Small("table_chance").Color(Ink.Caution)))
            : head;
    }

    /// <summary>
    /// Without a jackpot the two jackpot labels stay null, and their setters then do nothing.
    /// </summary>
    public static Piece Make(bool hasJackpot, out BoxInfoView view)
    {
        view = new BoxInfoView();
        var row = Well(
            Icon(38f).As(out view._iconImage),
            Body().As(out view._nameText).Grow(),
            Value(Number()).As(out view._generalCountText),
            Value(Number()).As(out view._generalPercentText)).Height(56f).With(view);
        if (!hasJackpot)
            return row;
        return row.Pinned(
            Value(Number().Color(Ink.Caution)).As(out view._jackpotCountText),
            Value(Number().Color(Ink.Caution)).As(out view._jackpotPercentText));
    }

    /// <summary>
    /// Zero counts and chances of -1 are what the setters turn into a dash. A chance of 0 would not
    /// do, as it is written as a percentage.
    /// </summary>
    public BoxInfoView SetNone()
    {
        (_nameText.Text, _iconImage.Alpha) = (Nothing, 0f);
        Object.GetOrAdd<ElementGroup>().Alpha = 0.25f;
        return SetGeneralCount(0, 0).SetGeneralPercent(-1f).SetJackpotCount(0, 0).SetJackpotPercent(-1f);
    }

    public BoxInfoView SetItem(int number, Table.Items item)
    {
        _iconImage.SetSprite(item.Icon);
        Object.GetOrAdd<ElementGroup>().Alpha = 1f;
        return Write(_nameText, $"{number}. {item.GetName()}");
    }

    /// <summary>
    /// Only max decides on the dash: (0, 0) gives "-", while (0, 3) gives a range.
    /// </summary>
    public BoxInfoView SetGeneralCount(int min, int max)
        => Write(_generalCountText, max < 1 ? Nothing : L("some", Utility.ToRange(min, max)));

    public BoxInfoView SetGeneralPercent(float chance) => Write(_generalPercentText, chance < 0f ? Nothing : Utility.ToPercent(chance));

    public BoxInfoView SetJackpotCount(int min, int max)
        => Write(_jackpotCountText, max < 1 ? Nothing : L("some", Utility.ToRange(min, max, isAlwaysBoth: true)));

    public BoxInfoView SetJackpotPercent(float chance) => Write(_jackpotPercentText, chance < 0f ? Nothing : Utility.ToPercent(chance));

    private static Piece Value(Piece text) => text.ToTheRight().Width(ValueWidth);

    /// <summary>
    /// Passes over a null label, so callers need not ask whether the row has jackpot columns.
    /// </summary>
    private BoxInfoView Write(Label? label, string text)
    {
        label?.Text = text;
        return this;
    }
}
