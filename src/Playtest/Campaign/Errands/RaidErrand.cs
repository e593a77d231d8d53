/*
 * Lists a raid for each open slot after the first that can be raided, the highest region first.
 * Fulfilling one presses the slot on the map and then a button in the region's popup.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>The power that his battles have left goes into raids.</summary>
public sealed class RaidErrand : Errand
{
    public override bool IsForLeaving => true;

    public override IEnumerable<Wish> ListWishes() =>
        from slot in Records.DefenseWorld.GetHotSpotUserData().Skip(1)
        where !slot.IsLock && Records.Raid.CanRaid(slot.RegionIndex)
        orderby slot.RegionIndex descending
        let region = Expeditions.RegionOf(slot)
        select new Wish($"raid with {Records.Raid.AvailableCount} raids left", () => Raid(slot), (region.CostType, region.TotalCostCount));

    private static async Task Raid(HotSpotData slot)
    {
        await Expeditions.PressOnMap(slot);
        // Read at the press and not when listing, since earlier raids may have used up what power
        // pays for.
        await Press<PopupRegionSelection>(Records.Raid.AvailablePowerCount > 0 ? "raidButton" : "raidAdsButton");
    }
}
