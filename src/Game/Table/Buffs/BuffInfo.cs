namespace ActorSystem;

/// <summary>What a buff is. Many buffs share one definition, so whoever wants another duration makes a copy.</summary>
public record BuffInfo
{
    public BuffInfo()
    {
    }

    public BuffInfo(Table.BuffInfo row)
    {
        ID = row.ID;
        BuffTypeId = row.BuffTypeId;
        EndConditionType = row.EndConditionType;
        CanOverlapStatValue = row.Overlap;
        Duration = row.Duration;
        StatValue = row.StatValue;
        StatValueUpgradeValue = row.StatValueUpgradeValue;
        StatValueUpgradeType = row.StatValueUpgradeType;
        EffectName = row.EffectName;
        EffectLocation = row.EffectLocation;

        var sets = new UpgradeValueSet[row.UpgradeTypes.Count];
        for (var i = 0; i < sets.Length; i++)
            sets[i] = new UpgradeValueSet(row.EffectValues[i], row.UpgradeValues[i], row.UpgradeTypes[i]);
        UpgradeValueSets = sets;
    }

    public string ID { get; init; } = "";

    public string BuffTypeId { get; init; } = "";

    public BuffEndConditionType EndConditionType { get; init; } = BuffEndConditionType.Time;

    /// <summary>Whether the stat value is added to those of the other buffs of its type.</summary>
    public bool CanOverlapStatValue { get; init; } = true;

    /// <summary>In seconds.</summary>
    public float Duration { get; init; }

    /// <summary>At level 0.</summary>
    public float StatValue { get; init; }

    public float StatValueUpgradeValue { get; init; }

    public CalcType StatValueUpgradeType { get; init; }

    /// <summary>The effect that shows while such a buff is active; empty for none.</summary>
    public string? EffectName { get; init; }

    public ViewLocation EffectLocation { get; init; } = ViewLocation.Middle;

    /// <summary>Further values, for the buff's module.</summary>
    public IReadOnlyList<UpgradeValueSet> UpgradeValueSets { get; init; } = [];

    /// <summary>Something else that the type's module wants to know.</summary>
    public object? Arg { get; init; }

    public Table.BuffType BuffTypeTableData => Table.BuffType.ItemMap[BuffTypeId];
}
