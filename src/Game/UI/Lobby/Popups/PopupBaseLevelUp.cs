/*
 * Celebrates a level-up with up to three slots: two for the items handed over and one for the
 * mutation unlocked at that level. OnBeforeShow fills the slots and lists the used ones in
 * _itemViewList, and OnAfterShow gives that list to a routine that reveals them. The routine reads
 * its delay through a lambda over _itemShowDelay, so Hurry can change the pace while it runs. Hide
 * empties the list and stops the routine.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Celebrates the base's new level, and hands out what comes with it one thing after the other.</summary>
[Template]
public class PopupBaseLevelUp : CommonPopupView<PopupBaseLevelUp.Argument, bool>, IPresentation
{
    private const float FirstItemSeconds = 2f;
    private const float SlotSize = 148f;

    private readonly float _itemShowDelayTimeS = 0.35f;
    private readonly List<ItemInventoryView> _itemViewList = [];
    private Label _oldlevelText = null!;
    private Label _nowlevelText = null!;
    private ItemInventoryView _itemInventoryView_1 = null!;
    private ItemInventoryView _itemInventoryView_2 = null!;
    private ItemInventoryView _itemInventoryView_3 = null!;
    private GameObject _continueHint = null!;
    private Routine? _coShow;
    /// <summary>
    /// Working copy of _itemShowDelayTimeS, which Hurry sets to zero.
    /// </summary>
    private float _itemShowDelay;

    /// <param name="LevelUser">The level that was reached.</param>
    public readonly record struct Argument(Table.LevelUser LevelUser, IReadOnlyList<InventoryItem> InventoryItemList);

    /// <summary>
    /// True while the reveal is still running; a routine that was never started counts as over.
    /// </summary>
    public bool Hurry()
    {
        _itemShowDelay = 0f;
        return _coShow is { IsOver: false };
    }

    public override Task Hide()
    {
        _itemViewList.Clear();
        _coShow?.Stop();
        return base.Hide();
    }

    protected override void Build()
    {
        Rect.Stretch();
        Celebration(
                Ink.Gain,
                TagBanner(Title("baselevelup_title"), isGood: true).Width(1600f),
                Row(
                    Number(96f).Color(Ink.Second).As(out _oldlevelText),
                    Icon("ui_play", 56f).Color(Ink.Gain),
                    Number(180f).Color(Ink.Gain).As(out _nowlevelText).Springing(from: 0.2f)).Gap(40f),
                Row(
                    Place(ItemInventoryView.Make(SlotSize).As(out _itemInventoryView_1)),
                    Place(ItemInventoryView.Make(SlotSize).As(out _itemInventoryView_2)),
                    Place(ItemInventoryView.MakeFramed(SlotSize).As(out _itemInventoryView_3))).Height(220f))
            .Pinned(ContinueHint().As(out _continueHint)).OnClick(OnClickBackGround).AddTo(Object);
    }

    /// <summary>
    /// The row's Level is shown as the old level and Level + 1 as the new one, so a row of level 4
    /// reads 4, then 5.
    /// </summary>
    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        // Hurry may have left zero here from an earlier show, which would rob this one of its
        // pauses.
        _itemShowDelay = _itemShowDelayTimeS;
        (_oldlevelText.Text, _nowlevelText.Text) = ($"{arg.LevelUser.Level}", $"{arg.LevelUser.Level + 1}");
        _continueHint.SetActive(false);
        _itemViewList.Clear();

        // Zip ends with the shorter side: one item fills the first slot only, and a third item
        // gets no slot.
        foreach (var (slot, item) in new[] { _itemInventoryView_1, _itemInventoryView_2 }.Zip(arg.InventoryItemList))
            _itemViewList.Add(slot.SetIcon(item.ItemTable.IconNameBig).SetTitle(item.ItemTable.GetName()).SetCount(item.Count));
        // The third slot is kept for the first mutation of the same Level; without one it stays
        // out of the list.
        if (Table.Mutation.Items.FirstOrDefault(row => row.Level == arg.LevelUser.Level) is { } mutation)
            _itemViewList.Add(_itemInventoryView_3.SetIcon(mutation.IconName).SetSideIcon(mutation.IconFrameName)
                .SetTitle(mutation.Name).SetDesc(LocalizationManager.L("unlock")));

        foreach (var slot in new[] { _itemInventoryView_1, _itemInventoryView_2, _itemInventoryView_3 })
        {
            // The slot itself starts hidden, while its parent, the frame made by Place, is visible
            // from the start if the slot is used. An unused slot loses its frame too.
            slot.Object.SetActive(false);
            slot.Object.Parent!.SetActive(_itemViewList.Contains(slot));
        }
    }

    protected override Task OnAfterShow(Argument arg)
    {
        // A second show without a Hide between them would otherwise leave two routines working on
        // the same slots.
        _coShow?.Stop();
        SoundPlayerManger.Instance.PlayOneShotSFX("swish");
        _coShow = StartRoutine(
            PopupReward.CoShowRewardItems(_itemViewList, FirstItemSeconds, () => _itemShowDelay, () => _continueHint.SetActive(true)));
        return Task.CompletedTask;
    }

    /// <summary>Its frame waits for it, so that nothing moves when it appears.</summary>
    private static Piece Place(Piece slot)
        => Layers(
            Picture("kit_slot_empty").Size(SlotSize).On(Pin.Top, 0f, -SlotSize / 2f),
            slot.Springing(from: 0.4f).On(Pin.Top, 0f, -SlotSize / 2f)).Size(200f, 220f);
}
