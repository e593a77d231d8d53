namespace UserData;

/// <summary>Researches mutations. The sum of their levels is the lab's own step.</summary>
public sealed class LabUserDataController : BaseUserDataController<LabUserData>
{
    public bool IsUnlock => Inventory.Unlock.IsUnlock(Unlock.Lab, false);

    public IReadOnlyList<LabData> LabUserDataList => _data.LabDataDic;

    /// <summary>From 0, like each level: -1 while nothing is unlocked.</summary>
    public int AllTotalLevel => _data.LabDataDic.Sum(group => group.TotalLevel + 1) - 1;

    public Table.LabStepInfo? LabStepInfoTable => Table.LabStepInfo.GetNextStepInfo(AllTotalLevel);

    /// <summary>The share of a level's void factors that is still asked for.</summary>
    public float LabEfficiencyRation => Math.Max(1f - ((LabStepInfoTable?.LabEfficiency ?? 0f) * 0.01f), 0f);

    public int AllEvolutionCount => _data.LabDataDic.Sum(group => group.AllMutationSubCount);

    public int AllFinalEvolutionCount => _data.LabDataDic.Sum(group => group.AllFinalEvolutionCount);

    public override void Check() => CheckMutationUnlock().Forget();

    public override Task<bool> SaveToLocal()
    {
        Announce(LobbyEventType.LabUpdated);
        return base.SaveToLocal();
    }

    /// <summary>The levels, counted from 1, of the whole group that the mutation is in; with -1 those of all groups.</summary>
    public int GetTotalUpgradeLevel(int mutationType) =>
        (mutationType == -1 ? AllTotalLevel : _data.Get(Table.Mutation.ItemMap[(MutationType)mutationType].Type)?.TotalLevel ?? -1) + 1;

    public Lab GetLabData() => IsUnlock && LabStepInfoTable is { } step
        ? new Lab
        {
            MutationAbsorbMax = step.MutationMax,
            MutationAbsorbRate = step.MutationAbsorbRate,
            VoidFactorMin = step.VoidFactorReveal[0],
            VoidFactorMax = step.VoidFactorReveal[1],
        }
        : new Lab();

    /// <summary>What a battle may offer.</summary>
    public List<Mutation> GetMutationList() =>
    [
        .. _data.LabDataDic.SelectMany(group => group.MutationDataList)
            .Select(mutation =>
                new Mutation { Type = mutation.MutationType, Level = mutation.Level, SubTypes = mutation.MutationSubTypeList }),
    ];

    /// <summary>Unlocks what the player's level has reached.</summary>
    public async Task CheckMutationUnlock()
    {
        if (!IsInit)
            return;
        var isChanged = false;
        foreach (var row in Table.Mutation.Items)
        {
            if (_data.Get(row.Type) is not { } group)
                _data.LabDataDic.Add(group = new LabData(row.Type));
            if (group.Has(row.ID) || UserData.Profile.Level < row.Level)
                continue;
            group.MutationDataList.Add(new MutationData(row.ID));
            RedDot.AddRedDot(RedDotType.Lab, (int)row.Type, (int)row.ID);
            isChanged = true;
        }
        if (isChanged)
            await SaveToLocal();
    }

    /// <summary>What the next level takes, after the lab's discount.</summary>
    public int GetVoidFactorCost(MutationData mutation) => (int)(mutation.LevelUpVoidFectorCost * LabEfficiencyRation);

    public bool LevelUp(MutationType mutationType)
    {
        if (_data.GetMutationData(mutationType) is not { } mutation)
        {
            Log.Error($"Not exist mutationType : {mutationType}");
            return false;
        }
        if (mutation.Level >= Table.LabActiveNode.MaxLevel)
            return Refuse("toast_maximum_level");
        if (!UserData.PayItem(
            GetGroup(mutation).CostSampleType, mutation.LevelUpSampleCost, Currency.VoidFactor, GetVoidFactorCost(mutation)))
            return false;

        mutation.Level++;
        GameSystem.Mission.SetMission(MissionType.LevelUpMutation, (int)mutationType, 1);
        Save();
        return true;
    }

    /// <summary>Begins a branch. Whether the mutation's level allows another one is for the caller to ask.</summary>
    public bool Evolution(MutationSubType mutationSubType)
    {
        if (FindStillWithout(mutationSubType) is not { } mutation)
            return false;
        var group = GetGroup(mutation);
        if (group.HasEvolution)
            return Refuse("notoverlaplab");
        if (!UserData.PayItem(group.CostSampleType, mutation.NodeSampleCost))
            return false;

        var end = Utility.AddTimeM(Utility.GetTime(), mutation.LabTimeM);
        mutation.MutationNodeList.Add(new MutationNode { Type = (int)mutationSubType, EvolutionTimeUntil = end });
        Save();
        return true;
    }

    /// <summary>Shortens an evolution, always by the same time.</summary>
    /// <param name="isAds">The caller has shown a broadcast, so nothing is paid.</param>
    /// <param name="leftTimeM">The minutes to pay for.</param>
    public bool AccelMutationNode(MutationSubType mutationSubType, bool isAds, int leftTimeM)
    {
        if (FindStillWithout(mutationSubType) is not { } mutation)
            return false;
        if (mutation.Get(mutationSubType) is not { } node)
        {
            Log.Error($"Not exist mutationSubType : {mutationSubType}");
            return false;
        }
        if (!isAds && !Inventory.AccelPayItem(leftTimeM))
            return false;

        node.EvolutionTimeUntil = Utility.AddTimeM(node.EvolutionTimeUntil, -Table.Config.GetIntData("AccelTimeM_Ads"));
        Save();
        if (!node.IsActive)
            return true;
        GameSystem.Mission.SetMission(MissionType.TotalLabCount, -1, 1);
        if (Table.Mutation.ItemMap[mutation.MutationType].SubTypes[^1] == mutationSubType)
            GameSystem.Mission.SetMission(MissionType.TotalMutationFinalUpgrade, -1, 1);
        return true;
    }

    private LabData GetGroup(MutationData mutation) => _data.LabDataDic.First(group => group.MutationDataList.Contains(mutation));

    /// <summary>The unlocked mutation that the branch grows from, unless it has finished it.</summary>
    private MutationData? FindStillWithout(MutationSubType subType)
    {
        var row = subType == MutationSubType.None ? null : Table.Mutation.GetMutationTable(subType);
        var mutation = row == null ? null : _data.GetMutationData(row.ID);
        if (mutation?.Get(subType) is not { IsActive: true })
            return mutation;
        Log.Error($"Already have this mutationSubType : {subType}");
        return null;
    }
}
