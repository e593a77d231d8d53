/*
 * Buys, collects and speeds things up in the lobby's trading popups, then compares the purse, the
 * stock and the labels with what a deal should bring. Enter loads the lobby, Hold sets an amount,
 * and a popup is opened by a click, through LobbyRooms or by spawning it. Click, CloseRewards and
 * Pass each end with a short run of the game, so that views have caught up before the next check.
 * Pass moves the calendar by hours while the game itself runs for a tenth of a second, which lets
 * tests cross midnight or the end of a wait.
 */
using UserData;
using View.Lobby;
using Table = Quarnel.Generated.Table;

namespace Quarnel.Game.Tests;

/// <summary>The places where goods change hands, by the mouse.</summary>
public sealed class TradeTests : ProgressTest
{
    private PopupSystem Popups => Game.System.Popup;

    private GameObject Lobby => Game.System.GetCurrentScene<LobbyScene>()!.LobbyView.Object;

    [Fact]
    public void ADropLosesOnlyEmptyCratesAndIsPaidOnce()
    {
        Enter();
        Hold(Currency.SupplyFlare, 12);
        var music = Game.System.GetCurrentScene()!.GetPlayList();
        Click(Lobby, "supplyRequestButtonView");
        // A drop costs five flares: 12 less 5 leaves 7, where a double click that paid twice would
        // leave 2.
        Click(Open<PopupSupplyRequest>(), "requestButton", times: 2);
        Assert.Equal(7, Held(Currency.SupplyFlare));

        var sky = Open<PopupSupplyRequestSky>();
        Game.Run(19f);
        var reward = Popups.Get<PopupRewardSupplyRequest>()!;
        // The sky popup counts the crates that came through out of 12, and must agree with the
        // number the reward popup was given.
        Assert.Equal($"Crates {reward.SupplyRequestCount}/12", Text(sky, "supplyRequestCountText"));
        // Another drop is taken as long as the button offers one after a count of five. The reward
        // popup is fetched again after each round, so that the condition reads the latest drop.
        while (reward.SupplyRequestCount == 5 && reward.Object.GetNamed<CustomButton>("oneMoreButtonButton").Object.ActiveSelf)
        {
            Click(reward.Object, "oneMoreButtonButton");
            Click(sky, "skipButton");
            Game.Run(6f);
            reward = Popups.Get<PopupRewardSupplyRequest>()!;
        }
        Click(reward.Object, "finishButtonButton");

        // Only one popup may be left, and the playlist has to be the one noted before the drop.
        Assert.Equal(1, Popups.GetPopupCount());
        Assert.Equal(music, Game.System.GetCurrentScene()!.GetPlayList());
    }

    [Fact]
    public void WhoClicksOnAfterADropCallsNoOther()
    {
        Enter();
        Hold(Currency.SupplyFlare, 12);
        Click(Lobby, "supplyRequestButtonView");
        List<InventoryItem> goods = [new InventoryItem(1, 1, 0)];
        // The drop is shown directly with goods made here, so no flares are paid for it and the 12
        // held must still be there at the end.
        Popups.Spawn<PopupSupplyRequestSky>()!.Show(new(1, new Dictionary<int, List<InventoryItem>> { [0] = goods })).Forget();
        Popups.Back();
        Game.Run(8f);
        // The point is kept while the popup under it goes away, so the later of the twelve clicks
        // fall on what lies below. They must not request a drop there.
        var point = ScreenBox.Of(Find(Open<PopupRewardSupplyRequest>(), "finishButtonButton").Rect).Middle;

        for (var i = 0; i < 12; i++)
        {
            Input.Click(point);
            Game.Run(0.2f);
        }

        Assert.Equal((12, typeof(PopupSupplyRequest)), (Held(Currency.SupplyFlare), Popups.Top?.GetType()));
    }

