/*
 * Lists the targets of the record's group beside a picture of the world and the state of its main
 * region. Build lays out the empty frame; OnAfterShow fills in the world's texts, waits for
 * Refresh to make the rows and then scrolls to the current one. Refresh clears the list first and
 * so can be called again, and ShowMainWorldState can renew its label alone.
 */
using UserData;
using static Quarnel.Kit;
using Money = Quarnel.Currency;

namespace View.Lobby;

/// <summary>All targets of the world from the first to the last: the way that leads to its main region.</summary>
[Template]
public class PopupStrategicTarget : LobbyMainPopupView<StrategicTargetUserData>
{
    private const float LandWidth = 620f;

    private static readonly Currency[] Currencies = [Money.Power, Money.Metal, Money.Crystal];

    private GameObject _targetViewRoot = null!;
    private Image _land = null!;
    private Label _worldName = null!;
    private Label _mainWorldName = null!;
    private Label _mainWorldState = null!;

    public async Task Refresh(StrategicTargetUserData record)
    {
        // Old rows must be gone at once, since OnAfterShow finds the current row by its position
        // among the children.
        Utility.DestroyAllChildren(_targetViewRoot, immediate: true);
        foreach (var (index, target) in Table.StrategicTargets.GroupIdByData[record.GroupId].Index())
        {
            // With the record at index 2 and its reward not taken, rows 0 and 1 are done, row 2 is
            // the full view and row 3 onwards are locked. Once the reward is taken, row 2 is drawn
            // as done too.
            if (index == record.Index && !record.IsRewardReceived)
                await AddRow<StrategicTargetView>().Show(record);
            else
                await AddRow<StrategicTargetLockView>().Show((record.Index < index, index, target.ClearRewardItemData));
        }

        // This closing tag goes below the rows, and OnAfterShow then scrolls to it.
        if (record.IsRewardReceived)
            LastTargetDirector().AddTo(_targetViewRoot);
        ShowMainWorldState();
    }

    /// <summary>The last target opens the main region a moment after its reward was taken.</summary>
    public void ShowMainWorldState()
    {
        var worlds = GameSystem.UserData.DefenseWorld;
        var isOpen = GameSystem.UserData.InventorySystem.Unlock.IsUnlock(Unlock.MainWorld);
        // A won region outranks an open one in the text, while the colour depends on the unlock
        // alone.
        _mainWorldState.Text = LocalizationManager.L(
            worlds.IsClearHotSpot(worlds.WorldTableId) ? "region_cleared" : isOpen ? "mainworld_open" : "mainworld_unlock");
        _mainWorldState.Color = isOpen ? Ink.Gain : Ink.Caution;
    }

    protected override void Build()
    {
        Rect.Stretch();
        Backdrop().AddTo(Object);
        TopMenuView.Make("strategic_target", Currencies).AddTo(Object);
        // The picture, 1600 by 900, is larger than its frame, and the mask crops it to a height of
        // 664.
        ScreenBody(
            Plate(
                Title().As(out _worldName),
                Layers(Block(Color.White).Size(1600f, 900f).At(Pin.Top, -136f).As(out _land)).With(new Mask()).Height(664f),
                Row(
                    Icon("ui_skull", 56f).Color(Ink.Loss),
                    Column(Note("mainworld_name"), Headline().As(out _mainWorldName), Note().As(out _mainWorldState))
                        .Gap(0f).Grow()).Gap(20f).Grow()).Light(Ink.Danger).Width(LandWidth),
            Scroll(Column().As(out _targetViewRoot)).Grow()).AddTo(Object);
    }

    protected override async Task OnAfterShow(StrategicTargetUserData param)
    {
        var worlds = GameSystem.UserData.DefenseWorld;
        _land.SetSprite(worlds.DefenseWorldTable!.ArrivalImageName);
        _worldName.Text = LocalizationManager.L(worlds.DefenseWorldNameKey);
        // Entry 0 of the world's regions is the main one.
        _mainWorldName.Text = LocalizationManager.L(worlds.DefenseWorldTable.InGameInfo[0].NameKey);
        await Refresh(param);

        // The new rows have to be laid out before the scroll view can find where the current one
        // lies.
        LayoutPass.RebuildAround(_targetViewRoot);
        // Rows stand in the order of the targets, so the record's index is also the child's index;
        // ^1 is the closing tag.
        var current = _targetViewRoot.Children[param.IsRewardReceived ? ^1 : param.Index];
        _targetViewRoot.GetInParents<ScrollView>()!.Reveal(current.Rect);
    }

    protected override async Task OnBeforeClose()
    {
        await base.OnBeforeClose();
        // The tutorial check is left out while more than one popup is counted.
        if (GameSystem.Popup.GetPopupCount() == 1)
            GameSystem.UserData.Tutorial.CheckLobbyTutorial();
    }

    private static Piece LastTargetDirector()
        => Tag(Icon("ui_check", 32f).Color(Ink.GainOnTag), "strategic_allclear").Height(64f).Named("lastTargetDiretor");

    /// <summary>
    /// Adds at the end of the list, so the order of calls is the order of rows.
    /// </summary>
    private T AddRow<T>() where T : Component => Child<T>().AddTo(_targetViewRoot).Object.Get<T>()!;
}
