/*
 * Announces a single pack in a celebration popup with a button for leaving it until later. Build
 * makes the frame with an empty column, and OnBeforeShow puts a SpecialPackView for the given pack
 * into it.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Tells of a pack that has just opened.</summary>
[Template]
public sealed class PopupSpecialPackAvailable : CommonPopupView<TriggerPackageData, bool>
{
    private GameObject _itemViewRoot = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Celebration(Ink.Caution,
            TagBanner(Title("specialpack"), isGood: true),
            Heading("specialpack_available"),
            Column().As(out _itemViewRoot),
            SteelButton("specialpack_later").Named("Close").OnClick(OnClickCloseButton)).OnClick(OnClickBackGround).AddTo(Object);
    }

    protected override Task OnBeforeShow(TriggerPackageData arg)
    {
        // Removes the pack of an earlier showing, so the column holds one at a time.
        Utility.DestroyAllChildren(_itemViewRoot, immediate: true);
        SpecialPackView.Spawn(arg, _itemViewRoot, isRedDot: false);
        return base.OnBeforeShow(arg);
    }
}