    [Fact]
    public void TheBackKeySkipsADropWithItsSirenButNotItsGoods()
    {
        Enter();
        var (music, loops) = (Game.System.GetCurrentScene()!.GetPlayList(), CountLoops());
        // The goods are handed in, so the result doesn't hang on chance, and no request popup lies
        // beneath: the count of popups ends at 0.
        List<InventoryItem> goods = [.. Enumerable.Repeat(new InventoryItem(1, 1, 0), 13)];
        Popups.Spawn<PopupSupplyRequestSky>()!.Show(new(1, new Dictionary<int, List<InventoryItem>> { [0] = goods })).Forget();
        Game.Run(3.5f);
        // Two more looping sounds than before must be playing in mid-drop; after the Escape key
        // the number has to be back where it began.
        Assert.Equal(loops + 2, CountLoops());

        Input.Tap(Key.Escape);
        Game.Run(12f);
        Assert.Equal(loops, CountLoops());
        // Going back once more must not close the rewards, since the next line still has to find
        // them.
        Popups.Back();
        Click(Open<PopupRewardSupplyRequest>(), "finishButtonButton");
        Game.Run(1f);

        Assert.Equal(0, Popups.GetPopupCount());
        Assert.Equal(music, Game.System.GetCurrentScene()!.GetPlayList());

        // Counts sources that both loop and play, so one-off sounds and stopped loops don't
        // disturb the comparison.
        static int CountLoops()
            => ObjectTree.Current.FindAll<Engine.Sound.AudioSource>().Count(source => source is { IsLoop: true, IsPlaying: true });
    }

    [Fact]
    public void TheChancesOfADropStayOpenWhilePowerCharges()
    {
        Enter();
        Click(Lobby, "supplyRequestButtonView");
        var request = Open<PopupSupplyRequest>();
        Click(request, "infoButton");

        // A change of the purse makes open views refresh, and that must not fold the information
        // away.
        Hold(Currency.Power, 5);

        Assert.True(Find(request, "infoGo").ActiveSelf);
    }

    [Fact]
    public void TheShopSellsOnceForADoubleClickNothingToThePoorAndAnewAfterMidnight()
    {
        Enter();
        Hold(Currency.Crystal, 230);
        LobbyRooms.OpenShop();
        Game.Run(0.5f);
        var shop = Open<PopupShop>();
        var superior = Find(Find(shop, "PanelShopSupplyBox"), "Slot_2");
        Click(superior, "buyButton");
        CloseRewards();
        Assert.True(Find(superior, "buyCompletedRoot").ActiveSelf);

        // The first offer costs 30, so 70 leaves 40; if the double click bought twice, 10 would be
        // left. Slot_1 is then clicked with those 40 and must take nothing.
        Hold(Currency.Crystal, 70);
        Click(shop, "tabCurrency");
        var (offers, metal) = (Find(shop, "PanelShopCurrency"), Held(Currency.Metal));
        Click(Find(offers, "Slot_0"), "buyButton", times: 2);
        CloseRewards();
        Click(Find(offers, "Slot_1"), "buyButton");
        // The first purchase brings 1000 metal, and the slot offers 500 from then on.
        Assert.Equal((40, metal + 1000, "500"), (Held(Currency.Crystal), Held(Currency.Metal), Text(Find(offers, "Slot_0"), "countText")));

        Click(shop, "tabDaily");
        var free = Find(Find(shop, "PanelShopDaily"), "Slot_0");
        Click(free, "buyButton");
        CloseRewards();
        Assert.True(Find(free, "buyCompletedRoot").ActiveSelf);
        // The sum takes the day to begin at noon: 718.5 minutes later 1.5 remain, which the label
        // rounds up to 2. Two more minutes then end half a minute past midnight.
        Pass(minutes: (12 * 60) - 1.5);
        Assert.Equal("2 min", Text(shop, "reRollText"));
        Pass(minutes: 2);
        Assert.Equal((false, false), (Find(free, "buyCompletedRoot").ActiveSelf, Find(superior, "buyCompletedRoot").ActiveSelf));
    }

    /// <summary>Each second is shown a little late, so the last one ends at another fraction of a second than the shop was opened at.</summary>
    [Fact]
    public void TheShopSellsTheNewDaysGoodsWhicheverFrameMeetsMidnight()
    {
        Enter();
        Now = Now.Date.AddDays(1).AddSeconds(-3.1);
        LobbyRooms.OpenShop();
        Game.Run(0.5f);
        Click(Open<PopupShop>(), "tabDaily");
        var free = Find(Find(Open<PopupShop>(), "PanelShopDaily"), "Slot_0");
        Click(free, "buyButton");
        CloseRewards();

        // The three jumps make 3.12 seconds, just more than the 3.1 that were set before midnight.
        // The game runs between them, so the shop sees each second go by instead of one leap.
        for (var i = 0; i < 3; i++)
        {
            Now = Now.AddSeconds(1.04);
            Game.Run(0.1f);
        }

        Assert.False(Find(free, "buyCompletedRoot").ActiveSelf);
    }

