namespace InGame;

/// <summary>A squad module of one squad, taken or not. Level 0 is that of a module just taken.</summary>
public class SquadModuleInfo(Table.SquadModules tableData)
{
    private IReadOnlyList<float>? _effectValues;

    public Table.SquadModules TableData { get; } = tableData;

    public int MaxLevel { get; } = tableData.LevelMax;

    public IReadOnlyList<Table.SquadModules.NeedSquadModuleData> NeedSquadModuleDataList { get; } = tableData.NeedSquadModuleDataList;

    public int Level { get; private set; }

    public bool IsEquipped { get; private set; }

    public SquadModuleType Id => TableData.Id;

    public SquadModuleTargetType TargetType => TableData.TargetType;

    public bool IsLinkedWeapon => TableData.IsLinkedWeapon;

    public Weapon LinkedWeapon => TableData.LinkedWeapon;

    public bool IsMaxLevel => IsEquipped && Level >= MaxLevel;

    /// <summary>What the module is worth at its level. A list that was handed out stays as it is.</summary>
    public IReadOnlyList<float> EffectValues => _effectValues ??= UpgradeCalculator.CalcUpgradeValues(TableData.UpgradeValueSets, Level);

    public bool IsActive(ModeType mode) => TableData.IsActiveIn(mode);

    public void Equip() => IsEquipped = true;

    public void AddLevel(int value) => SetLevel(Level + value);

    public void SetLevel(int level)
    {
        Level = level;
        _effectValues = null;
    }

    public void Remove()
    {
        IsEquipped = false;
        SetLevel(0);
    }
}
