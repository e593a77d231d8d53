/*
 * Draws up to three expansions from the player's rift state, shows them in a popup and applies the
 * one that is picked. Give hands OnExpansion's task to SetStageRewardData, so the next reward
 * waits until the popup is answered. An expansion already held gains a level; a new one is
 * equipped and announced by an event.
 */
namespace InGame;

// Offers of expansions, in the rift.
public partial class StageRewardComponent
{
    private ExpansionSystem? MyExpansionSystem => (MyPlayerState as RiftModePlayerState)?.ExpansionSystem;

    /// <summary>Each at the level that picking it gives.</summary>
    public List<ExpansionInfo> PickUpExpansionInfos() => MyExpansionSystem is { } held
        ? [.. held.GetGettableExpansions().Mix().Take(OfferSize).Select(id => new ExpansionInfo(id, held.GetNextLevel(id)))]
        : [];

    public async Task OnExpansion()
    {
        if (MyExpansionSystem is not { } held || PickUpExpansionInfos() is not [_, ..] offer)
        {
            Log.Warning("There is no expansion to offer");
            return;
        }

        var ads = GameSystem.Ads;
        var canReroll = ads.CanAds(AdsLimitType.ExpansionReroll)
            && MyPlayerState.Ads.ExpansionRerollCount < ads.GetLimitCount(AdsLimitType.ExpansionReroll);
        var (isPicked, id) = await SpawnPopup<PopupExpansionSelection>().Show(new(offer, canReroll ? Reroll : null));
        // The battle may have ended while the popup was open; then nothing is changed.
        if (!isPicked || _mode.IsOver)
            return;

        if (held.Has(id))
        {
            held.SetLevel(id, held.GetNextLevel(id));
            return;
        }

        held.Equip(id);
        GameSystem.InGameEvent.DispatchEvent(InGameEventType.RewardExpansionEquipped, id);

        // The renewed view gets null in place of a reroll. The count rises only if the ad was
        // watched and the popup is still open.
        void Reroll(PopupExpansionSelection popup) => ads.ShowRewardAds(AdsLimitType.ExpansionReroll, isWatched =>
        {
            if (!isWatched || !popup.IsShown)
                return;

            MyPlayerState.Ads.ExpansionRerollCount++;
            popup.UpdateView(new(PickUpExpansionInfos(), null)).Forget();
        });
    }
}