    [Fact]
    public void WhatIsLeftOpenOverMidnightOffersWhatTheNewDayBrings()
    {
        Enter(world: 2);
        Learn(Technology.RaidOpsUnlock);
        Hold(Currency.RiftInfiltration, 0);
        // Uses up the day's advertisements of these kinds, whatever their limits are, so that the
        // buttons are gone before midnight and their return means a new day.
        foreach (var kind in new[] { AdsLimitType.Raid, AdsLimitType.ColonyFastGet, AdsLimitType.RefreshConflictZone })
        {
            while (Records.AdsLimit.CanAds(kind))
                Records.AdsLimit.ShowAds(kind);
        }
        // All four popups stay open together across midnight, so each must notice the new day by
        // itself rather than on being opened.
        Popups.Spawn<PopupRegionSelection>()!.Show(PopupRegionSelection.Argument.Of(World, 1, [])).Forget();
        Popups.Spawn<PopupRefreshConflictZone>()!.Show(World.GetHotSpotUserData()[1..]).Forget();
        Popups.Spawn<PopupRiftInfiltration>()!.Show(1).Forget();
        LobbyRooms.OpenColony();
        Game.Run(0.5f);
        Assert.Equal(("Raid 3/5", false, false, "0/3 left", false), Describe());

        // One minute past midnight, counted from noon.
        Pass(minutes: (12 * 60) + 1);

        // Describe looks the popups up again, so this also fails if one of them was closed by the
        // change of day.
        Assert.Equal(("Raid 5/5", true, true, "2/3 left", true), Describe());

        (string Raids, bool HasOtherRegion, bool HasExtraYield, string Tickets, bool IsRiftOpen) Describe() => (
            Text(Open<PopupRegionSelection>(), "raidCount"),
            Find(Open<PopupRefreshConflictZone>(), "adsButton").ActiveSelf,
            Find(Open<PopupColony>(), "goBtnAdsObtain").ActiveSelf,
            Text(Find(Open<PopupRiftInfiltration>(), "Enter"), "amount"),
            Open<PopupRiftInfiltration>().GetNamed<CustomButton>("Enter").Interactable);
    }

    [Fact]
    public void WhoClicksOnBuysAgainAndAgainButNeverWithAClickMeantForTheRewards()
    {
        Enter();
        var crystals = Held(Currency.Crystal);
        CurrencyMenuView.OpenShopFor(Currency.Metal);
        Game.Run(0.5f);
        var button = Find(Find(Find(Open<PopupShop>(), "PanelShopCurrency"), "Slot_0"), "buyButton").Rect;
        // The button's place is worked out once, before any purchase, so the clicks go on at the
        // same point even while rewards cover it.
        var (point, purchases, rewardsSeen) = (Canvas.ScreenAt(button.Position) + ((button.Min + button.Max) / 2f), 0, 0.0);

        // 400 steps of 0.05 seconds make 20 seconds, with a click at every third step, that is
        // each 0.15 seconds.
        for (var step = 0; step < 400; step++)
        {
            // Noted before the click, so it holds the last moment at which something lay over the
            // shop.
            if (Popups.GetPopupCount() > 1)
                rewardsSeen = Time.RealNow;
            if (step % 3 == 0)
                Input.Click(point);
            Game.Run(0.05f);
            if (Held(Currency.Crystal) == crystals)
                continue;
            // A purchase has to come more than 0.3 seconds after the rewards were last seen; a
            // sooner one would come from a click that was meant to close them.
            Assert.True(Time.RealNow - rewardsSeen > 0.3);
            (crystals, purchases) = (Held(Currency.Crystal), purchases + 1);
        }

        // The lower bound shows that buying goes on after the rewards, the upper one that it
        // doesn't happen at each of the more than 130 clicks.
        Assert.InRange(purchases, 5, 20);
    }

