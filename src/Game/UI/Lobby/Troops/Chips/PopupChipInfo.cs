/*
 * Shows an unworn chip with the sockets of its part, and either equips it at once or lets the
 * player pick a worn chip to replace. OnBeforeShow fills the card and the sockets and decides
 * which of the two the button does. In replace mode ShowSelectGo lifts the candidate chips onto
 * the dimmed layer and makes the worn chips clickable; a click on one ends in Replace, a click on
 * the dim area in HideSelectGo. Equip and Replace both change the troop's records through Troops
 * and then close the popup.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>A chip that nobody wears, beside the sockets that it fits. Where it needs another's place, the player picks that.</summary>
public partial class PopupChipInfo : CommonPopupView<PopupChipInfo.Argument>
{
    private Action<bool>? _callbackLockClickEvent;

    public readonly record struct Argument(int TroopId, InventoryItem InventoryItem, Table.CyberWare CyberWareTable);

    private TroopsUserDataController Troops => GameSystem.UserData.Troops;

    public static string GetChipTitle(int chipId) => Table.ItemUpgradeChips.ItemMap[chipId].GetTitle();

    /// <summary>A chip that adds to a stat also tells by how much it beats the other one.</summary>
    public static string GetDesc(int chipId, IReadOnlyList<int> indexes, int? otherId = null, IReadOnlyList<int>? otherIndexes = null)
    {
        var row = Table.ItemUpgradeChips.ItemMap[chipId];
        var desc = row.GetDesc(indexes);
        if (otherId == null || otherIndexes == null || row.UpgradeChipData.Parser is not Table.UpgradeChips.AddExternalStatParser stat)
            return desc;
        // Compares the first value of each chip: 5 against 3 gives 2, added in green with a plus
        // sign, while 3 against 5 gives -2, added in red with no extra sign.
        var gain = row.GetGachaValues(indexes)[0] - Table.ItemUpgradeChips.ItemMap[otherId.Value].GetGachaValues(otherIndexes)[0];
        if (gain == 0f)
            return desc;

        var key = Table.StringStat.GetKey(stat.Value);
        if (Table.StringStat.StatStringMakerMap.TryGetValue(key, out var maker))
        {
            var change = $"{(gain < 0f ? "" : "+")}{Utility.ToStatNum(gain, 1)}{maker.StrBackSign}";
            return $"{desc}({change.WrapHTMLColor(gain < 0f ? "FF0000" : "00FF00")})";
        }
        Log.Error($"StatStringMakerMap does not contain key: {key}");
        return "";
    }

    /// <param name="callback">Learns whether the chip is unlocked now.</param>
    public void SetUnlockClickEvent(Action<bool>? callback) => _callbackLockClickEvent = callback;

    /// <param name="uids">The chips that may be replaced; none: all.</param>
    public void ShowSelectGo(bool isShown, IReadOnlyCollection<string>? uids = null)
    {
        _selectGo.SetActive(isShown);
        _equipButton.Object.SetActive(!isShown);
        // Null puts the sockets to rest, so a worn chip reacts only while a replacement is being
        // chosen.
        _equipChips.SetChipClickEvent(isShown ? Replace : null);
        if (isShown)
            _equipChips.SetItemChipViewParent(_selectGo, uids);
        else
            _equipChips.ResetItemChipViewParent();
    }

    public void HideSelectGo() => ShowSelectGo(false);

    protected override async Task OnBeforeShow(Argument arg)
    {
        await base.OnBeforeShow(arg);
        var (chip, row) = (arg.InventoryItem, arg.CyberWareTable);
        var part = Troops.GetCyberWareData(arg.TroopId, row.Type);
        _partImage.SetSprite(row.IconName);
        _partText.Text = part == null ? L(row.NameKey) : $"{L(row.NameKey)} Lv.{part.Level + 1}";
        await _equipChips.Initialize(row, part);

        // OfType drops the uids for which no item is found, and a locked part, which is null,
        // gives an empty list.
        var worn = (part?.EquipSlotChipUid ?? []).Select(GameSystem.UserData.InventorySystem.GetItem).OfType<InventoryItem>();
        var sameType = worn.Where(other => TypeOf(other) == TypeOf(chip)).ToList();
        // A worn chip of the same type forces a replacement even if a socket is free, and only
        // chips of that type are then offered. With full sockets and no such chip the list is
        // empty, which lifts all worn chips.
        var isChangeMode = sameType.Count > 0 || Troops.IsFullEquipSlot(arg.TroopId, row.Type);
        _equipButton.Offer(part != null, isChangeMode ? () => ShowSelectGo(true, sameType.ConvertAll(other => other.UId)) : Equip);

        // Only the first worn chip of the type is compared. Without one both of its arguments are
        // null, and GetDesc returns the plain text.
        var rival = sameType.FirstOrDefault();
        var desc = GetDesc(chip.Id, chip.SafeGachaIndexes, rival?.Id, rival?.SafeGachaIndexes);
        _chipView.Show(chip, desc, isUnlocked => _callbackLockClickEvent?.Invoke(isUnlocked));
        // Each show ends outside replace mode, even if the popup is shown again in the middle of a
        // choice.
        HideSelectGo();
    }

    private static UpgradeChipType TypeOf(InventoryItem chip) => Table.ItemUpgradeChips.ItemMap[chip.Id].Type;

    private void Equip()
    {
        if (IsClosing)
            return;
        Troops.EquipChipItem(CachedData.TroopId, CachedData.InventoryItem.UId);
        OnClose();
    }

    private void Replace(string uid, ChipSocketView socket)
    {
        if (IsClosing)
            return;
        Troops.ChangeChipItem(CachedData.TroopId, CachedData.InventoryItem.UId, uid);
        OnClose();
    }
}
