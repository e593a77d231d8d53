namespace UserData;

public sealed class PowerEventData : BaseUserData
{
    /// <summary>The gifts taken so far.</summary>
    public int Count { get; set; }

    /// <summary>When the last was taken; -1 before the first.</summary>
    public double HasRewardTime { get; set; } = -1;

    public override void KeepWithin(Limits limits) => HasRewardTime = limits.Daily(HasRewardTime);
}

/// <summary>A gift of power on each of a player's first days.</summary>
public sealed class PowerEventDataController : BaseUserDataController<PowerEventData>
{
    public int PowerEventCount => Table.Config.GetIntData("PowerEventCount");

    public int RewardPowerCount => Table.Config.GetIntData("RewardPowerCount");

    public int LeftCount => PowerEventCount - _data.Count;

    public bool OpenEvent => LeftCount > 0;

    /// <summary>Today's gift is taken.</summary>
    public bool HasReward => _data.HasRewardTime > 0 && !Utility.HasDayPassed(_data.HasRewardTime, 1);

    /// <summary>The lobby offers it only while the event is open.</summary>
    public void OnEventPowerReward()
    {
        if (HasReward)
            return;
        GameSystem.Reward.OnRewardItemAndShopPopup(Table.Items.GetItem(Currency.Power)!.Id, RewardPowerCount);
        _data.HasRewardTime = Utility.GetTime();
        _data.Count++;
        Save();
    }
}
