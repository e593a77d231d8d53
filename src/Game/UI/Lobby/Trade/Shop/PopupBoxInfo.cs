/*
 * Opens a popup for a shop slot that shows the box beside a table of what it may hold. Open picks
 * the subclass by the type of the box, and the subclass tells Build how many rows to make and
 * whether they have jackpot columns. Before each showing, OnBeforeShow looks up the box, blanks
 * the rows and has RefreshBoxProducts fill them.
 */
using UserData;
using static Quarnel.Kit;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>What a box of the shop may hold.</summary>
public abstract class PopupBoxInfo : LobbyMainPopupView<ShopData>
{
    protected readonly List<BoxInfoView> _supplyBoxInfoViewList = [];

    private ShopItemView _shopItemView = null!;
    private Label _productCountText = null!;

    public static void Open(ShopData slot)
    {
        var popups = GameSystem.Instance.Popup;
        PopupBoxInfo? popup = GetBox(slot).ItemBoxType == Table.ItemBoxType.SupplyBox
            ? popups.GetOrSpawn<PopupSupplyBoxInfo>()
            : popups.GetOrSpawn<PopupChipBoxInfo>();
        popup?.Show(slot).Forget();
    }

    protected static BoxInfoView ShowEntry(BoxInfoView row, int number, Table.ItemBox box, int entry)
    {
        // The two lists run in parallel: the same place gives an item's id and chance in one and
        // its amounts in the other. The entry counts from 0, while number is the one shown to the
        // player.
        var ((id, chance), (min, max)) = (box.RewardItemIdAndRatioData[entry], box.RewardGainCountData[entry]);
        return row.SetItem(number, Table.Items.ItemMap[id]).SetGeneralCount(min, max).SetGeneralPercent(chance);
    }

    /// <summary>All rows are blank before.</summary>
    protected abstract void RefreshBoxProducts(Table.ItemBox box);

    protected void Build(int rows, bool hasJackpot)
    {
        Rect.Stretch();
        Dim().OnClick(OnClickBackGround).AddTo(Object);
        var table = Column(Headline().As(out _productCountText), BoxInfoView.MakeHead(hasJackpot)).Gap(6f).Grow();
        for (var i = 0; i < rows; i++)
        {
            BoxInfoView.Make(hasJackpot, out var row).AddTo(table.Object);
            _supplyBoxInfoViewList.Add(row);
        }
        // The wider window makes room for the two jackpot columns.
        Popup("chances", hasJackpot ? 1320f : 1100f,
            Row(ShopItemView.MakeBoxHeader(out _shopItemView), table).Gap(28f).Across(LayoutAlign.Start))
            .Closable(OnClickCloseButton).AddTo(Object);
    }

    protected override Task OnBeforeShow(ShopData arg)
    {
        var box = GetBox(arg);
        // Amounts of 3 and 5 read "3-5", and a single 3 reads "3".
        _productCountText.Text = L("obtainable", string.Join('-', box.RewardGainCounts.Take(2)));
        _shopItemView.SetBox(arg).SetName(L(box.ItemBoxType.ToString().ToLowerInvariant()));
        // The rows are used again for the next box; one with fewer entries would otherwise keep
        // the last rows of the box before it.
        _supplyBoxInfoViewList.ForEach(static row => row.SetNone());
        RefreshBoxProducts(box);
        return base.OnBeforeShow(arg);
    }

    private static Table.ItemBox GetBox(ShopData slot) => Table.ItemBox.ItemMap[slot.ItemShopTable.BuyItemId];
}
