namespace UserData;

/// <summary>Keeps the candidates and picks for the next battle, and what a new roll costs.</summary>
public sealed class ReadyEnterInGameDataController : BaseUserDataController<ReadyEnterInGameData>
{
    public enum RerollType { Free, Ads, Pay }

    /// <summary>A copy.</summary>
    public ReadyEnterInGameData Data => _data.Copy();

    public int Index => _data.Index;

    /// <summary>Copies of the picks, as strong as they are now. Empty when there are none.</summary>
    public List<Troop> Troops => CopyAsGrown(_data.Troops);

    /// <summary>Copies of those on offer, as strong as they are now. Empty when there are none.</summary>
    public List<Troop> CandidateTroops => CopyAsGrown(_data.CandidateTroops);

    public Rcr? Rcr => _data.Rcr;

    public int TotalRerollCount => Table.Config.GetIntData("TotalRerollCount");

    public int FreeRerollCountPerDay => Table.Config.GetIntData("FreeRerollCountPerDay");

    public int RerollCostItemId => Table.Config.GetIntData("TroopRerollCostItemId");

    public int RerollCostCount => Table.Config.GetIntData("TroopRerollCostCount") * Math.Min(PayRerollCount + 1, TotalRerollCount - 1);

    public int RerollCount => _data.RerollCount;

    public int PayRerollCount => _data.PayRerollCount;

    public int TotalUsingFreeRerollCount => _data.TotalUsingFreeRerollCount;

    public bool IsUseFreeReroll => _data.FreeRerollCount > 0;

    public bool CanFreeReroll => !IsUseFreeReroll && TotalUsingFreeRerollCount < FreeRerollCountPerDay;

    public bool HasRemainRerollCount => RerollCount < TotalRerollCount;

    public override async Task Initialize(
        GameSystem gameSystem, IUserDataHandler localUserDataHandler, IUserDataHandler? netUserDataHandler)
    {
        await base.Initialize(gameSystem, localUserDataHandler, netUserDataHandler);
        DeleteIfOfAnotherVersion(nameof(ReadyEnterInGameDataController));
    }

    public RerollType GetCurrentRerollType()
    {
        if (CanFreeReroll)
            return RerollType.Free;
        var beforeTheAd = UserData.AdsLimit.CanAds(AdsLimitType.TroopReroll) ? _data.FreeRerollCount : 0;
        return RerollCount == beforeTheAd ? RerollType.Ads : RerollType.Pay;
    }

    /// <summary>The price of a roll that is neither free nor paid by a broadcast.</summary>
    public bool PayReroll() => UserData.PayItem(RerollCostItemId, RerollCostCount);

    /// <summary>Begins a preparation, unless one is under way. Only then does a new day bring back the free rolls.</summary>
    public void DataRefresh()
    {
        if (_data.IsPreparing)
            return;
        _data.IsPreparing = true;
        if (!Utility.HasDayPassed(_data.RefreshTimeFreeRerollCount, 1))
            return;
        _data.TotalUsingFreeRerollCount = 0;
        _data.RefreshTimeFreeRerollCount = Utility.GetTime();
        Save();
    }

    public void IncreaseRerollCount(RerollType rerollType)
    {
        _data.RerollCount++;
        switch (rerollType)
        {
            case RerollType.Free:
                _data.TotalUsingFreeRerollCount++;
                _data.FreeRerollCount++;
                break;
            case RerollType.Ads:
                _data.AdsRerollCount++;
                break;
            case RerollType.Pay:
                _data.PayRerollCount++;
                break;
        }
        Save();
    }

    public void SetInGameIndex(int index)
    {
        if (_data.Index == index)
            return;
        _data.Index = index;
        Save();
    }

    public void SetSelectInGameCharacter(List<Troop> troops)
    {
        _data.Troops = troops;
        Save();
    }

    public void SetCandidateInGameCharacter(List<Troop>? candidateTroops)
    {
        _data.CandidateTroops = candidateTroops;
        Save();
    }

    public void SetRcr(Rcr rcr)
    {
        _data.Rcr = rcr;
        Save();
    }

    public void RemoveCandidateInGameCharacter() => SetCandidateInGameCharacter(null);

    /// <summary>Ends the preparation. The day's free rolls stay used.</summary>
    public void RemoveEnterInGameUserData()
    {
        _data.Index = -1;
        (_data.CandidateTroops, _data.Troops, _data.Rcr) = (null, null, null);
        _data.RerollCount = _data.AdsRerollCount = _data.FreeRerollCount = _data.PayRerollCount = 0;
        _data.IsPreparing = false;
        Save();
    }

    private List<Troop> CopyAsGrown(List<Troop>? troops)
    {
        foreach (var troop in troops ?? [])
        {
            if (UserData.Troops.GetTroopDataOriginal(troop.DataId, out var owned))
                troop.GrowTo(owned);
        }
        return troops?.ConvertAll(troop => troop.Copy()) ?? [];
    }
}
