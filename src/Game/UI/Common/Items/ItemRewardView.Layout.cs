using static Quarnel.Kit;

namespace View;

[Template]
public partial class ItemRewardView
{
    private Image _iconImage = null!;
    private Label _titleText = null!;
    private Label _nameText = null!;
    private Label _countText = null!;

    protected override void Build()
        => Column(
            Small().Centred().As(out _titleText).Hidden(),
            Slot(2, Icon(54f).As(out _iconImage).On(Pin.Middle, 0f, 4f), Count().As(out _countText))
                .OnClick(SpawnToolTip).Align(LayoutAlign.Middle),
            Small().Color(Ink.Bone).Centred().Wrapped().As(out _nameText)).Gap(8f).Width(132f).AsRoot(Object);
}
