/*
 * Builds the row of room buttons and keeps their locks and red dots up to date. Build creates the
 * buttons, then OnBeforeShow attaches the clicks and runs both refreshes. Locked rooms explain
 * what opens them, and Enter checks the lock again at the click. RefreshLock and RefreshRedDot are
 * public, so other code can call them once the buttons exist.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The rooms of the base. All but the barracks have to be unlocked.</summary>
[Template]
public class BottomMenuView : View
{
    /// <summary>
    /// Its hot spot title is named for rooms that no strategic target opens, the archive excepted.
    /// </summary>
    private const int FirstRegion = 1;

    private BottomMenuButtonView _shopButton = null!;
    private BottomMenuButtonView _labButton = null!;
    private BottomMenuButtonView _workshopButton = null!;
    private BottomMenuButtonView _barracksButton = null!;
    private BottomMenuButtonView _matForgeButton = null!;
    private BottomMenuButtonView _depotRcrButton = null!;
    private BottomMenuButtonView _archiveButton = null!;

    private InventoryUnlockDataController Unlocks => GameSystem.UserData.InventorySystem.Unlock;

    /// <summary>
    /// Pairs each lockable button with its key. The array is made anew on each read, because the
    /// fields are null until Build has run. The barracks have no key and are left out.
    /// </summary>
    private (BottomMenuButtonView Button, Unlock Key)[] Doors =>
    [
        (_shopButton, Unlock.SupplyShop), (_labButton, Unlock.Lab), (_workshopButton, Unlock.WorkShop),
        (_matForgeButton, Unlock.MatForge), (_depotRcrButton, Unlock.Depot), (_archiveButton, Unlock.Archive),
    ];

    public void RefreshLock()
    {
        // The condition is set for open rooms too; it does no harm there, since SetUnLock hides
        // the cover that carries it.
        foreach (var (button, key) in Doors)
            button.SetUnLock(Unlocks.IsUnlock(key)).SetCondition(DescribeWayTo(key));
        // The archive's click sound follows its lock, in keeping with Enter, which gets no toast
        // for it: a locked archive gives no answer at all.
        _archiveButton.ShopButton.SetClickSound(Unlocks.IsUnlock(Unlock.Archive));
    }

    /// <summary>
    /// The shop and the workshop have no dot.
    /// </summary>
    public void RefreshRedDot()
    {
        var dots = GameSystem.UserData.RedDot;
        _barracksButton.SetRedDot(dots.IsRedDot(RedDotType.Barracks));
        _labButton.SetRedDot(dots.IsRedDot(RedDotType.Lab));
        _matForgeButton.SetRedDot(dots.IsRedDot(RedDotType.MatForge));
        _depotRcrButton.SetRedDot(dots.IsRedDot(RedDotType.Depot));
        _archiveButton.SetRedDot(dots.IsRedDot(RedDotType.Archive));
    }

    protected override void Build()
    {
        Block(Color.FromHex(0x151A19, 0.94f)).Cover(0f, 52f, 0f, 0f).AddTo(Object);
        Block(Color.FromHex(0x94A29A, 0.3f)).Size(ScreenSpace.Width, 2f).At(Pin.Top, 0f, -52f).AddTo(Object);
        Row(
                BottomMenuButtonView.Make("ui_shop", "supplyshop").As(out _shopButton),
                BottomMenuButtonView.Make("ui_lab", "lab").As(out _labButton),
                BottomMenuButtonView.Make("ui_workshop", "workshop").As(out _workshopButton),
                BottomMenuButtonView.Make("ui_barracks", "barracks").As(out _barracksButton),
                BottomMenuButtonView.Make("ui_forge", "matforge").As(out _matForgeButton),
                BottomMenuButtonView.Make("ui_depot", "depot").As(out _depotRcrButton),
                BottomMenuButtonView.Make("ui_archive", "archive").As(out _archiveButton))
            .Gap(9f).At(Pin.Bottom, 0f, 18f).AddTo(Object);
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        // The lambdas ask for the lock when clicked, not when attached, so a room unlocked in the
        // meantime opens even before RefreshLock has redrawn it.
        _shopButton.SetClickEvent(() => Enter(Unlock.SupplyShop, () => LobbyRooms.OpenShop(), "toast_unlock_supplyshop"));
        _labButton.SetClickEvent(() => Enter(Unlock.Lab, LobbyRooms.OpenLab, "toast_unlock_lab"));
        // Without a toast of its own, a locked room falls back to Enter's general one.
        _workshopButton.SetClickEvent(() => Enter(Unlock.WorkShop, LobbyRooms.OpenWorkshop));
        _barracksButton.SetClickEvent(LobbyRooms.OpenBarracks);
        _matForgeButton.SetClickEvent(() => Enter(Unlock.MatForge, LobbyRooms.OpenMatForge));
        _depotRcrButton.SetClickEvent(() => Enter(Unlock.Depot, LobbyRooms.OpenDepot, "toast_unlock_depot"));
        _archiveButton.SetClickEvent(() => Enter(Unlock.Archive, LobbyRooms.OpenArchive, lockedToast: null));
        RefreshLock();
        RefreshRedDot();
    }

    /// <summary>A strategic target opens most rooms, a first victory the others.</summary>
    private static string DescribeWayTo(Unlock room)
    {
        // A room without an entry in the item table fails here, because its Id is needed for the
        // lookup.
        var key = Table.Items.GetItem(room)!.Id;
        // A null list means that no target rewards this item, and the text falls through to the
        // region wording. Otherwise the position of the matching target in the list selects its
        // title.
        if (Table.StrategicTargets.GetRewardIdToStrategicTargetList(key) is { } targets)
            return LocalizationManager.L("room_opens_with_target", TargetTexts.Title(targets.FindIndex(target => target.ClearItemId == key)));
        var region = room == Unlock.Archive ? ArchiveUserDataController.OpeningRegion : FirstRegion;
        return LocalizationManager.L("room_opens_with_region", EnterRegionButton.GetHotSpotTitle(region));
    }

    /// <param name="lockedToast">null: a locked door stays silent</param>
    private void Enter(Unlock key, Action open, string? lockedToast = "not_lock_content")
    {
        // Exactly one of three things happens: the room opens, a toast explains, or nothing at all
        // when lockedToast is null.
        if (Unlocks.IsUnlock(key))
            open();
        else if (lockedToast != null)
            GameSystem.Toast.Tell(lockedToast);
    }
}
