namespace UserData;

/// <summary>A part of cyberware that a troop has unlocked.</summary>
public sealed record CyberWareData
{
    public CyberWareData()
    {
    }

    public CyberWareData(CyberWareType type) => Type = (int)type;

    public int Type { get; set; }

    public int Level { get; set; }

    /// <summary>The chip in each slot, by its unique id. A slot that was never used holds null, an emptied one "".</summary>
    public List<string?> SlotChipList { get; set; } = [];

    public CyberWareType CyberWareType => (CyberWareType)Type;

    public Table.CyberWare CyberWareTable => Table.CyberWare.ItemMap[CyberWareType];

    public GradeType2 Grade => CyberWareTable.GetGradeType(Level);

    public int SlotChipCount => SlotChipList.Count;

    public List<string> EquipSlotChipUid => [.. SlotChipList.OfType<string>().Where(uid => uid.Length > 0)];

    public int EquipSlotChipCount => SlotChipList.Count(uid => !string.IsNullOrEmpty(uid));

    public bool HasSlotChip(string uid) => SlotChipList.Contains(uid);

    public int GetSlotChipIndex(string uid) => SlotChipList.IndexOf(uid);

    /// <summary>False when the slot is taken.</summary>
    /// <param name="index">Negative for the first empty slot.</param>
    public bool EquipSlotChip(string uid, int index)
    {
        if (index < 0)
            index = SlotChipList.FindIndex(string.IsNullOrEmpty);
        if (index < 0 || !string.IsNullOrEmpty(SlotChipList[index]))
            return false;
        SlotChipList[index] = uid;
        return true;
    }

    public void UnEquipSlotChip(int indexSlot) => SlotChipList[indexSlot] = "";

    /// <summary>Shares the slots.</summary>
    public CyberWareData Copy() => this with { };
}