    [Theory]
    [InlineData("PanelShopSupplyBox")]
    [InlineData("PanelShopDaily")]
    [InlineData("PanelShopCurrency")]
    public void ClickingOnWhereTheRewardsAskForItBuysNothing(string page)
    {
        Enter();
        LobbyRooms.OpenShop();
        Game.Run(0.5f);
        var shop = Open<PopupShop>();
        // The tab's name follows from the page's: PanelShopDaily becomes tabDaily.
        Click(shop, page.Replace("PanelShop", "tab", StringComparison.Ordinal));
        Click(Find(Find(shop, page), "Slot_4"), "buyButton");
        Game.Run(4f);
        // Crystals are read after the purchase, so just the clicks below can change the amount.
        // The hint's middle is kept as a point because the popup that holds it will close.
        var (hint, crystals) = (Find(Open<PopupReward>(), "continueHint").Rect, Held(Currency.Crystal));
        var point = Canvas.ScreenAt(hint.Position) + ((hint.Min + hint.Max) / 2f);

        // The first clicks may be needed to close the rewards, and the others then land on the
        // shop below, which must sell nothing and stay open.
        for (var i = 0; i < 4; i++)
        {
            Input.Click(point);
            Game.Run(1f);
        }

        Assert.Equal((crystals, 1), (Held(Currency.Crystal), Popups.GetPopupCount()));
    }

    [Fact]
    public void AdvertisementsBringABoxNewOffersAndTheColonysGoodsForNothing()
    {
        Enter(world: 2);
        var crystals = Held(Currency.Crystal);
        LobbyRooms.OpenShop();
        Game.Run(0.5f);
        // The offer object itself is kept, because a refresh is recognised by a different object
        // in its place; the new goods could happen to be equal.
        var (shop, offer) = (Open<PopupShop>(), Records.Shop.GetShopDataList(ShopType.Daily)[0]);

        Click(Find(Find(shop, "PanelShopSupplyBox"), "Slot_0"), "buyAdsButton");
        CloseRewards();
        Click(shop, "tabDaily");
        Click(shop, "refreshDailyShopButton");
        Assert.Equal(1, Records.Shop.GetShopDataList(ShopType.SupplyBox)[0].AdsDailyBuyCount);
        Assert.NotSame(offer, Records.Shop.GetShopDataList(ShopType.Daily)[0]);

        Popups.AllClear();
        Game.Run(0.5f);
        var (metal, start) = (Held(Currency.Metal), Records.Colony.OriginData.StartTime);
        Click(Lobby, "colonyButtonView");
        Click(Open<PopupColony>(), "goBtnAdsObtain");
        // Crystals are compared with "at least", so that goods which contain some don't fail the
        // test; paying would lower the amount.
        Assert.True(Held(Currency.Metal) > metal && Held(Currency.Crystal) >= crystals);
        // Goods from an advertisement come on top: the time for which the colony has been filling
        // must not start over.
        Assert.Equal(start, Records.Colony.OriginData.StartTime);
    }

    [Fact]
    public void ThePowerShopSellsUpToItsLimit()
    {
        Enter();
        Popups.Spawn<PopupPowerShop>()!.Show().Forget();
        Game.Run(0.5f);
        var slot = Records.Shop.GetShopDataList(ShopType.Power)[0];
        // Limit, price and amounts are read before the first purchase, as the sums below count
        // from them.
        var (goods, limit, power) = (slot.ItemShopTable, slot.ShopInfoTable.LimitCount, Held(Currency.Power));
        var money = Held(goods.CostType);

        for (var i = 0; i < limit; i++)
        {
            Click(Open<PopupPowerShop>(), "rewardButton");
            CloseRewards();
        }

        // One click beyond the limit, without CloseRewards, since no reward may come: the sums
        // below allow for exactly limit purchases.
        Click(Open<PopupPowerShop>(), "rewardButton");
        Assert.Equal(power + (limit * goods.BuyItemCount), Held(Currency.Power));
        Assert.Equal(money - (limit * goods.CostCount), Held(goods.CostType));
    }

