namespace UserData.Mat;

/// <summary>A running merge. Its mats are taken at the start; the new ones come one by one.</summary>
public sealed record MatMergeItem
{
    public int ItemId { get; set; }

    /// <summary>Of the mats that went in.</summary>
    public int Level { get; set; }

    public int RemainCount { get; set; }

    public int TotalCount { get; set; }

    /// <summary>When it began. Speeding it up moves this back.</summary>
    public double MergeTime { get; set; }

    public int MergeCount => TotalCount - RemainCount;

    /// <summary>Minutes for one unit.</summary>
    public int MatMergeTimeM => Table.Config.GetIntDataList("MatGradeMergeTimeM")[(int)ItemMatTable.Grade];

    public int MergeTimeLeftM => RemainCount * MatMergeTimeM;

    public int MaxLevel => ItemMatTable.MaxLevel;

    public Table.ItemMat ItemMatTable => Table.ItemMat.ItemMap[ItemId];

    /// <summary>When the unit that is being made is done.</summary>
    public double NextUnitTime => Utility.AddTimeM(MergeTime, (MergeCount + 1) * MatMergeTimeM);

    public MatMergeItem Copy() => this with { };
}
