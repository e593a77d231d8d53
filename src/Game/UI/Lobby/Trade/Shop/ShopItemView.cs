/*
 * Writes shop data into a card, whichever layout it has. Most setters end in one of three helpers:
 * Write for texts, Wire for buttons and Hold for children made from templates. Each of these
 * returns the card and does nothing if its part is null. SetPrice also keeps the price, so that
 * RefreshPrice can colour it again when the player's currencies change, without filling the whole
 * card.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A card of the shop. Setters chain, and pass over parts that its layout has left out.</summary>
[Element]
public sealed partial class ShopItemView : GameSystemComponent
{
    private (Table.Items? Currency, int Count) _price;

    public ShopItemView SetIcon(string sprite)
    {
        _iconImage?.SetSprite(sprite);
        return this;
    }

    /// <summary>Tells a pointer that rests on the picture what the goods are for.</summary>
    public ShopItemView SetHint(Table.Items goods)
    {
        _iconImage?.Explain(goods.GetDesc());
        return this;
    }

    public ShopItemView SetSideIcon(string sprite)
    {
        // An empty name leaves the icon as it was.
        if (sprite.Length > 0)
            _sideIconImage?.SetSprite(sprite);
        return this;
    }

    public ShopItemView SetPrefab(string address) => Hold(_prefabRoot, [address]);

    /// <summary>
    /// The tag's name becomes part of a template's name: FirstPurchaseDouble loads
    /// ShopTag_FirstPurchaseDouble, so the two must be renamed together.
    /// </summary>
    public ShopItemView SetTag(IEnumerable<ItemTag> tags) => Hold(_tagRoot, tags.Select(static tag => $"ShopTag_{tag}"));

    /// <summary>What the shop and the list of contents both tell of a box.</summary>
    public ShopItemView SetBox(ShopData slot)
    {
        var (goods, grade) = (slot.ItemShopTable, (GradeType)slot.ItemShopTable.Grade);
        // The grade's name picks the template, so Common loads ShopBoxCommonView. The last figure
        // is how many purchases remain until the bonus: if it came every 10, a BuyCount of 13
        // would give 7, and 20 would give 10, never 0.
        return SetPrefab($"ShopBox{grade}View").SetSideIcon(Table.ItemBox.ItemMap[goods.BuyItemId].InfoIcon)
            .SetGradeName(grade).SetGrade(ItemHelper.GetGradeType(grade))
            .SetSideDesc(ItemHelper.GetShopDesc(goods.Tag, ShopData.PurchasesPerBonus - (slot.BuyCount % ShopData.PurchasesPerBonus)));
    }

    public ShopItemView SetGrade(GradeType2 grade)
    {
        _frame.Initialize(grade);
        // The colour scale stands one above the enum: a grade with value 1 asks for colour 2.
        _gradeNameText?.Color = Ink.OfGrade((int)grade + 1);
        return this;
    }

    public ShopItemView SetName(string name) => Write(_nameText, name);

    public ShopItemView SetGradeName(GradeType grade) => Write(_gradeNameText, L(grade.ToString().ToLowerInvariant()));

    public ShopItemView SetDesc(string? text) => Write(_descText, text);

    public ShopItemView SetSideDesc(string? text) => Write(_sideDescText, text);

    public ShopItemView SetTimeLeft(string text) => Write(_timeLeftText, text);

    /// <summary>
    /// Five with isShowX reads "x5", and 100 with isDouble reads "100x2"; a count of 0 or less
    /// hides the label.
    /// </summary>
    public ShopItemView SetCount(int count, bool isShowX, bool isDouble = false)
        => Write(_countText, count <= 0 ? null : $"{(isShowX ? "x" : "")}{count}{(isDouble ? "x2" : "")}");

    public ShopItemView SetLeftCount(int left, int limit)
        => Write(_leftCountText, limit > 0 ? L("reselect_count", $"{left}/{limit}") : null);

    public ShopItemView SetAdsCount(int count, int max) => Write(_adsCountText, $"{count}/{max}");

    public ShopItemView SetPrice(Table.Items? currency, int count)
    {
        // Must be stored before RefreshPrice, which reads it to choose the colour.
        _price = (currency, count);
        if (currency != null)
            _costIconImage?.Explain(currency.GetName());
        RefreshPrice();
        return SetCostIcon(count < 1 ? null : currency?.Icon).SetCost(count);
    }

    public void RefreshPrice()
    {
        // Holding 50 against a price of 80 gives the loss colour, and holding 80 gives white. A
        // price of 0 can't be too dear and gets the gain colour, as nobody holds less than
        // nothing.
        var isTooDear = _price.Currency is { } currency && GameSystem.UserData.InventorySystem.GetItemCount(currency.Id) < _price.Count;
        _costText?.Color = isTooDear ? Ink.Loss : _price.Count < 1 ? Ink.Gain : Color.White;
    }

    public ShopItemView SetCostIcon(string? sprite)
    {
        _costIconImage?.Object.SetActive(!string.IsNullOrEmpty(sprite));
        if (!string.IsNullOrEmpty(sprite))
            _costIconImage?.SetSprite(sprite);
        return this;
    }

    public ShopItemView SetCost(int cost) => Write(_costText, cost < 1 ? L("free") : $"{cost:#,##0}");

    public ShopItemView SetBuyClickEvent(Action action) => Wire(_buyButton, action);

    public ShopItemView SetInfoClickEvent(Action action) => Wire(_infoButton, action);

    public ShopItemView SetBuyAdsClickEvent(Action? action)
    {
        // A null action hides the button, and Wire still takes the old action off it.
        _buyAdsButton?.Object.SetActive(action != null);
        return Wire(_buyAdsButton, action);
    }

    /// <summary>
    /// Switches the advertisement button as well: passing false shows it even if it has no action,
    /// so SetBuyAdsClickEvent has to come after this call.
    /// </summary>
    public ShopItemView SetBuyCompleted(bool isCompleted)
    {
        _buyCompletedRoot?.SetActive(isCompleted);
        _buyButton?.Object.SetActive(!isCompleted);
        _buyAdsButton?.Object.SetActive(!isCompleted);
        return this;
    }

    private ShopItemView Write(Label? label, string? text)
    {
        label?.SetTextOrHide(text);
        return this;
    }

    private ShopItemView Wire(CustomButton? button, Action? action)
    {
        // Cards are filled again and again; without this, one click would run the actions of
        // earlier fillings too.
        button?.RemoveAll();
        if (action != null)
            button?.AddClickEvent(action);
        return this;
    }

    private ShopItemView Hold(GameObject? root, IEnumerable<string> addresses)
    {
        if (root == null)
            return this;
        // Destroyed at once, so that old and new children don't stand in the layout together.
        Utility.DestroyAllChildren(root, immediate: true);
        foreach (var address in addresses)
            Kit.Child(address).AddTo(root);
        return this;
    }
}
