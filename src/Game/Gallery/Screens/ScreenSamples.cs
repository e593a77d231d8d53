/*
 * Feeds the common alerts, tooltips, buttons and toasts with fixed arguments. ScreenStage invokes
 * the overload whose single parameter has exactly the type of a component on the spawned object; a
 * derived view needs its own. It awaits a returned Task, while an overload without one counts as
 * finished when it returns. SampleTip gives the tooltip samples, also those of other screens,
 * something to point at.
 */
namespace Quarnel.Gallery;

/// <summary>
/// What the gallery shows each screen with. A screen without a method here appears as its layout leaves it: write one beside
/// every new screen, and look at it.
/// </summary>
internal static partial class ScreenSamples
{
    private static async Task Show(PopupAlert view)
    {
        // Continues only when the alert delivers its result, which the toast then makes visible.
        var (hasResult, result) = await view.Show(new PopupAlert.Param
        {
            Title = LocalizationManager.L("quit"),
            Message = LocalizationManager.L("system_asking_quitgame"),
            ConfirmButtonName = LocalizationManager.L("quit"),
            OnClickConfirm = static () => { },
            OnClickCancel = static () => { },
        });
        GameSystem.Instance.Toast.SetToastMessage($"({hasResult}, {result})");
    }

    private static Task Show(PopupAutosaveAlert view) => view.Show(static () => { });

    private static Task Show(PopupSponsorBroadcast view) => view.Show(PopupSponsorBroadcast.Spots[1]);

    private static Task Show(PopupToolTipView view) => view.Show(SampleTip(view.Object));

    private static Task Show(ToolTipView view) => view.Show(SampleTip(view.Object));

    private static Task Show(IndicatorProgressView view) => view.Show(new IndicatorProgressView.Argument(2, 5));

    private static Task Show(CommonButtonFillView view) => view.Show(new CommonButtonFillView.Argument(static () => { }, true));

    private static Task Show(CostButtonView view)
    {
        view.SetCostImage("icon_item_crystal").SetCost(1250).SetClickEvent(static () => { });
        return Task.CompletedTask;
    }

    private static Task Show(ToastMessageView view)
    {
        // The longest possible duration keeps the toast up for as long as anyone looks at it.
        view.OnShow(LocalizationManager.L("toast_unlock_supplyshop"), float.MaxValue, null);
        return Task.CompletedTask;
    }

    private static ToolTipView.Param SampleTip(GameObject view)
    {
        // The slot is added beside the view, not inside it, so the view must have a parent. Its
        // rectangle becomes the tip's target.
        var slot = Kit.Slot(4, Kit.SlotIcon("item_crystal_big")).On(Pin.Middle).AddTo(view.Parent!).Object;
        slot.SiblingIndex = 0;
        return new ToolTipView.Param(LocalizationManager.L("crystal"), LocalizationManager.L("tip_loading_1"), slot.Rect);
    }
}
