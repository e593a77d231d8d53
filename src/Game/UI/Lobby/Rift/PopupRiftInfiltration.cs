/*
 * Shows a rift before the player enters it: the jackpot bonus, the best wave, four prizes and a
 * start button with the tickets. Build creates the widgets and OnBeforeShow fills them for the
 * given table id. ShowTickets writes the count and sets up the button, first on showing and again
 * when an inventory event brings more tickets. OnClickEnter starts the run and closes the popup if
 * that worked.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>The door of a rift: what can be won there, and what it costs. It is shown with the rift's row.</summary>
[Template]
public class PopupRiftInfiltration : CommonPopupView<int>
{
    /// <summary>
    /// Its length must match the prizes in OnBeforeShow, which are paired with it by position.
    /// </summary>
    private readonly ItemRewardView[] _itemButtons = new ItemRewardView[4];
    private Label _bonusText = null!;
    private Label _bestText = null!;
    private Label _enterText = null!;
    private CustomButton _enterButton = null!;
    /// <summary>
    /// The count as last written. HandleGameSystemEvent compares against it: after 2 was shown, 3
    /// redraws the button, while 1 leaves it as it is.
    /// </summary>
    private int _shownTickets;

    public override bool OnGameSystemEvent => true;

    private int Tickets => GameSystem.UserData.InventorySystem.Currency.GetItemCount(Quarnel.Currency.RiftInfiltration);

    /// <summary>The day's tickets also come to whoever waits at the door. The one that he pays is gone a moment before the door is.</summary>
    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        if (type == GameSystemEventType.InventoryUserDataUpdated && Tickets > _shownTickets)
            ShowTickets();
    }

    public async Task OnClickEnter()
    {
        // The popup may be destroyed or hidden during the await, so both are checked before Close,
        // being alive first. A failed entry leaves it open.
        if (await GameSystem.EnterInGame.RiftInfiltration.EnterInGame(CachedData, isFade: true) && this.IsAlive() && IsShown)
            await Close();
    }

    protected override Task OnBeforeShow(int tableId)
    {
        var records = GameSystem.UserData.RiftInfiltration;
        // The player's own bonus is added to the rift's base chance. The cast below drops any
        // fraction, so 12.9 reads "12%".
        var bonus = records.GetJackpotBonusPer(tableId) + Table.RiftInfiltration.ItemMap[tableId].JackpotPer;
        _bonusText.Text = LocalizationManager.L("trinity_bonus", $"{(int)bonus}%");
        _bestText.Text = LocalizationManager.L("rift_infiltration_redcord_best", records.GetMaxClearWave(tableId));
        ShowTickets();

        Table.Items?[] prizes =
        [
            Table.Items.GetItem(Quarnel.Currency.Superconductor), Table.Items.GetItem(Quarnel.Currency.ResourcesCollectingRover),
            Table.Items.GetItem(Gacha.RcrBaseWeapon), Table.Items.GetItem(Gacha.RcrTacticalWeapon),
        ];
        // Zip stops at the shorter side, so a fifth prize without a fifth button would silently be
        // left out. Each lookup above has to find its item, since a null prize throws here.
        foreach (var (button, prize) in _itemButtons.Zip(prizes))
            button.SetItemData(new ItemData(prize!.Id));
        return base.OnBeforeShow(tableId);
    }

    protected override void Build()
    {
        Rect.Stretch();
        var prizes = Row().Gap(16f);
        // The grades follow the order of the prizes: the first two views get 4, the last two 6.
        // Reordering the prizes means changing this too.
        for (var i = 0; i < _itemButtons.Length; i++)
            ItemRewardView.Make(120f, grade: i < 2 ? 4 : 6).As(out _itemButtons[i]).Named($"Prize_{i + 1}").AddTo(prizes.Object);

        Dim().OnClick(OnClickBackGround).AddTo(Object);
        Popup("rift_infiltration", 1200f,
            Row(
                RiftPicture.MakePoster(480f, 560f),
                Column(
                    Paragraph("rift_entry_desc"),
                    Well(Icon("ui_record", 32f).Color(Ink.Second), Heading().As(out _bestText)).Height(54f),
                    Well(Icon(ExcavationView.StoneSprite, 44f), Headline().Color(Ink.Power).As(out _bonusText)).Height(64f)
                        .Hint("rift_jackpot_hint"),
                    Filler(),
                    Heading("reward"),
                    prizes,
                    Buttons(
                        GreenButton("start", Price("item_riftinfiltration", out _enterText)).Main()
                            .As(out _enterButton).Named("Enter"))).Grow().Shrinking()).Gap(28f).Across(LayoutAlign.Stretch))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    private void ShowTickets()
    {
        // Read once, so that the number remembered for later events is the one that decides
        // whether the button is offered.
        _shownTickets = Tickets;
        _enterText.Text = LocalizationManager.L("reselect_count", RiftInfiltrationButtonView.GetTicketText(GameSystem));
        _enterButton.Offer(_shownTickets > 0, () => OnClickEnter().Forget());
    }
}
