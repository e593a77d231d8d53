/*
 * Turns the time since the last collection into whole steps, and the steps into items at the rates
 * of the occupied world. Collecting takes two calls: ObtainItems grants the yield but leaves the
 * start time as it is, and StartColony then sets and saves a new one. CheckUnlock founds the
 * colony through the same StartColony, once the player is past world 1.
 */
namespace UserData;

/// <summary>What the colony yields. Where a time may be given, none means the time since the last collection.</summary>
public sealed class ColonyUserDataController : BaseUserDataController<ColonyUserData>
{
    public ColonyUserData OriginData => _data;

    public ColonyUserData CopyData => _data.Copy();

    /// <summary>
    /// The cast drops a fraction of an hour from the workshop's effect. ColonyUserData clamps its
    /// passed time to this limit on each read, so a raised limit counts for the running collection
    /// too.
    /// </summary>
    public int ColonyRewardMaxHours =>
        Table.Config.GetIntData("ColonyRewardMaxHours") + (int)UserData.Workshop.GetEffectValue(Technology.ConquestMaxUp);

    public int ColonyRewardMaxSec => ColonyRewardMaxHours * 3600;

    public int ColonyRewardStepMinutes => Table.Config.GetIntData("ColonyRewardStepMinutes");

    public int ColonyRewardStepSec => ColonyRewardStepMinutes * 60;

    public int ColonyFastRewardMinutes => Table.Config.GetIntData("ColonyFastRewardMinutes");

    public int ColonyFastRewardSec => ColonyFastRewardMinutes * 60;

    public bool CanObtainRewards(double? passedTime = null) => GetStep(passedTime) >= 1;

    /// <summary>
    /// Only finished steps count: with steps of 10 minutes, 25 minutes are 1500 / 600, so 2. A time
    /// that the caller gives isn't clamped to the maximum, unlike the colony's own.
    /// </summary>
    public int GetStep(double? passedTime = null) => (int)((passedTime ?? _data.PassedTime) / ColonyRewardStepSec);

    public List<ColonyItemData> GetCurrentItems(double? passedTime = null)
    {
        var steps = GetStep(passedTime);
        var bonus = 1f + (UserData.Workshop.GetEffectValue(Technology.ConquestOutputUp) / 100f);
        // Rounded down once over all steps, so fractions add up: 5 steps of 0.5 with a bonus of 50
        // % are 5 * 0.75 = 3.75, so 3. A yield below 1 is left out.
        return [.. _data.ColonyRewardsTableData.ColonyRewardDataList
            .Select(each => new ColonyItemData(each, (int)(steps * (bonus * each.CountPerStep))))
            .Where(static item => item.Count >= 1)];
    }

    /// <summary>Grants the yield. Who empties the stores calls <see cref="StartColony"/> in the same frame.</summary>
    public List<InventoryItem> ObtainItems(double? passedTime = null)
    {
        var seconds = passedTime ?? _data.PassedTime;
        // Drawn into an array once, because Draw mixes a group anew on each call.
        ItemData[] items = [.. GetCurrentItems(passedTime).SelectMany(item => item.Draw())];
        GameSystem.Mission.SetMission(MissionType.ColonyObtainReward, -1, 1);
        if (seconds >= ColonyRewardMaxSec)
            GameSystem.Mission.SetMission(MissionType.ColonyObtainMaxReward, -1, 1);
        return GameSystem.Reward.OnRewardItem(items);
    }

    /// <summary>The stores are empty, and fill from now on.</summary>
    public void StartColony()
    {
        UpdateOccupiedWorldId();
        _data.StartTime = Utility.GetTime();
        _data.CheckRedDot = false;
        Save();
    }

    public void UpdateOccupiedWorldId()
    {
        var last = Table.DefenseWorlds.Items.Max(row => row.Id);
        // The colony lies one world behind the player: in world 4 it is 3. World 1 gives 0, which
        // is logged and raised to 1.
        var world = UserData.DefenseWorld.WorldTableId - 1;
        if (world < 1)
            Log.Error("전달된 월드 아이디가 테이블에 존재하는 값보다 작습니다. 최솟값으로 설정합니다.");
        else if (world > last)
            Log.Error("전달된 월드 아이디가 테이블에 존재하는 값보다 큽니다. 최대값으로 설정합니다.");
        _data.OccupiedWorldId = Math.Clamp(world, 1, last);
        Save();
    }

    /// <summary>Tells once that the stores are full; true when it just did.</summary>
    public bool CheckRedDot()
    {
        if (_data.CheckRedDot || RedDot.IsRedDot(RedDotType.Colony) || _data.Progress < 1)
            return false;
        // Stays set until StartColony clears it, so one filling is told of once.
        _data.CheckRedDot = true;
        RedDot.AddRedDot(RedDotType.Colony);
        return true;
    }

    /// <summary>Leaving the first world founds the colony.</summary>
    public async Task CheckUnlock()
    {
        if (_data.HaveBeenStarted || UserData.DefenseWorld.WorldTableId <= 1)
            return;
        // Sets the start time before the first await, so a second call during the reveal already
        // stops at the check above.
        StartColony();
        await GameSystem.Reward.Reveal(Unlock.Colony);
        if (UserData.Profile.CanShowReviewPopup)
            GameSystem.Popup.Spawn<View.PopupReview>()?.Show().Forget();
    }
}
