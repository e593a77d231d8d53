/*
 * Shows a troop's parts as two rows of slots and redraws them when the inventory or the troop
 * records change. Build fills _slotViews, and Refresh shows each slot with a newly built argument,
 * then does the same for an open PopupCyberWareInfo. HandleGameSystemEvent starts that refresh on
 * data events, and plays the equip effect on the slot whose part got a chip.
 */
using static Quarnel.Kit;

namespace View.Lobby;

/// <summary>A troop's four parts. It follows the records, and keeps an open part's popup up to date.</summary>
[Template]
public class BarracksTroopCyberWareView : View<CellBarrackTroop.Argument>
{
    /// <summary>
    /// Indexed by the number of the CyberWareType. Refresh walks all of it, so a type added before
    /// End also needs its Part in Build.
    /// </summary>
    private readonly SlotCyberWareView[] _slotViews = new SlotCyberWareView[(int)CyberWareType.End];

    public override bool OnGameSystemEvent => true;

    public static SlotCyberWareView.Argument GetSlotCyberWareViewArg(int troopId, CyberWareType type)
    {
        var row = Table.Troops.ItemMap[troopId];
        // The type's place in the troop's unlock order picks the level: the third in the order
        // takes UnlockLevels[2]. A type missing from the order gives index -1, for which
        // ElementAtOrDefault returns the default instead of throwing.
        var unlockLevel = Table.CyberWare.UnlockLevels.ElementAtOrDefault(row.CyberWareUnlockOrder.ToList().IndexOf(type));
        var part = GameSystem.Instance.UserData.Troops.GetCyberWareData(troopId, type);
        return new SlotCyberWareView.Argument(troopId, row.NameKey, unlockLevel, Table.CyberWare.ItemMap[type], part);
    }

    public async Task Refresh(CellBarrackTroop.Argument arg)
    {
        var troopId = arg.Owned.TroopId;
        for (var i = 0; i < _slotViews.Length; i++)
            await _slotViews[i].Show(GetSlotCyberWareViewArg(troopId, (CyberWareType)i));
        // An open popup holds the argument it was last shown with, so it is shown again with new
        // data for the type it displays.
        if (GameSystem.Popup.Get<PopupCyberWareInfo>() is { } popup)
            await popup.Show(GetSlotCyberWareViewArg(troopId, popup.CyberWareType));
    }

    public void OnEquipAni(CyberWareType type) => _slotViews[(int)type].OnEquipAni();

    public override void HandleGameSystemEvent(GameSystemEventType type, object[] args)
    {
        // Only the troop's id is taken from the cached argument; the part data is looked up anew.
        if (type is GameSystemEventType.InventoryUserDataUpdated or GameSystemEventType.TroopsUserDataUpdated)
            Refresh(CachedData).Forget();
        else if (type == GameSystemEventType.TroopEquipChip && args is [CyberWareType part, ..])
            OnEquipAni(part);
    }

    protected override void Build() =>
        Column(
            Heading("cyberware"),
            Row(Part(CyberWareType.Brain), Part(CyberWareType.Organ)).Gap(16f),
            Row(Part(CyberWareType.Neuro), Part(CyberWareType.Body)).Gap(16f)).AsRoot(Object);

    protected override async Task OnBeforeShow(CellBarrackTroop.Argument arg)
    {
        await Refresh(arg);
        await base.OnBeforeShow(arg);
    }

    private Piece Part(CyberWareType type) => Child<SlotCyberWareView>().As(out _slotViews[(int)type], $"slot{type}");
}
