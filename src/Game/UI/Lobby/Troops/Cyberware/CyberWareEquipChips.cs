using UserData;
using static Quarnel.LocalizationManager;

namespace View.Lobby;

/// <summary>The sockets of one part, one below the other: a chip with what it does, an empty one, or the level that opens it.</summary>
[Template]
[Element]
public class CyberWareEquipChips : Component
{
    private readonly List<ChipSocketView> _sockets = [];
    private readonly Dictionary<string, ChipSocketView> _chipViews = [];

    /// <summary>Null for an empty socket.</summary>
    public static InventoryItem? FindChip(CyberWareData part, int index)
    {
        if (part.SlotChipList.ElementAtOrDefault(index) is not { Length: > 0 } uid)
            return null;
        var chip = GameSystem.Instance.UserData.InventorySystem.GetChipItem(uid);
        if (chip == null)
            Log.Error("InventoryItem is null. uid : " + uid);
        return chip;
    }

    /// <param name="part">Null while it is locked.</param>
    public Task Initialize(Table.CyberWare row, CyberWareData? part)
    {
        ResetItemChipViewParent();
        _chipViews.Clear();
        while (_sockets.Count < row.TotalSlotCount)
            _sockets.Add(ChipSocketView.AddTo(Object));
        foreach (var (index, socket) in _sockets.Index())
        {
            socket.Place.SetActive(index < row.TotalSlotCount);
            socket.SetClickEvent(null);
            if (index >= row.TotalSlotCount)
                continue;
            if (part == null || index >= row.GetUnlockSlotCount(part.Level))
                socket.ShowLocked(L("cyberware_slot_lock", L(row.NameKey), row.GetUnlockSlotLevel(index + 1) + 1));
            else if (FindChip(part, index) is { } chip)
                (_chipViews[chip.UId] = socket).ShowChip(chip);
            else
                socket.ShowEmpty();
        }
        return Task.CompletedTask;
    }

    public void SetChipClickEvent(Action<string, ChipSocketView>? handler)
    {
        foreach (var (uid, socket) in _chipViews)
            socket.SetClickEvent(handler == null ? null : () => handler(uid, socket));
    }

    /// <summary>Lifts those chips, or all when none is named, onto another parent. On the screen they stay where they are.</summary>
    public void SetItemChipViewParent(GameObject parent, IReadOnlyCollection<string>? uids = null)
    {
        foreach (var (uid, socket) in _chipViews)
        {
            if (uids is not { Count: > 0 } || uids.Contains(uid))
                socket.LiftOnto(parent);
        }
    }

    public void ResetItemChipViewParent()
    {
        foreach (var socket in _chipViews.Values)
            socket.PutBack();
    }

    protected override void Build() => Object.Add(new VerticalGroup { Spacing = 8f });
}
