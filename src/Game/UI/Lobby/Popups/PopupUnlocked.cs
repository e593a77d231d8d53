/*
 * Announces an unlocked item with its name, a description and either a reward icon or a live troop
 * model, over a picture of the room where there is one. OnBeforeShow fills all of it from the
 * item's table row and bars closing. OnAfterShow starts a timer that allows closing after
 * _closeDelay seconds. Both go through AllowClose, which keeps _canClose and the continue hint in
 * step. On closing, the lobby tutorial is checked.
 */
using UserData;
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>Celebrates a new room or troop. It can't be clicked away before it has been seen.</summary>
[Template]
public class PopupUnlocked : CommonPopupView<InventoryItem, bool>
{
    private readonly float _closeDelay = 3f;
    private Label _nameText = null!;
    private Label _descText = null!;
    private ItemRewardView _itemRewardView = null!;
    private UnitRenderTextureView _troop = null!;
    private GameObject _stage = null!;
    private GameObject _hall = null!;
    private Image _room = null!;
    private Image _shade = null!;
    private GameObject _continueHint = null!;
    private bool _canClose;

    /// <summary>
    /// Reports whether the popup may close; false until the timer of OnAfterShow has run out.
    /// </summary>
    public override bool IsPopupClose => _canClose;

    protected override void Build()
    {
        Rect.Stretch();
        var news = Celebration(
                Ink.Caution,
                TagBanner(Title("unlocked_title"), isGood: true).Width(1600f),
                Layers(ItemRewardView.Make(280f, grade: 6).As(out _itemRewardView).Untouchable().Springing(from: 0.3f)).Size(280f),
                ModelStage(out _troop, 520f, 520f).As(out _stage),
                Banner().As(out _nameText),
                Headline().Color(Ink.Second).Centred().Wrapped().Width(1100f).As(out _descText))
            .Pinned(ContinueHint().As(out _continueHint)).OnClick(OnClickBackGround).AddTo(Object);
        // The shade lies over the room picture within _hall, so switching _hall off removes both.
        Layers(Block(Color.White).As(out _room), Block(Ink.Dark).As(out _shade)).With(new PopIn { From = 1.06f, Seconds = 0.5f })
            .As(out _hall).Cover().AddTo(news.Object);
        _hall.SiblingIndex = 1; // over the lobby, and under the light
    }

    protected override async Task OnBeforeShow(InventoryItem arg)
    {
        await base.OnBeforeShow(arg);
        var row = arg.ItemTable;
        _itemRewardView.Init().SetIcon(TargetTexts.IconOf(row, isBig: true)).SetName(row.GetName()).SetCount(arg.Count, isShowOne: false);
        _nameText.Text = row.GetName();
        _descText.Text = LocalizationManager.L("unlock_contents_desc_" + row.NameKey);
        // Resets what an earlier show may have left at true, so that the wait applies each time.
        AllowClose(false);
        // The key "lab" gives img_lab with a shade of 0.25, and "matforge" gives img_forge with
        // 0.5. A key that isn't listed gives no picture, and the hall is hidden.
        var (room, shade) = FindRoom(row.NameKey);
        _hall.SetActive(room != null);
        _shade.Alpha = shade;
        if (room != null)
            _room.SetSprite(room);

        // A troop comes in person.
        var isTroop = row.Type == ItemType.TroopItem;
        // Icon and model exclude each other. The icon's parent, the box of fixed size around it,
        // is switched rather than the icon, so that no gap is left above the model.
        _itemRewardView.Object.Parent!.SetActive(!isTroop);
        _stage.SetActive(isTroop);
        if (isTroop)
            _troop.Show(new UnitRenderTextureView.Data(row.Id)).Forget();
    }

    protected override Task OnAfterShow(InventoryItem arg)
    {
        SoundPlayerManger.Instance.PlayOneShotSFX("upgrade_workshop");
        // The hint appears at the moment closing becomes possible, because the callback sets both.
        StartRoutine(GameSystem.Coroutine.CoDelaySecondsRealtime(_closeDelay, () => AllowClose(true)));
        return Task.CompletedTask;
    }

    protected override Task OnBeforeClose()
    {
        // The tutorial check belongs to the lobby, so it is skipped while the scene is changing.
        if (!GameSystem.Scene.IsChanging)
            GameSystem.UserData.Tutorial.CheckLobbyTutorial();
        return base.OnBeforeClose();
    }

    /// <summary>Its picture, and how much darker it has to be for the words before it.</summary>
    private static (string? Picture, float Shade) FindRoom(string nameKey) => nameKey switch
    {
        "lab" or "workshop" or "depot" or "archive" => ("img_" + nameKey, 0.25f),
        "matforge" => ("img_forge", 0.5f),
        "supplyshop" => ("img_shop", 0.6f),
        "colony" => ("img_colony_1", 0.6f),
        _ => (null, 0f),
    };

    /// <summary>
    /// Sets the flag and the hint in one assignment; setting _canClose elsewhere would let them
    /// drift apart.
    /// </summary>
    private void AllowClose(bool canClose) => _continueHint.SetActive(_canClose = canClose);
}
