namespace UserData;

/// <summary>Opens the workshop's steps, learns their technologies, and tells everybody else what is learned.</summary>
public sealed class WorkshopDataController : BaseUserDataController<WorkshopUserData>
{
    public List<WorkshopData> WorkshopDataList => [.. _data.WorkshopDic];

    /// <summary>Of the open steps.</summary>
    public int AllTechCount => Table.Workshop.Items.Where(row => _data.HasStep(row.Step)).Sum(row => row.TechList.Count);

    public int AllLearnTechCount => _data.WorkshopDic.Sum(step => step.TechLearnCount);

    /// <summary>The highest that is open.</summary>
    public int CurrentStep => _data.WorkshopDic.Max(step => step.Step);

    public WorkshopData? GetWorkshopData(int step) => _data.GetWorkshopData(step);

    public bool HasLearnTechCount(Technology type) => GetLearnTechCount(type) > 0;

    /// <summary>A technology that several steps offer counts once for each.</summary>
    public int GetLearnTechCount(Technology type) => _data.WorkshopDic.Count(step => step.IsLearnTech(type));

    /// <summary>What a technology with a single number is worth, as often as it is learned; 0 when it isn't.</summary>
    public float GetEffectValue(Technology type)
        => Table.WorkshopTechnologies.ItemMap.GetValueOrDefault(type)?.Parser is Table.EffectValueParser value
            ? value.GetValue(GetLearnTechCount(type))
            : 0f;

    public List<WorkshopTechnology> GetWorkshopTechnologyList() =>
    [
        .. _data.WorkshopDic.SelectMany(step => step.TechDataDic)
            .Where(tech => tech.IsLearn)
            .GroupBy(tech => tech.Type)
            .Select(same => new WorkshopTechnology { Id = same.Key, Count = same.Count() }),
    ];

    public override void Check()
    {
        base.Check();
        CheckWorkshopUnlock();
    }

    public bool CanUnlock(Table.Workshop row) => row.UnlockType switch
    {
        WorkshopUnlockType.None => true,
        WorkshopUnlockType.Tech => AllLearnTechCount >= row.UnlockCount,
        WorkshopUnlockType.Step => _data.HasStep(row.UnlockCount),
        _ => false,
    };

    /// <summary>Opens what can be opened. What is learned belongs to a place in a step: when the table changes, so does it.</summary>
    public void CheckWorkshopUnlock()
    {
        foreach (var row in Table.Workshop.Items.Where(CanUnlock))
        {
            if (_data.GetWorkshopData(row.Step) is not { } step)
                _data.WorkshopDic.Add(step = new WorkshopData { Step = row.Step });
            for (var i = 0; i < row.TechList.Count; i++)
            {
                if (i == step.TechDataDic.Count)
                    step.TechDataDic.Add(new TechData());
                step.TechDataDic[i].Type = row.TechList[i];
            }
        }
    }

    public bool LearnTech(Table.Workshop row, Technology technology)
    {
        if (_data.GetWorkshopData(row.Step)?.GetTechData(technology) is not { } tech)
            return false;
        if (tech.IsLearn)
            return Refuse("readybeencompleted_tech");
        if (!Inventory.PayItem(row.CostType, row.Cost, row.CostType_2, row.Cost_2))
            return false;

        tech.IsLearn = true;
        CheckWorkshopUnlock();
        Save();
        Announce(LobbyEventType.ShopWorkshopDataUpdated, technology);
        GameSystem.Mission.SetMission(MissionType.TotalTechCount, -1, 1);
        return true;
    }

    public bool ReceiveReward(int step)
    {
        if (_data.GetWorkshopData(step) is not { } open)
            return false;
        if (!open.IsAllLearnTech)
            return Refuse("lockworkshopreward");
        if (open.IsRewardReceived)
            return false;

        var row = Table.Workshop.ItemMap[step];
        GameSystem.Reward.OnRewardItemAndShopPopup(row.RewardItemId, row.RewardItemCount);
        open.IsRewardReceived = true;
        Save();
        Announce(LobbyEventType.ShopWorkshopDataUpdated);
        return true;
    }
}
