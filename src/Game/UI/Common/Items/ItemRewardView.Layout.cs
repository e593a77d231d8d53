/*
 * Builds a reward in one of two forms: Make gives a slot of a chosen size, and Build a column of
 * fixed width with title, slot and name. Both fill the icon and count fields and send clicks to
 * SpawnToolTip. The title exists only in the column.
 */
using static Quarnel.Kit;

namespace View;

[Template]
public partial class ItemRewardView
{
    private Image _iconImage = null!;
    private Label? _titleText;
    private Label? _nameText;
    private Label _countText = null!;

    /// <summary>The slot alone, for rows that have no room for its name; or with the name hanging below it.</summary>
    public static Piece Make(float size, int grade = 2, bool hasName = false)
    {
        var view = new ItemRewardView();
        var icon = Icon(MathF.Round(size * 0.62f)).As(out view._iconImage).On(Pin.Middle, 0f, size * 0.04f);
        var slot = Slot(grade, icon, Count(slot: size).As(out view._countText)).Size(size).OnClick(view.SpawnToolTip).With(view);
        // Without a name label the field stays null, and SetName puts the name into a hint
        // instead.
        return hasName
            ? slot.Pinned(Heading().Outlined(3f).Centred().As(out view._nameText).Width(3f * size).On(Pin.Bottom, 0f, -22f))
            : slot;
    }

    protected override void Build()
        => Column(
            Small().Centred().As(out _titleText).Hidden(),
            Slot(2, Icon(54f).As(out _iconImage).On(Pin.Middle, 0f, 4f), Count().As(out _countText))
                .OnClick(SpawnToolTip).Align(LayoutAlign.Middle),
            Small().Color(Ink.Bone).Centred().Wrapped().As(out _nameText)).Gap(8f).Width(132f).AsRoot(Object);
}
