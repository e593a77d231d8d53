/*
 * Shows a part with its grade, level and sockets or, while its data is null, with the troop's name
 * and the level that opens it. OnBeforeShow switches between the two and sets the click: an
 * unlocked slot opens PopupCyberWareInfo with the same argument, a locked one rests. An owner that
 * wants another click must call SetClickEvent after Show, since each show sets it again.
 */
using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>One part of cyberware with its level and sockets, or what opens it.</summary>
public partial class SlotCyberWareView : View<SlotCyberWareView.Argument>
{
    /// <param name="UnlockLevel">The troop's, from 0.</param>
    /// <param name="CyberWareData">A copy; null while the part is locked.</param>
    public readonly record struct Argument(
        int TroopId, string TroopNameKey, int UnlockLevel, Table.CyberWare CyberWareTable, CyberWareData? CyberWareData);

    public void OnEquipAni()
    {
        _animator.SetTrigger("OnEquip");
        SoundPlayerManger.Instance.PlayOneShotSFX("equip");
    }

    public void SetClickEvent(Action? action) => _button.SetClickOrRest(action);

    protected override Task OnBeforeShow(Argument arg)
    {
        var (row, part) = (arg.CyberWareTable, arg.CyberWareData);
        _typeText.Text = L(row.NameKey);
        _typeImage.SetSprite(row.IconNameLarge);
        _typeImage.Alpha = part == null ? 0.14f : 1f;
        _unlockRoot.SetActive(part != null);
        _lockRoot.SetActive(part == null);
        if (part == null)
        {
            (_troopNameText.Text, _unlockLevelText.Text) = (L(arg.TroopNameKey.ToLowerInvariant()), StatTexts.LevelText(arg.UnlockLevel));
            SetClickEvent(null);
        }
        else
        {
            _gradeFrame.Initialize(part.Grade);
            _levelText.Text = StatTexts.LevelText(part.Level);
            ShowSockets(row, part);
            SetClickEvent(() => GameSystem.Popup.GetOrSpawn<PopupCyberWareInfo>()?.Show(arg).Forget());
        }
        return base.OnBeforeShow(arg);
    }

    private void ShowSockets(Table.CyberWare row, CyberWareData part)
    {
        // Signs are added but not removed: when a part with 3 sockets follows one with 4, the
        // fourth sign is only hidden below.
        while (_sockets.Count < row.TotalSlotCount)
            _sockets.Add(AddSocket());
        for (var i = 0; i < _sockets.Count; i++)
        {
            // With 4 sockets, 2 of them open and a chip in the first, the signs read chip, plus,
            // lock, lock. A closed socket is not searched for a chip at all.
            var isOpen = i < row.GetUnlockSlotCount(part.Level);
            var chip = isOpen ? CyberWareEquipChips.FindChip(part, i) : null;
            _sockets[i].Object.Parent!.SetActive(i < row.TotalSlotCount);
            // An open socket whose uid leads to no item also counts as empty here, because
            // FindChip returns null for it.
            _sockets[i].SetSprite(chip?.ItemTable.Icon ?? (isOpen ? "icon_ui_plus" : "icon_ui_lock"));
            _sockets[i].Color = chip != null ? Ink.OfGrade(chip.Grade + 1) : isOpen ? Ink.Gain : Ink.Disabled.WithAlpha(0.6f);
        }
    }
}
