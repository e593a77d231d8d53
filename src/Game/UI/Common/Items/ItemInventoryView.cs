namespace View;

/// <summary>
/// The slot of something that the player owns. Setters chain, pass over parts that a layout has left out, and touch only what
/// they name: a slot that is used again must be set again in full.
/// </summary>
[Element]
public partial class ItemInventoryView : Component
{
    public ItemInventoryView SetIsUnlock(bool isUnlocked)
    {
        _unlockedGo?.SetActive(isUnlocked);
        _lockedGo?.SetActive(!isUnlocked);
        return isUnlocked ? this : SetClickEvent(null);
    }

    public ItemInventoryView SetHasSlot(bool hasSlot)
    {
        _slotGo?.SetActive(hasSlot);
        _emptyGo?.SetActive(!hasSlot);
        return hasSlot ? this : SetClickEvent(null);
    }

    /// <param name="isBase">Marks the best roll of a chip: a second icon behind the first makes a star of it.</param>
    public ItemInventoryView SetIcon(string panelName, bool isBase = false)
    {
        _iconImage?.SetSprite(panelName);
        _iconBastImage?.Object.SetActive(isBase);
        if (isBase)
            _iconBastImage?.SetSprite(panelName);
        return this;
    }

    /// <summary>Its picture, its grade and the sign of the part that it fits.</summary>
    public ItemInventoryView SetChip(UserData.InventoryItem chip) =>
        SetIcon(chip.ItemTable.Icon, Table.ItemUpgradeChips.IsBestGachaUpgradeChip(chip.Id, chip.SafeGachaIndexes))
            .SetGradePanel((GradeType2)chip.ItemTable.Grade)
            .SetSideIcon(Table.CyberWare.GetCyberWareTable(chip.Id)?.IconName);

    public ItemInventoryView SetGradePanel(GradeType2 grade)
    {
        _frameGradeView?.Initialize(grade);
        return this;
    }

    public ItemInventoryView SetSideIcon(string? sideIcon)
    {
        _cyberWareImage?.Object.SetActive(!string.IsNullOrEmpty(sideIcon));
        if (!string.IsNullOrEmpty(sideIcon))
            _cyberWareImage?.SetSprite(sideIcon);
        return this;
    }

    public ItemInventoryView SetRedDot(bool isActive) => Switch(_redDotGo, isActive);

    public ItemInventoryView SetSelectLine(bool isActive) => Switch(_selectLineImage, isActive);

    public ItemInventoryView SetJackpot(bool isJackpot) => Switch(_jackpotGo, isJackpot);

    public ItemInventoryView SetTitle(string title)
    {
        _titleText?.Text = title;
        return this;
    }

    public ItemInventoryView SetDesc(string? desc) => Write(_descText, desc);

    public ItemInventoryView SetLevel(int level) => Write(_levelText, level > 0 ? $"lv.{level}" : null);

    public ItemInventoryView SetCount(int count) => Write(_countText, count > 0 ? $"x{count}" : null);

    public ItemInventoryView SetLockText(string? desc) => Write(_lockText, desc);

    /// <summary>The player's own lock, which keeps an item from being merged.</summary>
    public ItemInventoryView SetItemUnlock(bool isUnlocked) => Switch(_itemUnlockedGo, isUnlocked).Switch(_itemLockedGo, !isUnlocked);

    public ItemInventoryView SetClickEvent(Action? action)
    {
        _customButton?.Enabled = action != null;
        Object.Get<PressLook>()?.Enabled = action != null;
        if (action != null)
            _customButton?.SetClickEvent(action);
        return this;
    }

    /// <param name="action">Learns whether the item is unlocked now. Without one an open lock isn't drawn: it would only
    /// cover the item.</param>
    public ItemInventoryView SetLockClickEvent(Action<bool>? action)
    {
        _itemLockButton?.Enabled = action != null;
        _itemUnlockedGo?.Get<Image>()!.Alpha = action != null ? 1f : 0f;
        if (action != null)
            _itemLockButton?.SetClickEvent(Flip);
        return this;

        void Flip()
        {
            var isUnlocked = _itemUnlockedGo is not { ActiveSelf: true };
            SetItemUnlock(isUnlocked);
            action(isUnlocked);
        }
    }

    private ItemInventoryView Switch(GameObject? part, bool isOn)
    {
        part?.SetActive(isOn);
        return this;
    }

    private ItemInventoryView Write(Label? label, string? text)
    {
        label?.SetTextOrHide(text);
        return this;
    }
}