    [Theory]
    [InlineData("1-2|10-20", 0, 1)]
    [InlineData("10-20|1-2", 1, 0)]
    [InlineData("2-4|10-20|5-9", 0, 1)]
    [InlineData("2-4|10-20|1", 2, 1)]
    [InlineData("2-4|10-20|50", 0, 2)]
    public void AnItemsSmallestEntryIsTheUsualOneAndItsLargestTheJackpot(string counts, int general, int jackpot)
    {
        // Gives item 1 one entry for each count and item 2 a single one at the end. "2-4|10-20|1"
        // becomes four entries, of which index 2 is item 1's smallest and index 1 its largest.
        var entries = string.Join('|', counts.Split('|').Select(_ => "1(5)"));
        Table.ItemBox.Load("-,-,-,-,-,-,-,-\n"
            + "Id,Key,ItemBoxType,Icon,InfoIcon,RewardGainCounts,RewardIdAndRatios,RewardCounts\n-,-,-,-,-,-,-,-\n"
            + $"501,a,SupplyBox,a,a,1,{entries}|2(5),{counts}|5\n");
        TableMerge.StartMerge();

        // Item 2's only entry follows item 1's, so its index equals the number of counts, and with
        // nothing to compare it has no jackpot.
        Assert.Equal([(general, jackpot), (counts.Split('|').Length, null)], PopupSupplyBoxInfo.GroupEntries(Table.ItemBox.Items[0]));
    }

    [Fact]
    public void APackIsBoughtOnceAndTheButtonGoesWithTheLastOne()
    {
        Enter();
        // Levels 7 and 15 each bring a pack. Closing the announcement must complete the task that
        // CheckTroopLevel returned, and the wait makes the second pack 30.5 minutes younger than
        // the first.
        foreach (var level in new[] { 7, 15 })
        {
            var opened = Records.TriggerPackage.CheckTroopLevel(Rifleman, level);
            Game.Run(0.5f);
            Click(Open<PopupSpecialPackAvailable>(), "Close");
            Assert.True(opened.IsCompleted);
            Pass(minutes: 30.5);
        }
        var crystals = Held(Currency.Crystal);
        Click(Lobby, "specialPackButtonView");
        var pack = Find(Open<PopupSpecialPack>(), "SpecialPackView");
        Assert.True(IsSeen("redDotGo") && IsSeen("timeLeftText") && !IsSeen("completedGo"));
        Click(pack, "buyButton", times: 2);
        Assert.True(!IsSeen("redDotGo") && !IsSeen("timeLeftText") && IsSeen("completedGo"));
        Popups.AllClear();
        // The double click has bought this pack already, so a further purchase is refused and 40
        // crystals are all that is missing.
        Assert.False(Records.TriggerPackage.Buy("rifleman_1"));
        Assert.Equal(crystals - 40, Held(Currency.Crystal));

        var button = Find(Lobby, "specialPackButtonView");
        // Fits a life of twelve hours: the second pack is 30.5 + 660 = 690.5 minutes old, so 29.5
        // of 720 are left and shown as 30. Another 30 minutes end it, and the button goes with it.
        Pass(minutes: 11 * 60);
        Assert.Equal("30 min", Text(button, "timeLeftText"));
        Pass(minutes: 30);
        Assert.False(button.ActiveSelf);

        bool IsSeen(string part) => Find(pack, part).IsActive;
    }

    [Fact]
    public void TheGiftComesOnceADayUntilItsButtonGoes()
    {
        Enter();
        var button = Find(Lobby, "powerEventButtonView");
        // One round is one day: the gift is taken, a second visit on the same day must not open
        // it, and 24 hours later the next one is due.
        for (var day = 0; day < Records.PowerEvent.PowerEventCount; day++)
        {
            Assert.True(Find(button, "RedDot").ActiveSelf);
            Click(Lobby, button.Name);
            var (gift, power) = (Open<PopupPowerEvent>(), Held(Currency.Power));
            Click(gift, "rewardButton");
            // The label is checked against what really arrived, so the test needs no table of
            // daily amounts.
            Assert.Equal(Text(gift, "powerCountText"), $"x{Held(Currency.Power) - power}");
            CloseRewards();
            Click(Lobby, button.Name);
            Assert.False(Popups.Has<PopupPowerEvent>());
            Popups.AllClear();
            Pass(minutes: 24 * 60);
        }
        Assert.False(button.ActiveSelf);
    }

