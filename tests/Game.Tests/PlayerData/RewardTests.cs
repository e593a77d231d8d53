/*
 * Checks how rewards reach the player: opened, added to what he owns, shown in popups, or paid for
 * a watched broadcast, and also the supply request, the time text and the review popup. Reward
 * popups queue up behind one another, so tests start them without waiting and let frames pass with
 * Game.Run. SponsorBroadcasts.Screen is replaced where a test needs to decide how a broadcast
 * ends.
 */
using Config;
using UserData;

namespace Quarnel.Game.Tests;

public sealed class RewardTests : ProgressTest
{
    private RewardSystem Reward => Game.System.Reward;

    private PopupSystem Popups => Game.System.Popup;

    [Fact]
    public void EverythingIsOpenedGivenAndShownAsWhatCame()
    {
        const int Mat = 3001;
        const int SwordUser = 4007;
        Inventory.AddItem(Mat, 30);
        var chips = Table.ItemGacha.ItemMapByType[Gacha.UpgradeChipCommon].Id;

        // 30 mats are held already, so the 2 shown must be what came and not the total of 32. The
        // gacha is opened into three chips that inherit its jackpot mark.
        var shown = Reward.OnRewardItem(new(Mat, 2), new(chips, 3, isJackpot: true), new(SwordUser, 2));

        Assert.Equal(2, shown.Single(item => item.Id == Mat).Count);
        Assert.Equal((3, 3), (Inventory.GetChipItems().Count, shown.Count(item => item.IsJackpot)));
        Assert.True(Troops.HasTroop(SwordUser));
        // Opening goes on to the end, so no box or gacha remains among the contents.
        Assert.All(RewardSystem.GetRealRewardItem(new ItemData(501, 2, isJackpot: true)), content =>
            Assert.True(content.IsJackpot && content.ItemTable.Type is not (ItemType.Box or ItemType.Gacha)));
    }

    /// <summary>The forge draws a chip when it asks, and gives as many of it when it is served.</summary>
    [Fact]
    public void ThreeOfOneChipAreThreeChips()
    {
        var shown = Reward.OnRewardItem(new ItemData(Table.ItemUpgradeChips.Items[0].Id, 3));

        Assert.Equal((3, 3), (Inventory.GetChipItems().Count, shown.DistinctBy(static chip => chip.UId).Count()));
    }

    [Fact]
    public void EqualRewardsEachHaveTheirSlot()
    {
        // First and last share id and level, yet must not be joined into one slot.
        Reward.ShowRewardPopup([new(3001, 2, level: 1), new(3001, 4, level: 2), new InventoryItem(3001, 3, level: 1)], null).Forget();
        Game.Run(3f);

        var slots = new List<ItemInventoryView>();
        Popups.Get<PopupReward>()!.Object.CollectInChildren(slots);
        Assert.Equal(3, slots.Count);
    }

    [Fact]
    public void RewardsAreShownOneAfterTheOther()
    {
        var heard = new List<string>();
        Game.System.LobbyEvent.AddListener((type, _) => heard.AddRange(type == LobbyEventType.EndOfRewardPopup ? ["end"] : []));

        var first = Reward.ShowRewardPopup(SomeMetal(), () => heard.Add("first"));
        // The second call only queues its reward and returns a finished task. One end event covers
        // both popups, and then the callbacks run from the second back to the first.
        Assert.True(Reward.ShowRewardPopup(SomeMetal(), () => heard.Add("second")).IsCompleted);
        Game.Run(1f);
        Assert.Equal(1, Popups.GetPopupCount());
        ClickThrough(first);

        Assert.Equal(["end", "second", "first"], heard);
    }

    [Fact]
    public void ASceneThatEndsUnderARewardDoesNotBlockTheNext()
    {
        Reward.ShowRewardPopup(SomeMetal()).Forget();
        Reward.ShowRewardPopup(SomeMetal()).Forget();
        // Leaving the scene has to drop the open popup and the queued one, and also free the
        // queue, or the later reward would wait forever.
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
        Game.Run(1f);
        Assert.Equal(0, Popups.GetPopupCount());

        Reward.ShowRewardPopup(SomeMetal()).Forget();
        Game.Run(1f);

        Assert.True(Popups.Has<PopupReward>());
    }

    [Theory]
    [InlineData("watched", true)]
    [InlineData("left", false)]
    [InlineData("scene ends", false)]
    public void ABroadcastPaysWhenItIsWatchedToItsEnd(string ending, bool isPaid)
    {
        SponsorBroadcasts.Screen = PopupSponsorBroadcast.Play;
        // The broadcast has to play on with the game time stopped. It is unanswered after 5
        // seconds and answered within 2 more, while the second request gets false.
        Game.System.TimeScale.SetTimeScale(0f);
        var (answers, secondClick) = (new List<bool>(), new List<bool>());

        Game.System.Ads.ShowRewardAds(AdsLimitType.Raid, answers.Add);
        Game.System.Ads.ShowRewardAds(AdsLimitType.Raid, secondClick.Add);
        Game.Run(5f);
        Assert.Empty(answers);
        Popups.Back(); // a slip
        if (ending == "left")
            Popups.Get<PopupSponsorBroadcast>()!.OnClickCloseButton();
        if (ending == "scene ends")
            Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
        Game.Run(2f);

        Assert.Equal([isPaid], answers);
        Assert.Equal([false], secondClick);
        Assert.Equal((isPaid ? 1 : 0, 0), (Game.System.Ads.GetShowCount(AdsLimitType.Raid), Popups.GetPopupCount()));
        Assert.Contains($"[EventLog] : {(isPaid ? "show" : "skip")}_ads_Raid\n", Game.Lines);
    }

