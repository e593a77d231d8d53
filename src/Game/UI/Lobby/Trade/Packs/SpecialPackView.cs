/*
 * Shows one trigger pack with its troop, rewards, price and time left, and sells it. Spawn creates
 * the template named by the pack's row under a parent and calls Show, which fills the elements
 * that Build made. RefreshTimeLeft then keeps the clock and the buy button in line with the pack's
 * IsAvailable, driven by a countdown. Buy asks the TriggerPackage record for the purchase and
 * changes the view by its answer.
 */
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A troop's pack: who it is for, what it holds, what it costs and how long it stays.</summary>
[Template]
public sealed class SpecialPackView : GameSystemUIComponent
{
    /// <summary>
    /// PopupSpecialPack works out the height of its scroller from this, so the layout below must go
    /// on using the same value.
    /// </summary>
    public const float Height = 236f;

    private Image _portrait = null!;
    private Label _nameText = null!;
    private GameObject _timeLeftRoot = null!;
    private Label _timeLeftText = null!;
    private GameObject _itemRoot = null!;
    private PriceTag _price = null!;
    private GameObject _buyButton = null!;
    private GameObject _completedGo = null!;
    private GameObject _redDotGo = null!;
    private Countdown _countdown = null!;
    /// <summary>
    /// Null until Show; RefreshTimeLeft and Buy both depend on it.
    /// </summary>
    private TriggerPackageData _pack = null!;

    /// <summary>The template that the pack's row names.</summary>
    public static void Spawn(TriggerPackageData pack, GameObject parent, bool isRedDot)
        => Child(pack.ShopInAppTable.PrefabName).AddTo(parent).Object.Get<SpecialPackView>()!.Show(pack, isRedDot);

    /// <summary>
    /// Meant for a freshly made view, as Spawn uses it: reward cells are added without removing
    /// earlier ones, so a second call would list the rewards twice.
    /// </summary>
    public void Show(TriggerPackageData pack, bool isRedDot)
    {
        _pack = pack;
        var row = pack.ShopInAppTable;
        // A row without a troop leaves the portrait and the name as the template has them.
        if (row.Troop is { } troop)
        {
            _portrait.SetSprite(troop.PortraitName);
            _nameText.Text = L(row.NameKey, troop.Name);
        }
        foreach (var item in row.ItemDataList)
            Child<ItemRewardView>().AddTo(_itemRoot).Object.Get<ItemRewardView>()!.SetItemData(item);
        _price.Show(row.Price.ItemTable, row.Price.Count);
        _redDotGo.SetActive(isRedDot);
        _completedGo.SetActive(false);
        // Comes last because it reads _pack and starts the countdown.
        RefreshTimeLeft();
    }

    protected override void Build()
    {
        _countdown = Object.Add<Countdown>();
        Cell(Row(
                Layers(
                    Picture("kit_face_grade_6"),
                    Icon(200f).As(out _portrait).At(Pin.BottomLeft),
                    Picture("img_shopbox_superior").Size(150f, 138f).At(Pin.BottomRight, 0f, -6f)).Size(290f, 208f),
                Column(
                    Row(
                        Headline().As(out _nameText).Grow(),
                        Row(Icon("ui_clock", 26f).Color(Ink.Caution), Heading().Color(Ink.Caution).As(out _timeLeftText))
                            .As(out _timeLeftRoot)).Padding(0f, 0f, 16f, 0f),
                    Row(
                        Row().Gap(0f).Across(LayoutAlign.Start).As(out _itemRoot).Grow().Align(LayoutAlign.Start),
                        SteelButton("shop_buy", PriceTag.Make(out _price)).As(out _buyButton).OnClick(Buy),
                        Stamp("pack_taken").As(out _completedGo)).Grow()).Gap(8f).Grow()).Gap(20f).Across(LayoutAlign.Stretch))
            .Light(Ink.Caution).Pinned(RedDot().As(out _redDotGo).On(Pin.TopLeft, 6f, -6f)).Size(1000f, Height).AsRoot(Object);
    }

    private void RefreshTimeLeft()
    {
        // The button depends on the pack and not on the clock's text, so it goes away as soon as
        // IsAvailable turns false, whether by time or by purchase.
        _buyButton.SetActive(_pack.IsAvailable);
        _timeLeftText.Text = _pack.IsAvailable ? Utility.TimeLeft(_pack.TimeUntil) : L("pack_over");
        // A pack that is over sets no new countdown, which ends the chain of refreshes.
        if (_pack.IsAvailable)
            _countdown.Set(_pack.TimeUntil - Utility.GetTime(), RefreshTimeLeft);
    }

    private void Buy()
    {
        // Stops a swallowed click before it can reach the purchase.
        if (GameSystem.Popup.SwallowsClick())
            return;

        var isBought = GameSystem.UserData.TriggerPackage.Buy(_pack.Id);
        // The taken stamp and the clock exclude each other: a success shows the stamp and hides
        // the clock, while a failure leaves the pack on offer with its time.
        _completedGo.SetActive(isBought);
        _timeLeftRoot.SetActive(!isBought);
        if (isBought)
            _redDotGo.SetActive(false);
        // Runs after either outcome, so the buy button follows what IsAvailable says after the
        // attempt.
        RefreshTimeLeft();
    }
}