    [Fact]
    public void TheColonyFillsWhileItIsLookedAtAndPaysWholeSteps()
    {
        Enter(world: 2);
        var metal = Held(Currency.Metal);
        Click(Lobby, "colonyButtonView");
        var colony = Open<PopupColony>();
        // Empties the colony so that its time starts here. The amount of metal was noted before
        // this, so the final sum of 90 also demands that this first collection brought none.
        Click(colony, "obtainButton");
        Pass(minutes: 179);
        Assert.Equal(("Working for 2 h 59 min", "x90"), (Text(colony, "txtProgressTimer"), Text(colony, "countText")));

        // The second click finds an empty colony, so 90 is paid once and the sign for no reward
        // appears.
        Click(colony, "obtainButton", times: 2);

        Assert.Equal((metal + 90, true), (Held(Currency.Metal), Find(colony, "goNoReward").ActiveSelf));
    }

    [Fact]
    public void ARequestIsOpenedDeliveredAndFoundAnewInTime()
    {
        Enter();
        var wanted = Records.MatForge.GetMatForgeRequestData(0).MatRequestDataList;
        // Puts exactly the requested mats, with count and level, into the stock, so that the
        // request can be delivered.
        wanted.ForEach(mat => Inventory.GetInventoryMatController(mat.Id).Add(new ItemData(mat.Id, mat.Count, mat.Level)));
        LobbyRooms.OpenMatForge();
        Game.Run(0.5f);
        var slot = Find(Open<PopupMatForge>(), "Request_0");
        Click(slot, "openButton", times: 2);
        Assert.True(Find(slot, "openGo").ActiveSelf);

        Click(Open<PopupMatForge>(), "specialButton");
        CloseRewards();
        Assert.Equal("30 min", Text(slot, "findRemainTimeText"));
        // Half a minute is left and is rounded up to 1 min; the next 0.6 minutes pass the end, and
        // the slot must show it without being opened again.
        Pass(minutes: 29.5);
        Assert.Equal("1 min", Text(slot, "findRemainTimeText"));
        Pass(minutes: 0.6);
        Assert.True(Find(slot, "waitGo").ActiveSelf);
    }

    [Fact]
    public void ARequestThatPaysAChipNamesItUntilAnotherRoomOpens()
    {
        Enter();
        var (request, chip) = (Records.MatForge.GetMatForgeRequestData(0), Table.ItemUpgradeChips.Items[0]);
        (request.IsOpen, request.RewardId) = (true, chip.Id);
        // The request is changed by hand to one that is open and pays a chip, and is saved before
        // the room opens and reads it.
        Game.Await(Records.MatForge.SaveToLocal());
        LobbyRooms.OpenMatForge();
        Game.Run(0.5f);

        Click(Find(Open<PopupMatForge>(), "Request_0"), "itemRewardView");

        var said = new List<Label>();
        // The chip's title may stand in any label of the tooltip, so all of them are collected and
        // searched.
        Open<PopupToolTipView>().CollectInChildren(said);
        Assert.Contains(said, label => label.Text == chip.GetTitle());

        LobbyRooms.OpenWorkshop(); // as the keyboard can, without a click
        Game.Run(0.5f);
        Assert.False(Popups.Has<PopupToolTipView>());
    }

