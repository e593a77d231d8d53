/*
 * Shows a unit's portrait with a nested ClassIconView in its corner. Build creates both, and each
 * show looks up the portrait by unit id and passes the class data on.
 */
using static Quarnel.Kit;

namespace View;

/// <summary>A unit's face with its class and number.</summary>
[Template]
public class PortraitView : View<PortraitView.Data>
{
    private Image _portrait = null!;
    private ClassIconView _classIconView = null!;

    public sealed record Data(int UnitId, ClassIconView.Data ClassIconData);

    protected override void Build()
        => Layers(
            Picture("kit_backing"),
            Icon(136f).As(out _portrait).At(Pin.Bottom),
            Picture("kit_dusk").Cover(0f, 84f, 0f, 0f),
            Child<ClassIconView>().As(out _classIconView).At(Pin.BottomLeft, 6f, 2f)).Size(136f).AsRoot(Object);

    protected override Task OnBeforeShow(Data arg)
    {
        _portrait.SetSprite(Table.Actors.GetActor(arg.UnitId).PortraitName);
        // Hands back the nested show's task, so awaiting this step covers the class icon too.
        return _classIconView.Show(arg.ClassIconData);
    }
}
