namespace UserData;

/// <summary>The forge buys mats. A slot searches for a request, is opened, and searches anew when that is met or refused.</summary>
public sealed class MatForgeDataController : BaseUserDataController<MatForgeUserData>
{
    private const int SlotCount = 4;

    public double InitGradeRewardTime => _data.InitGradeRewardTime;

    /// <summary>The midnight at which the gauges begin anew.</summary>
    public double GradeRewardResetTime => Utility.GetDayPassedTime(InitGradeRewardTime, ResetDays);

    /// <summary>None before the forge is open.</summary>
    public int RequestCount => Requests.Count;

    private static int ResetDays => Table.Config.GetIntData("MatForgeGradeRewardResetTimeD");

    private List<MatForgeRequestData> Requests => _data.MatForgeRequestDataList;

    public MatForgeGradeRewardData? GetMatForgeGradeRewardData(int grade) => _data.GetGradeRewardData(grade);

    public MatForgeRequestData GetMatForgeRequestData(int index) => Requests[index];

    public override void Refresh()
    {
        base.Refresh();
        if (!Inventory.Unlock.IsUnlock(Unlock.MatForge))
            return;

        var gauges = _data.MatForgeGradeRewardDataList;
        if (Utility.HasDayPassed(InitGradeRewardTime, ResetDays))
        {
            gauges.Clear();
            _data.InitGradeRewardTime = Utility.GetTime();
        }

        var countBefore = gauges.Count + Requests.Count;
        for (var grade = 0; grade < (int)GradeType.End; grade++)
        {
            if (_data.GetGradeRewardData(grade) == null)
                gauges.Add(new MatForgeGradeRewardData(grade));
        }
        while (Requests.Count < SlotCount && DrawRequest() is { } request)
            Requests.Add(request);
        if (gauges.Count + Requests.Count > countBefore)
            Save();
    }

    public override async Task<bool> SaveToLocal()
    {
        var isSaved = await base.SaveToLocal();
        Announce(LobbyEventType.MatForgeDataUpdated);
        return isSaved;
    }

    public void OpenMatForgeRequest(int index)
    {
        if (!Requests[index].CanOpen)
        {
            Log.Error($"Can't open MatForgeData. index : {index}");
            return;
        }
        Requests[index].IsOpen = true;
        Save();
    }

    /// <summary>Gives an open request up and searches for another.</summary>
    public bool ResetRequestData(int index)
    {
        if (!Requests[index].IsOpen)
            return Fail($"Can't reset MatForgeData. index : {index}");
        if (DrawRequest() is not { } next)
            return false;
        next.FindTime = Utility.GetTime();
        Requests[index] = next;
        Save();
        return true;
    }

    /// <summary>Delivers what an open request asks for.</summary>
    public bool ReceiveRequestReward(int index)
    {
        var request = Requests[index];
        if (!request.IsOpen)
            return false;
        if (!CanDeliver(index))
            return Refuse("not_enough_mat");

        var gauge = _data.GetGradeRewardData((int)ItemHelper.GetGradeType(request.MatForgeTable.GradeType));
        foreach (var mat in request.MatRequestDataList)
            Inventory.GetInventoryMatController(mat.Id).Remove(new ItemData(mat.Id, mat.Count, mat.Level));
        if (gauge != null)
            gauge.Count++;
        GameSystem.Reward.OnRewardItemAndShopPopup(request.RewardId, request.RewardCount);
        if (!ResetRequestData(index))
            Save();
        return true;
    }

    public bool CanDeliver(int index)
        => Requests[index].IsOpen
            && Requests[index].MatRequestDataList.TrueForAll(mat => Inventory.GetItemCount(mat.Id, mat.Level) >= mat.Count);

    /// <summary>Delivers from the first request to the last, as far as the mats go.</summary>
    public void ReceiveAllRequestRewards()
    {
        var hasDelivered = false;
        for (var index = 0; index < Requests.Count; index++)
            hasDelivered |= CanDeliver(index) && ReceiveRequestReward(index);
        if (!hasDelivered)
            Refuse(Requests.Exists(request => request.IsOpen) ? "not_enough_mat" : "matforge_none_open");
    }

    public void ReceiveGradeReward(GradeType gradeType)
    {
        if (_data.GetGradeRewardData((int)gradeType) is not { CanReward: true } gauge)
        {
            Log.Error($"Can't receive MatForgeGradeReward. gradeType : {gradeType}");
            return;
        }
        gauge.IsRewardReceived = true;
        GameSystem.Reward.OnRewardItemAndShopPopup(gauge.RewardItemId, 1);
        Save();
    }

    /// <summary>Shortens a search, for an advertisement that the caller has shown or for the price of the minutes left.</summary>
    public bool AccelRequest(int index, bool isAds, int leftTimeM)
    {
        var request = Requests[index];
        if (!isAds && !Inventory.AccelPayItem(leftTimeM))
            return false;

        // Paid for or not, it skips what an advertisement does: no search may take longer than that.
        request.FindTime = Utility.AddTimeM(request.FindTime, -Table.Config.GetIntData("AccelTimeM_Ads"));
        Save();
        return true;
    }

    private MatForgeRequestData? DrawRequest()
        => UserData.DefenseWorld.DefenseWorldTable is { } world ? Table.MatForge.GetMatForgeRequestData(world) : null;
}
