namespace UserData;

/// <summary>An open step of the workshop.</summary>
public sealed class WorkshopData
{
    public bool IsRewardReceived { get; set; }

    public int Step { get; set; }

    /// <summary>In the order of the step's row.</summary>
    public List<TechData> TechDataDic { get; set; } = [];

    public int TechLearnCount => TechDataDic.Count(tech => tech.IsLearn);

    /// <summary>Of those that the step still offers.</summary>
    public bool IsAllLearnTech => TechDataDic.Take(Table.Workshop.ItemMap[Step].TechList.Count).All(static tech => tech.IsLearn);

    public TechData? GetTechData(Technology technology) => TechDataDic.Find(tech => tech.Type == technology);

    public bool IsLearnTech(Technology technology) => GetTechData(technology) is { IsLearn: true };

    public bool HasTechData(Technology technology) => GetTechData(technology) != null;
}

public sealed class TechData
{
    public Technology Type { get; set; }

    public bool IsLearn { get; set; }
}
