/*
 * Drives the lobby's map, region popup and team page through their button handlers, lets simulated
 * time pass, and then checks what was charged, saved or opened. The constructor enters the lobby
 * before each test, because xunit makes a new instance for every case; Game, Records, Held, Hold
 * and Learn come from the base class. Tests that need a squad call OpenTeam, press confirmButton
 * through Click and then run the game for a while, since the entry into battle finishes over time.
 * Results are read back from the held currencies, from Preparation and from
 * Records.DefenseModeSetting.CopyData, which describes the battle that was entered.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Game.Tests;

/// <summary>From the world map to the battle, by the buttons that a player presses.</summary>
public sealed class BattleEntryTests : ProgressTest
{
    /// <summary>Slots of the first world's first map, by the size of their squads.</summary>
    private const int Solo = 1, Pair = 2;

    /// <summary>
    /// The second troop is added before the lobby opens, because the Pair slot needs two. Popups
    /// left from the entry are cleared, since tests count popups and look at the topmost one.
    /// </summary>
    public BattleEntryTests()
    {
        Troops.AddTroop(Shielder);
        Game.Await(TestSceneLoader.Enter("Lobby", new TestSetup()));
        Game.System.Popup.AllClear();
        Game.Run(0.3f);
    }

    private PopupSystem Popups => Game.System.Popup;

    /// <summary>
    /// Looked up anew at each use; Single throws unless exactly one map is in the tree.
    /// </summary>
    private WorldView Map => ObjectTree.Current.FindAll<WorldView>().Single();

    private ReadyEnterInGameDataController Preparation => Records.ReadyEnterInGame;

    /// <summary>
    /// Repeats each press and then goes back while the entry is under way. At that moment the power
    /// must still be unspent and the page still shown; after the run the power must be lower by
    /// exactly one cost.
    /// </summary>
    [Fact]
    public void PowerIsPaidOnceHoweverFastTheClicksCome()
    {
        var (power, cost) = (Held(Currency.Power), World.GetIndexToInGameInfo(Pair).TotalCostCount);
        Click(GetSlot(Map, Pair), "button", times: 3);
        Click(Popups.Get<PopupRegionSelection>()!, "explorationButton", times: 3);
        // The two are the region popup and the team page, so three presses on a button opened one
        // popup and not three.
        Assert.Equal(2, Popups.GetPopupCount());

        var page = Popups.Get<TeamSelectPageView>()!;
        // Two of these presses fill the squad of two. The other four must neither add a troop nor
        // begin a second entry.
        Click(page, "confirmButton", times: 6);
        Popups.Back();
        Assert.Equal((power, true), (Held(Currency.Power), page.IsShown));
        Game.Run(2f);
        // The battle has been entered by now, so another Enter has to answer false, and the power
        // compared below shows that it charged nothing more.
        Assert.False(Game.Await(Game.System.EnterInGame.Defense.Enter()));

        var battle = Records.DefenseModeSetting.CopyData;
        Assert.True(Game.System.Scene.IsCurrentScene<InGameDefenseScene>());
        Assert.Equal((power - cost, 1, Pair, 2), (Held(Currency.Power), battle.ModeTableId, battle.Index, battle.RegionIndex));
        // The ids are sorted because the order of picking doesn't matter, so the expected list has
        // to stand in ascending order.
        Assert.Equal([Rifleman, Shielder], battle.MyPlayerState.Troops.Select(troop => troop.DataId).Order());
    }

    /// <summary>
    /// Overwrites mission 0 with the deed in question, sets out with a full squad and reads the
    /// counter. A solo squad counts nothing for the missions of two or more, while a pair counts 2,
    /// one for each troop.
    /// </summary>
    [Theory]
    [InlineData(Solo, MissionType.InSoloExpedition, 1)]
    [InlineData(Solo, MissionType.ParticipateInExpeditionWithTwoOrMore, 0)]
    [InlineData(Pair, MissionType.ParticipateInExpeditionWithTwoOrMore, 2)] // once for each troop
    [InlineData(Pair, MissionType.ParticipateInExpeditionTeam, 2)]
    [InlineData(Pair, MissionType.HotSpotTry, 1)]
    [InlineData(Pair, MissionType.MainWorldTry, 0)]
    public void SettingOutCountsForMissions(int slot, MissionType deed, int count)
    {
        // The goal of 9 is above every expected count, so no case completes the mission.
        var mission = Records.StrategicTarget.GetMissionData(0)!;
        (mission.MissionInfo, mission.CurrentCount) = (new MissionInfo(deed, -1, 9), 0);
        Game.Await(Records.StrategicTarget.SaveToLocal());

        Click(OpenTeam(slot), "confirmButton", times: 2);
        Game.Run(1.3f);

        Assert.Equal(count, mission.CurrentCount);
    }

    /// <summary>
    /// The region popup is open before the crystals are spent, and they are spent through the
    /// records and not by a button, so the popup has to follow a change that it didn't cause.
    /// </summary>
    [Fact]
    public void CrystalsSpentOverARegionCountForTheMissionsThatItShows()
    {
        Hold(Currency.Crystal, 40);
        Records.StrategicTarget.GetMissionData(0)!.MissionInfo = new MissionInfo(MissionType.UseItem, Id(Currency.Crystal), 60);
        Click(GetSlot(Map, Pair), "button");

        // No frame runs between this payment and the reading of the label, so the text must be up
        // to date when the call returns. Of the goal of 60, 40 are spent: "40/60".
        Records.PayItem(Currency.Crystal, 40);

        var shown = Popups.Get<PopupRegionSelection>()!.Object.GetInChildren<StrategicTargetMissionView>()!;
        Assert.Equal("40/60", shown.Object.GetNamed<Label>("progressText").Text);
    }

    /// <summary>
    /// The price is due some time after the squad is confirmed. When it can't be paid by then, the
    /// page must close, the lobby must stay the current scene and both picks must remain in
    /// Preparation.
    /// </summary>
    [Fact]
    public void ASquadThatCannotBePaidStaysPreparedAndLetsThePlayerOut()
    {
        Click(OpenTeam(Pair), "confirmButton", times: 2);
        // Confirming hasn't charged anything yet, so emptying the power here makes the later
        // payment fail.
        Hold(Currency.Power, 0);
        Game.Run(2f);

        Assert.True(Game.System.Scene.IsCurrentScene<LobbyScene>());
        Assert.Equal((false, 2), (Popups.Has<TeamSelectPageView>(), Preparation.Troops.Count));
    }

    /// <summary>
    /// An async method runs on the caller's stack until it first has to wait, so the checks that
    /// come before the await see what was done in the very frame of the call. If payment and saving
    /// lay in different frames, a game closed between them would lose the price without a battle to
    /// return to.
    /// </summary>
    [Theory]
    [InlineData(ModeType.Defense, Currency.Power)]
    [InlineData(ModeType.Rift, Currency.RiftInfiltration)]
    public void ABattleIsSavedInTheFrameInWhichItIsPaid(ModeType mode, Currency price)
    {
        Inventory.Unlock.SetUnlock(Unlock.Rift_Infiltration);
        // Slot and squad go straight into Preparation, so no page or button takes part before the
        // entry is called.
        Preparation.SetInGameIndex(Solo);
        Preparation.SetSelectInGameCharacter(Game.System.TroopMaker.MakeCandidateCharacters(mode, 1));
        var (held, doors) = (Held(price), Game.System.EnterInGame);

        var entering = mode == ModeType.Defense ? doors.Defense.Enter() : doors.RiftInfiltration.EnterInGame(1, isFade: true);

        Assert.True(Held(price) < held);
        Assert.True(mode == ModeType.Defense ? Records.DefenseModeSetting.CanReconnect() : Records.RiftModeSetting.CanReconnect());
        // Lets the entry finish, so that its task isn't left running when the test ends.
        Game.Await(entering);
    }

    /// <summary>
    /// Clicks at 0, 0.2 and 0.7 seconds after the page has settled. The second comes 0.2 seconds
    /// after the first and must be ignored; the third comes 0.5 seconds after the second and
    /// counts, hence 1, 1, 2.
    /// </summary>
    [Theory]
    [InlineData("confirmButton")]
    [InlineData("rerollButton")]
    public void ADoubleClickAnswersOnlyThePairThatWasSeen(string button)
    {
        var page = OpenTeam(Pair);
        Game.Run(0.5f);

        // The clicks happen inside Select while the sequence is enumerated, so enumerating it a
        // second time would click again.
        Assert.Equal([1, 1, 2], new[] { 0.2f, 0.5f, 0.1f }.Select(pause =>
        {
            // Sends a real pointer click to the middle of the button on the screen. The Click
            // helper calls the handler directly, and there presses without a pause do count.
            Input.Click(ScreenBox.Of(page.Object.Find(button)!.Rect).Middle);
            Game.Run(pause);
            // One sum serves both cases: confirming adds to Troops while the roll count stays 0,
            // and rolling raises the roll count while no troop is picked.
            return Preparation.Troops.Count + Preparation.RerollCount;
        }));
    }

    [Fact]
    public void LeavingTheChoiceKeepsPicksAndCandidates()
    {
        var page = OpenTeam(Pair);
        Click(page, "confirmButton");
        // A text snapshot, because a kept reference would show the same object on both sides if
        // the lists were changed in place.
        var before = SerializeHelper.ToJson(new[] { Preparation.Troops, Preparation.CandidateTroops });
        Click(page, "backButton");
        Game.Run(0.3f);
        OpenTeam(Pair);

        // Shows that the pick was registered at all; without this the comparison below would also
        // hold for two empty squads.
        Assert.Single(Preparation.Troops);
        Assert.Equal(before, SerializeHelper.ToJson(new[] { Preparation.Troops, Preparation.CandidateTroops }));
    }

    /// <summary>
    /// Draws a candidate, leaves the page, then improves the troop behind it. The battle must keep
    /// the ability and prefix that were drawn, but take level and cyberware as they are when the
    /// squad sets out.
    /// </summary>
    [Fact]
    public void WhatIsBoughtAfterTheChoiceIsInTheBattle()
    {
        var page = OpenTeam(Solo);
        Click(page, "backButton");
        var drawn = Preparation.CandidateTroops[0];
        // Gives 9000 of every currency item, enough to pay for the levels and the part below.
        foreach (var row in Table.Items.Items.Where(static row => row.Type == ItemType.Currency))
            Inventory.AddItem(row.Id, 9000);
        Troops.AddExp(Troops.GetTroopData(drawn.DataId)!.GetExpForLevels(6), drawn.DataId);
        Assert.True(Troops.LevelUp(drawn.DataId, 6));
        var part = Troops.GetTroopData(drawn.DataId)!.CyberWareUnlockOrder[0];
        Assert.True(Troops.LevelUpCyberWare(drawn.DataId, part, 2));
        Game.Run(0.3f);

        Click(OpenTeam(Solo), "confirmButton", times: 2);
        Game.Run(2f);

        // Single also shows that the second press on confirmButton put no second troop into the
        // solo squad.
        var fighter = Records.DefenseModeSetting.CopyData.MyPlayerState.Troops.Single();
        Assert.Equal((drawn.AbilityId, drawn.PrefixNameId, 6), (fighter.AbilityId, fighter.PrefixNameId, fighter.Level));
        Assert.Equal(2, fighter.CyberWares.Single(it => it.Type == part).Level);
    }

    /// <summary>
    /// Uses up the free rolls and then the advertisements. The next press must change neither the
    /// roll count nor the item that pays for rolls. After the advertisement limit is told of an
    /// entry into battle, the same press rolls once, and the item still isn't touched.
    /// </summary>
    [Fact]
    public void ARefusedAdvertisementCostsNothingAndTheNextSquadGetsOneAgain()
    {
        Preparation.DataRefresh();
        for (var i = 0; i < Preparation.FreeRerollCountPerDay; i++)
            Preparation.IncreaseRerollCount(ReadyEnterInGameDataController.RerollType.Free);
        Preparation.RemoveEnterInGameUserData();
        while (Records.AdsLimit.CanAds(AdsLimitType.TroopReroll))
            Records.AdsLimit.ShowAds(AdsLimitType.TroopReroll);
        // With 500 in hand a wrongly charged roll would show as a smaller count, and wouldn't
        // merely fail for lack of the item.
        Inventory.AddItem(Preparation.RerollCostItemId, 500);
        var held = Inventory.GetItemCount(Preparation.RerollCostItemId);
        var page = OpenTeam(Pair);

        Click(page, "rerollButton");
        Assert.Equal((0, held), (Preparation.RerollCount, Inventory.GetItemCount(Preparation.RerollCostItemId)));

        Records.AdsLimit.OnEnterInGame();
        Click(page, "rerollButton");
        Assert.Equal((1, held), (Preparation.RerollCount, Inventory.GetItemCount(Preparation.RerollCostItemId)));
    }

    /// <summary>
    /// Compares the first two sure rewards of each region with what a victory that isn't the first
    /// one pays.
    /// </summary>
    [Fact]
    public void NoVictoryPaysLessThanItsRegionPromises()
    {
        foreach (var region in Table.DefenseWorldsReward.Items)
        {
            var paid = region.GetRandomRewardItem(100f, 0f, firstClear: false);
            // InRange includes both ends: a promise of 50 passes with 50 or 60 paid and fails with
            // 40, and a promise of 0 fails by itself. Single fails if the item is missing from the
            // payment or split into two entries.
            Assert.All(region.GetSureRewards()[..2], promised => Assert.InRange(promised.Count, 1, paid.Single(it => it.Id == promised.Id).Count));
        }
    }

    /// <summary>
    /// Three presses on raidButton must charge one cost and close the popup. The slot then shows a
    /// countdown, which has to vanish when the waiting time is over, without a click.
    /// </summary>
    [Fact]
    public void ARaidIsPaidOnceAndItsSlotOpensAgainByItself()
    {
        BeRich();
        Learn(Technology.RaidOpsUnlock);
        Records.Raid.SetClearRegionIndex(Solo);
        Records.Profile.SetLevel(20); // so that the raid brings no new level, and with it power
        // Removes what the preparations above may have opened, so that the map's slot is pressed
        // with nothing left over.
        Popups.AllClear();
        Game.Run(0.3f);
        var (power, cost) = (Held(Currency.Power), World.GetIndexToInGameInfo(Solo).TotalCostCount);
        Click(GetSlot(Map, Solo), "button");
        Click(Popups.Get<PopupRegionSelection>()!, "raidButton", times: 3);
        Game.Run(0.3f);

        var clock = GetSlot(Map, Solo).Object.GetNamed<Label>("countdown");
        Assert.Equal((power - cost, false, true), (Held(Currency.Power), Popups.Has<PopupRegionSelection>(), clock.Object.IsActive));
        // One minute beyond the configured wait; a single frame must then be enough to hide the
        // countdown.
        Now = Now.AddMinutes(Table.Config.GetIntData("HotSpotWaitTimeM") + 1);
        Game.Step();
        Assert.False(clock.Object.IsActive);
    }

    /// <summary>
    /// Takes four things for advertisements in turn: rolls on the team page, a raid, a shorter rest
    /// for its slot and another region. Power and crystals are noted before the first of them and
    /// compared after the last.
    /// </summary>
    [Fact]
    public void AdvertisementsBuyARollARaidItsRestAndAnotherRegion()
    {
        Learn(Technology.RaidOpsUnlock);
        Records.Profile.SetLevel(20);
        Records.Raid.SetClearRegionIndex(Solo);
        var page = OpenTeam(Pair);
        var (power, crystals) = (Held(Currency.Power), Held(Currency.Crystal));
        Click(page, "rerollButton", times: 2);
        Assert.Equal((2, 0), (Preparation.RerollCount, Preparation.PayRerollCount));
        Popups.AllClear();

        Game.System.EnterInGame.Defense.EnterInGame(Solo, TryInGameType.RaidAds);
        Popups.AllClear();
        Game.Run(0.3f);
        var restsUntil = World.GetIndexToHotSpotUserData(Solo).LockUntilTime;
        Click(GetSlot(Map, Solo), "button");
        Click(Popups.Get<PopupAccel>()!, "accelAdsButton");
        // The lock time counts in seconds and the setting in minutes: a setting of 30 would move
        // the end forward by 1800.
        Assert.Equal(restsUntil - (60 * Table.Config.GetIntData("AccelTimeM_Ads")), World.GetIndexToHotSpotUserData(Solo).LockUntilTime);

        Click(Map, "ConflictZone");
        var popup = Popups.Get<PopupRefreshConflictZone>()!;
        Click(GetSlot(popup, Pair), "button");
        Click(popup, "adsButton");
        // The Pair slot starts with region 2, so another number means that the region was
        // exchanged.
        Assert.NotEqual(2, World.GetIndexToHotSpotUserData(Pair).RegionIndex);
        // Not an exact comparison, because a raid may bring something in; a charge would push one
        // of the two below its start.
        Assert.True(Held(Currency.Power) >= power && Held(Currency.Crystal) >= crystals);
    }

    /// <summary>
    /// The research is begun, the game restarted and the clock set a day ahead, so the evolution
    /// has to be read from what was saved and be finished by the time the squad sets out.
    /// </summary>
    [Fact]
    public void ResearchOutlastsARestartAndGoesIntoTheNextBattle()
    {
        Learn(Technology.RaidOpsUnlock);
        var row = Table.Mutation.ItemMap[MutationType.HeightenAggression];
        Assert.True(Records.Lab.LevelUp(row.ID) && Records.Lab.Evolution(row.SubType));

        Restart();
        Now = Now.AddDays(1);
        Game.Await(LobbyScene.Open());
        Click(OpenTeam(Solo), "confirmButton");
        Game.Run(2f);

        var squad = Records.DefenseModeSetting.CopyData.MyPlayerState;
        var mutation = squad.MutationPool.Single(it => it.Type == row.ID);
        Assert.Equal((1, row.SubType), (mutation.Level, mutation.SubTypes.Single()));
        Assert.Contains(squad.WorkshopTechnologies, it => it.Id == Technology.RaidOpsUnlock);
    }

    /// <summary>
    /// Without power the entry raises an alert, and confirming it must bring a shop to the top: the
    /// general one while power is on sale there, otherwise the power shop.
    /// </summary>
    [Fact]
    public void WhoLacksPowerIsLedToWhereItIsSold()
    {
        Hold(Currency.Power, 0);
        Game.System.EnterInGame.Defense.EnterInGame(Solo, TryInGameType.Exploration);
        Click(Popups.Get<PopupAlert>()!, "confirmButton");
        Game.Run(0.3f);

        Assert.IsType(CurrencyMenuView.IsPowerOnSale() ? typeof(PopupShop) : typeof(PopupPowerShop), Popups.Top);
    }

    [Fact]
    public void PowerThatIsSoldOutIsOfferedAgainAfterMidnight()
    {
        // One minute before the next midnight, so that the two minutes added below cross into a
        // new day.
        Now = Now.Date.AddDays(1).AddMinutes(-1);
        Game.Await(LobbyScene.Open());
        foreach (var shop in new[] { ShopType.Daily, ShopType.Power })
        {
            for (var i = 0; i < Records.Shop.GetShopDataList(shop).Length; i++)
            {
                // Buys each offer until it is refused. The power is set to 0 before every try,
                // including the refused one, so none is held when the loops are done.
                do
                    Hold(Currency.Power, 0);
                while (Records.Shop.Buy(shop, i, isAds: true));
            }
        }
        Popups.AllClear();

        Game.System.EnterInGame.Defense.EnterInGame(Solo, TryInGameType.Exploration);
        // The power is lacking but there is nothing left to sell, so no alert may lead to a shop.
        Assert.False(Popups.Has<PopupAlert>());
        Now = Now.AddMinutes(2);
        Game.System.EnterInGame.Defense.EnterInGame(Solo, TryInGameType.Exploration);

        Assert.True(Popups.Has<PopupAlert>());
    }

    [Fact]
    public void AnotherRegionCostsItsCrystalsOnce()
    {
        Hold(Currency.Crystal, 100);
        Click(Map, "ConflictZone");
        var popup = Popups.Get<PopupRefreshConflictZone>()!;
        // No slot is chosen yet, so this press must cost nothing.
        Click(popup, "costButton");
        Assert.Equal(100, Held(Currency.Crystal));

        Click(GetSlot(popup, Pair), "button");
        Click(popup, "costButton", times: 2);

        // One exchange costs 30. Two presses that both counted would leave 40.
        Assert.Equal(70, Held(Currency.Crystal));
        Assert.InRange(World.GetIndexToHotSpotUserData(Pair).RegionIndex, 4, 8);
    }

    /// <summary>
    /// An unanswered or cancelled question leads back into the battle; a confirmed one ends it. The
    /// clicks go to fixed places on the screen, so that a double click on GiveUp is tried as a
    /// player would make it.
    /// </summary>
    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, true)] // by a double click
    [InlineData(true, true, false)]
    public void ABrokenOffBattleGoesOnUnlessHeGivesItUpAndMeansIt(bool isGivenUp, bool isMeant, bool goesOn)
    {
        var battle = TestEntry.ForDefense(new TestSetup { Squad = ["RifleMan"] }).DefenseModeSettings!;
        battle.State = ModeState.Playing;
        battle.ReconnectCountByStage[1] = 100; // however often that has happened
        Records.DefenseModeSetting.Save(battle);
        // Not awaited, because the popup that it raises is answered by the steps below. Going back
        // must not remove that popup.
        Records.DefenseModeSetting.Reconnect().Forget();
        Popups.Back();
        Game.Run(0.5f);

        if (isGivenUp)
        {
            var button = ScreenBox.Of(Popups.Get<PopupReconnect>()!.Object.Find("GiveUp")!.Rect);
            // Five units inside the right edge. The second press of a double click falls on the
            // same spot, now with the question above it, and must not count as its confirmation.
            var rightEnd = button.Middle with { X = button.Max.X - 5f };
            Input.Click(rightEnd);
            Game.Run(0.3f);
            Assert.Contains(LocalizationManager.L("give_up_ask_resume"), ObjectTree.Current.FindAll<Label>().Select(static label => label.Text));
            if (isMeant)
                Popups.Get<PopupAlert>()!.OnClickConfirm();
            else
                Input.Click(rightEnd);
            Game.Run(0.5f);
        }
        // Runs for both cases that go on: the popup must still be there after the double click,
        // and Ok resumes the battle.
        if (!isMeant)
            Click(Popups.Get<PopupReconnect>()!, "Ok");
        Game.Run(0.5f);

        Assert.Equal((goesOn, goesOn), (Game.System.Scene.IsCurrentScene<InGameDefenseScene>(), Records.DefenseModeSetting.IsPlaying));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0)]
    public void TheRiftsDoorLooksOpenToWhoeverHasATicket(int tickets)
    {
        // Pays away the surplus: with 2 held and 1 wanted it pays 1. The popup must open in both
        // cases, and its button alone tells them apart.
        Inventory.PayItem(Currency.RiftInfiltration, Held(Currency.RiftInfiltration) - tickets);

        Game.Await(Popups.GetOrSpawn<PopupRiftInfiltration>()!.Show(1));

        Assert.Equal(tickets > 0, Popups.Get<PopupRiftInfiltration>()!.Object.GetNamed<CustomButton>("Enter").Interactable);
    }

    /// <summary>
    /// The lobby isn't opened again after the date changes, so the one that is running has to
    /// notice the new day and hand out the tickets.
    /// </summary>
    [Fact]
    public void TheRiftsTicketsComeOvernightInTheOpenLobby()
    {
        Inventory.Unlock.SetUnlock(Unlock.Rift_Infiltration);
        Inventory.PayItem(Currency.RiftInfiltration, Held(Currency.RiftInfiltration));
        Game.Run(0.1f);

        Now = Now.AddDays(1);
        Game.Run(0.1f);

        Assert.Equal(2, Held(Currency.RiftInfiltration));
    }

    /// <summary>
    /// The player owns two troops here, yet the first battle takes a fixed squad of one Rifleman in
    /// region 1 and leaves the power alone.
    /// </summary>
    [Fact]
    public void TheFirstBattleIsFreeAndAlwaysTheSame()
    {
        var power = Held(Currency.Power);
        Game.System.EnterInGame.Defense.EnterFirst().Forget();
        Game.Run(0.5f);

        var battle = Records.DefenseModeSetting.CopyData;
        Assert.Equal((power, 1, Rifleman), (Held(Currency.Power), battle.RegionIndex, battle.MyPlayerState.Troops.Single().DataId));
    }

    /// <summary>
    /// Works for the map and for the exchange popup alike, as both name their slots Region_1,
    /// Region_2 and so on.
    /// </summary>
    private static EnterRegionButton GetSlot(BaseView view, int index) => view.Object.GetNamed<EnterRegionButton>($"Region_{index}");

    /// <summary>
    /// Calls the button's handler directly, with no frame between repeated presses, so nothing that
    /// depends on passing time can tell them apart. A name that isn't found ends in a null
    /// reference.
    /// </summary>
    private static void Click(BaseView view, string name, int times = 1)
    {
        var button = view.Object.Find(name)!.GetInChildren<CustomButton>()!;
        for (var i = 0; i < times; i++)
            button.OnPointerClick(null);
    }

    /// <summary>
    /// Skips the map and the region popup. The page must exist as soon as EnterInGame returns,
    /// since no frame is run here, and nothing is charged yet.
    /// </summary>
    private TeamSelectPageView OpenTeam(int slot)
    {
        Game.System.EnterInGame.Defense.EnterInGame(slot, TryInGameType.Exploration);
        return Popups.Get<TeamSelectPageView>()!;
    }
}