    [Fact]
    public void AdvertisementsAreLimitedByDayOrByBattle()
    {
        // Raid pays twice a day and RegionReselectMutation twice a battle. One Raid is left after
        // this, and setting the clock back gives no fresh two.
        Assert.Equal((1, 2), (Watch(AdsLimitType.Raid, 1), Watch(AdsLimitType.RegionReselectMutation, 3)));
        Now = Now.AddDays(-1);
        Assert.Equal(1, Watch(AdsLimitType.Raid, 3));

        Now = Now.AddDays(1);
        Restart();
        Records.AdsLimit.OnEnterInGame();
        Assert.Equal((0, 2), (Watch(AdsLimitType.Raid, 3), Watch(AdsLimitType.RegionReselectMutation, 3)));

        Now = Now.AddDays(1);
        Restart();
        Inventory.Unlock.SetUnlock(Unlock.AdSkip);
        // With AdSkip the player is paid although this screen would answer false. The limits still
        // hold, and no new battle has begun.
        SponsorBroadcasts.Screen = static () => Task.FromResult(false);
        Assert.Equal((2, 0), (Watch(AdsLimitType.Raid, 3), Watch(AdsLimitType.RegionReselectMutation, 3)));

        int Watch(AdsLimitType type, int times)
        {
            var paid = 0;
            for (var i = 0; i < times; i++)
                Game.System.Ads.ShowRewardAds(type, isPaid => paid += isPaid ? 1 : 0);
            return paid;
        }
    }

    [Fact]
    public void FlaresAreSpentOnlyOnSuppliesThatCome()
    {
        Hold(Currency.SupplyFlare, 14);
        Game.System.SupplyRequest.OnRequestSupply();
        Assert.Single(Game.Lines, line => line.Contains("request_supply_"));
        var flares = Held(Currency.SupplyFlare);

        // Loads a table with headings and no rows, so the request throws. One costs 5, from 14
        // down to 9, and the failed one must leave the 9.
        Table.SupplyRequest.Load("-,-,-\nWorldTableId,RewardIdAndRatios,RewardCounts\n-,-,-\n");
        Assert.Throws<KeyNotFoundException>(Game.System.SupplyRequest.OnRequestSupply);

        Assert.Equal((9, 9), (flares, Held(Currency.SupplyFlare)));
    }

    /// <summary>
    /// 90,000 seconds are 25 hours, so a second day has begun and 2 is shown. Exactly 3600 is still
    /// told in minutes, as 61.
    /// </summary>
    [Theory]
    [InlineData(90_000, "timeleft_d", 2)]
    [InlineData(3600, "timeleft_m", 61)]
    [InlineData(0.5, "timeleft_s", 1)]
    [InlineData(-3, "timeleft_s", 0)]
    public void TimeLeftIsRoundedUpInItsLargestUnit(double seconds, string key, int amount)
        => Assert.Equal(LocalizationManager.L(key, amount), ItemHelper.GetTimeLeftText(seconds, "timeleft"));

    [Theory]
    [InlineData(true, ReviewState.ReviewDone)]
    [InlineData(false, ReviewState.ReviewSkip)]
    public void AReviewIsAskedForOnceAndOnlyWithAPageToGoTo(bool sends, ReviewState state)
    {
        var links = LocalConfigAsset.Instance;
        var (store, mail) = (links.StoreLink, links.SupportMailAddress);
        // LocalConfigAsset.Instance is shared, so the old links have to return even when an
        // assertion fails.
        try
        {
            links.StoreLink = "";
            Assert.False(Records.Profile.CanShowReviewPopup);
            (links.StoreLink, links.SupportMailAddress) = ("https://example.org", "help@example.org");
            Assert.True(Records.Profile.CanShowReviewPopup);

            var popup = Popups.Spawn<PopupReview>()!;
            Game.Await(popup.Show());
            // Sending this low rating leads on to the feedback popup, leaving with Back does not.
            // Either way the state is saved and the player is not asked again.
            popup.OnChangeRatingSlider(2.2f);
            (sends ? popup.OnClickSend : (Action)Popups.Back)();
            Game.Run(0.5f);

            Assert.Equal((state, false, sends),
                (Records.Profile.LocalData.ReviewState, Records.Profile.CanShowReviewPopup, Popups.Has<PopupFeedback>()));
        }
        finally
        {
            (links.StoreLink, links.SupportMailAddress) = (store, mail);
        }
    }

    private static List<InventoryItem> SomeMetal() => [new(Id(Currency.Metal), 5, 0)];
}