    [Fact]
    public void AWholeStackIsMergedSpedUpAndGone()
    {
        Enter();
        var mat = Table.ItemMat.Items[0].Id;
        // Tops the stock up to exactly 20, whatever was there: five make one merge, so four are
        // possible.
        var stack = Inventory.AddItem(mat, 20 - Inventory.GetItemCount(mat, 0))!;
        Popups.Spawn<PopupMatInfo>()!.Show(stack).Forget();
        Game.Run(0.5f);
        var info = Open<PopupMatInfo>();
        // 0.625 of four merges is 2.5, which must come out as 2 whole ones.
        info.GetNamed<Slider>("scrollbar").Value = 0.625f;
        Assert.StartsWith("2/4", Text(info, "mergeCountAndTimeText"));
        Popups.Get<PopupMatInfo>()!.Refresh(stack.UId); // as when another merge ends
        Assert.StartsWith("0/4", Text(info, "mergeCountAndTimeText"));
        // One click more than there are merges: the count has to stop at 4, as the text after the
        // merge confirms.
        Click(info, "pulsButton", times: 5);
        Click(info, "mergeButton");
        Assert.Equal("0/4 merged", Text(info, "aeccelProgressText"));

        Click(info, "aeccelButton");
        Click(Open<PopupAccel>(), "accelAdsButton");

        // All 20 are used up, four of the next level have come, and both the speed-up and the
        // emptied stack's popup are closed.
        Assert.Equal((0, 4, 0), (Inventory.GetItemCount(mat, 0), Inventory.GetItemCount(mat, 1), Popups.GetPopupCount()));
    }

    [Fact]
    public void AMatAtItsHighestLevelIsOfferedNoMerge()
    {
        var mat = Table.ItemMat.Items[0];
        // The level below the highest is the counter-check: there the button must be seen, so its
        // absence at the highest isn't just a missing button.
        foreach (var level in new[] { mat.MaxLevel - 1, mat.MaxLevel })
        {
            Inventory.GetInventoryMatController(mat.Id).Add(new ItemData(mat.Id, 10, level));
            Popups.Spawn<PopupMatInfo>()!.Show(Inventory.GetItems(mat.Id, level)[0]).Forget();
            Game.Run(0.5f);
            Assert.Equal(level < mat.MaxLevel, Find(Open<PopupMatInfo>(), "mergeButton").IsActive);
            Popups.AllClear();
            Game.Run(0.5f);
        }
    }

    [Fact]
    public void AFullGaugePaysAndASearchAndAMergeAreSpedUpForMoney()
    {
        Enter();
        // Uses up the free speed-ups by advertisement, so that the ones below have to be paid for.
        while (Game.System.Ads.CanAds(AdsLimitType.Accel))
            Records.AdsLimit.ShowAds(AdsLimitType.Accel);
        var gauge = Records.MatForge.GetMatForgeGradeRewardData(0)!;
        gauge.Count = gauge.MaxCount;
        LobbyRooms.OpenMatForge();
        Game.Run(0.5f);
        var (forge, crystals) = (Open<PopupMatForge>(), Held(Currency.Crystal));
        var slot = Find(forge, "Request_0");

        Click(slot, "openButton");
        Click(slot, "resetButton");
        Click(slot, "accelButton");
        Click(Open<PopupAccel>(), "accelButton", times: 2);
        Assert.True(Find(slot, "waitGo").ActiveSelf);
        // The search lasts 30 minutes, so its full price is the upper bound: paying twice for the
        // double click would go beyond it.
        Assert.InRange(crystals - Held(Currency.Crystal), 1, 30 * Table.Config.GetIntData("AccelCostCount"));

        Click(Find(forge, "Gauge_0"), "rewardButton");
        CloseRewards();
        Assert.True(Find(Find(forge, "Gauge_0"), "receivedImage").ActiveSelf);

        var stack = Inventory.AddItem(Table.ItemMat.Items[0].Id, 5)!;
        // Counted before the merge, because the stock may already hold some of level 1; five mats
        // must add exactly one.
        var merged = Inventory.GetItemCount(stack.Id, 1);
        Inventory.MergeMat(stack.UId, 1);
        Popups.Spawn<PopupMatInfo>()!.Show(stack).Forget();
        Game.Run(0.5f);
        Click(Open<PopupMatInfo>(), "aeccelButton");
        Click(Open<PopupAccel>(), "accelButton");
        Assert.Equal((merged + 1, false), (Inventory.GetItemCount(stack.Id, 1), Popups.Has<PopupAccel>()));
    }

