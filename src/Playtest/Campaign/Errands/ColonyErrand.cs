/*
 * Lists what can be got from the colony once it has been started: its stores when there are
 * rewards to obtain, and a hurried share while broadcasts are left. Both wishes end in Take, which
 * enters the colony's popup and presses the button they name.
 */
using View.Lobby;

namespace Quarnel.Playtest;

public sealed class ColonyErrand : Errand
{
    public override bool IsOpen => Records.Colony.OriginData.HaveBeenStarted;

    public override IEnumerable<Wish> ListWishes()
    {
        if (Records.Colony.CanObtainRewards())
            yield return new("empty the colony's stores", static () => Take("obtainButton"))
            {
                IsOnceAVisit = true, // the next step may be done a moment later
                IsGift = true,
            };
        if (Game.Ads.GetAvailableAdsCount(AdsLimitType.ColonyFastGet) is > 0 and var left)
            yield return new($"hurry the colony with {left} broadcasts left", static () => Take("goBtnAdsObtain"));
    }

    private static async Task Take(string button)
    {
        await Enter<PopupColony>("colonyButtonView");
        await Press<PopupColony>(button);
    }
}
