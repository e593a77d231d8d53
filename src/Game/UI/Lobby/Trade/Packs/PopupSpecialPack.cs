/*
 * Lists the active trigger packs in a popup, sorted by the time they end. Build makes an empty
 * column inside a scroller, and each OnBeforeShow clears it, spawns a SpecialPackView for every
 * pack and fits the scroller's height to their number. Showing the list also counts as seeing the
 * packs, so their red dots are cleared.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>All packs that are on offer, the one that ends first on top.</summary>
[Template]
public sealed class PopupSpecialPack : CommonPopupView
{
    private readonly int _scrollActivePackageCount = 3;

    private GameObject _itemViewRoot = null!;
    private LayoutItem _scrollerRect = null!;

    protected override void Build()
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup("specialpack", 1090f,
            Scroll(Column().Padding(0f, 8f).As(out _itemViewRoot)).As(out _scrollerRect))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override Task OnBeforeShow()
    {
        var (packs, dots) = (GameSystem.UserData.TriggerPackage.ActiveTriggerPackageDataList, GameSystem.UserData.RedDot);
        Utility.DestroyAllChildren(_itemViewRoot, immediate: true);
        foreach (var pack in packs.OrderBy(static pack => pack.TimeUntil))
            SpecialPackView.Spawn(pack, _itemViewRoot, dots.IsRedDot(RedDotType.TriggerPackage, pack.Id));
        // Must follow the loop, which still asks for each pack's dot.
        dots.RemoveRedDot(RedDotType.TriggerPackage); // also those of packs that ended unseen

        // Half of a pack shows that there are more.
        var scrolls = packs.Count >= _scrollActivePackageCount;
        // A pack takes 236 plus 12. Two packs give 2 x 248 + 4 = 500 and all fit; three or more
        // give 2.6 x 248 + 4 = 648.8 and scroll.
        _scrollerRect.Height = ((scrolls ? _scrollActivePackageCount - 0.4f : packs.Count) * (SpecialPackView.Height + 12f)) + 4f;
        _scrollerRect.Object.GetInChildren<ScrollView>(includeInactive: true)!.Vertical = scrolls;
        // The search includes inactive objects because an earlier showing with few packs may have
        // switched the bar off.
        _scrollerRect.Object.GetInChildren<ScrollBar>(includeInactive: true)!.Object.SetActive(scrolls);
        return base.OnBeforeShow();
    }
}
