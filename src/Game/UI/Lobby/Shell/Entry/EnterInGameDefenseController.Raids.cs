/*
 * Decides whether a region can be raided and carries the raid out, either for its cost or for a
 * watched ad. Refuse shows a toast and returns false, so in the chained conditions the first
 * failed check speaks and ends the chain.
 */
namespace InGame.System;

public sealed partial class EnterInGameDefenseController
{
    public bool CanRaid(int index) =>
        IsRaidOpen(index)
        && (_userData.Raid.CanRaid(World.GetIndexToHotSpotUserData(index).RegionIndex) || Refuse("raid_userexceeded"))
        && IsUnlockInGame(index);

    public bool CanRaidAds(int index) =>
        IsRaidOpen(index) && (_gameSystem.Ads.CanAds(AdsLimitType.Raid) || Refuse("raid_ads_exceeded")) && IsUnlockInGame(index);

    public void Raid(int index)
    {
        // The cost is paid after all checks, and the raid is counted only if paying succeeded.
        if (CanRaid(index) && SetDeductCost(index))
            _userData.Raid.UseRaid(index);
    }

    public void RaidAds(int index)
    {
        if (!CanRaidAds(index))
            return;
        _gameSystem.Ads.ShowRewardAds(AdsLimitType.Raid, wasWatched =>
        {
            // An ad that wasn't watched to its reward uses up nothing.
            if (wasWatched)
                _userData.Raid.UseRaidAds(index);
        });
    }

    /// <summary>
    /// The main world is refused without a toast; the technology and the cleared region follow in
    /// that order.
    /// </summary>
    private bool IsRaidOpen(int index) =>
        index != Table.DefenseWorlds.MainWorldIndex
        && (_userData.Workshop.HasLearnTechCount(Technology.RaidOpsUnlock) || Refuse("tech_needtounlocked"))
        && (_userData.Raid.IsClearRegion(World.GetIndexToHotSpotUserData(index).RegionIndex) || Refuse("not_regionclear"));
}
