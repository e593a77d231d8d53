namespace View;

/// <summary>An item that can be won: its icon, name and count, and what it is good for when it is clicked.</summary>
[Element]
public partial class ItemRewardView : Component
{
    private string _strName = "";
    private string _strDesc = "";

    public ItemRewardView Init()
    {
        _nameText?.Object.SetActive(false);
        _countText.Object.SetActive(false);
        return SetTitle(null);
    }

    public ItemRewardView SetItemData(ItemData item)
    {
        var row = item.ItemTable;
        return SetIcon(row.IconNameBig).SetName(row.GetName()).SetDesc(row.GetDesc()).SetCount(item.Count, isShowOne: false);
    }

    public ItemRewardView SetIcon(string iconName)
    {
        _iconImage.SetSprite(iconName);
        return this;
    }

    public ItemRewardView SetName(string itemName)
    {
        _strName = itemName;
        if (_nameText != null)
            _nameText.SetTextOrHide(itemName);
        else
            Object.GetOrAdd<Hint>().Words = itemName;
        return this;
    }

    public ItemRewardView SetDesc(string itemDesc)
    {
        _strDesc = itemDesc;
        return this;
    }

    public ItemRewardView SetCount(int count, bool isShowOne)
    {
        _countText.SetTextOrHide(count > 1 || (count == 1 && isShowOne) ? "x" + Utility.ToMoneyNum(count) : null);
        return this;
    }

    public ItemRewardView SetTitle(string? title)
    {
        _titleText?.SetTextOrHide(title);
        return this;
    }

    /// <summary>Where it doesn't explain itself, a click reaches what it lies on.</summary>
    public void SetExplains(bool explains) => Object.GetOrAdd<ElementGroup>().BlocksPointer = explains;

    public void SpawnToolTip() => PopupToolTipView.Spawn(new ToolTipView.Param(_strName, _strDesc, Rect));
}