    /// <summary>The machine sleeps while a speed-up is offered: the calendar goes on, and the game doesn't.</summary>
    [Theory]
    [InlineData(false, 0, 30)] // minutes, at most so many at once
    [InlineData(false, 40, 20)] // of 60
    [InlineData(false, 90, 0)]
    [InlineData(true, 25, 2)] // of four units, ten minutes each
    public void NobodyPaysForAWaitThatWasSleptThrough(bool isMerge, int minutesAsleep, int paid)
    {
        // Paid is the number of units charged. Of 60 minutes, 40 asleep leave 20 to pay and 90
        // leave none. Of four merges at ten minutes each, 25 minutes finish two, so two are paid.
        Enter();
        while (Game.System.Ads.CanAds(AdsLimitType.Accel))
            Records.AdsLimit.ShowAds(AdsLimitType.Accel);
        if (isMerge)
        {
            var stack = Inventory.AddItem(Table.ItemMat.Items.First(static mat => mat.Grade == GradeType2.Advanced).Id, 20)!;
            Inventory.MergeMat(stack.UId, 4);
            Popups.Spawn<PopupMatInfo>()!.Show(stack).Forget();
            Game.Run(0.5f);
            Click(Open<PopupMatInfo>(), "aeccelButton");
        }
        else
        {
            // The lock ends one second short of an hour, which still counts as 60 minutes when
            // rounded up. Clicking the locked region then brings up the speed-up.
            var slot = World.GetIndexToHotSpotUserData(1);
            (slot.LockTime, slot.LockUntilTime) = (Utility.GetTime(), Utility.GetTime() + (60 * 60) - 1);
            Game.Await(World.SaveToLocal());
            ObjectTree.Current.Find<WorldView>()!.OnClickEnterRegionButton(slot.Index);
            Game.Run(0.5f);
        }
        var (offer, crystals) = (Open<PopupAccel>(), Held(Currency.Crystal));

        // The offer was opened before the sleep and isn't opened again, so its price has to follow
        // the calendar at the moment of the click.
        Pass(minutesAsleep);
        Click(offer, "accelButton");

        Assert.Equal(paid * Table.Config.GetIntData("AccelCostCount"), crystals - Held(Currency.Crystal));
    }

    [Fact]
    public void EveryRoomOpensFromTheMenuAndGivesTheBarsBack()
    {
        Enter();
        foreach (var room in new[] { "shop", "lab", "workshop", "barracks", "matForge", "depotRcr", "archive" })
        {
            Click(Lobby, room + "Button");
            // The popup on top is recognised by its type name, without regard to case; depotRcr is
            // shortened to depot for this.
            Assert.Contains(room.Replace("Rcr", ""), Popups.Top!.GetType().Name, StringComparison.OrdinalIgnoreCase);
            // The next round clicks a button of the lobby again, which works only if closing the
            // room has brought the bars back.
            Input.Tap(Key.Escape);
            Game.Run(0.5f);
        }
    }

    private static GameObject Find(GameObject within, string name) => within.Find(name)!;

    private static string Text(GameObject within, string name) => within.GetNamed<Label>(name).Text;

    private void Enter(int world = 1)
    {
        Game.Await(TestSceneLoader.Enter("GrownLobby", new TestSetup { World = world }));
        Game.Run(0.5f);
    }

    /// <summary>
    /// Opens nothing itself: it fetches a popup that is already there and throws if there is none,
    /// so calling it is also a check.
    /// </summary>
    private GameObject Open<T>() where T : Component => Popups.Get<T>()!.Object;

    /// <summary>
    /// Fails without a reward popup, so each call also proves that something was bought. The run
    /// afterwards outlasts the 0.3 seconds in which the shop takes no click after rewards.
    /// </summary>
    private void CloseRewards()
    {
        Game.Await(Popups.Get<PopupReward>()!.Close());
        Game.Run(0.35f);
    }

    private void Pass(double minutes)
    {
        // The calendar jumps in one go; the short run then lets the open views notice it and
        // redraw.
        Now = Now.AddMinutes(minutes);
        Game.Run(0.1f);
    }

    private void Click(GameObject within, string name, int times = 1)
    {
        var rect = Find(within, name).Rect;
        // Half the sum of Min and Max leads from the position to the element's middle. The point
        // stays fixed for all clicks, so a second one hits whatever the first has brought there.
        var point = Canvas.ScreenAt(rect.Position) + ((rect.Min + rect.Max) / 2f);
        for (var i = 0; i < times; i++)
        {
            Input.Click(point);
            Game.Run(0.05f);
        }
        Game.Run(0.4f);
    }
}
