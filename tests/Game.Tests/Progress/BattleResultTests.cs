/*
 * Follows a battle from its result into the records: pay for a win or a defeat, the next region on
 * the map, raids, and battles that were broken off. Most tests give the result straight to Records
 * or World and don't play the battle. Slot and region are different numbers: a slot keeps its
 * index while the region it shows is replaced after a win, so pay has to be read before the slot
 * moves on. Rules that depend on chance are checked over many rounds, against a range where one is
 * needed. For broken-off battles a saved setting is prepared, the game restarted and the battle
 * then resumed or settled.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Game.Tests;

public class BattleResultTests : ProgressTest
{
    /// <summary>
    /// Shared by the rows of the defeat test, so it has to stay empty.
    /// </summary>
    private static readonly Dictionary<int, float> NoDrops = [];

    /// <summary>
    /// Looked up anew at each use, so it stays right after a restart.
    /// </summary>
    private int Exp => Troops.GetTroopData(Rifleman)!.Exp;

    [Fact]
    public void AVictoryPaysLocksTheSlotAndDealsAnotherRegion()
    {
        // Read before the win, because slot 1 shows another region afterwards.
        var pay = World.GetIndexToInGameInfo(1).RewardTableData;
        // Fractions are dropped: 2.5 pays 2 and 0.5 pays nothing.
        var drops = new Dictionary<int, float> { [Id(Currency.Superconductor)] = 2.5f, [Id(Currency.VoidFactor)] = 0.5f };

        Records.ClearDefenseWorldRegion(1, [Rifleman], 0f, drops);
        Restart();

        Assert.Equal((pay.Exp, pay.CostPower, 2, 0), (Exp, Records.Profile.Exp, Held(Currency.Superconductor), Held(Currency.VoidFactor)));
        Assert.True(World.IsClearHotSpot(1, 1) && Records.Raid.IsClearRegion(1));
        // Regions 1 to 3 are on the map at the start, so the new one must come from 4 to 8.
        Assert.InRange(World.GetIndexToInGameInfo(1).RegionIndex, 4, 8);
        Assert.False(World.IsActiveHotSpot(1));
        // The won slot is locked for exactly this time and opens without a restart.
        Now = Now.AddMinutes(Table.Config.GetIntData("HotSpotWaitTimeM"));
        Assert.True(World.IsActiveHotSpot(1));

        ClickThrough(Records.CheckEnterLobby());
        Assert.True(Inventory.Unlock.IsUnlock(Unlock.WorkShop, false));
    }

    [Theory]
    [InlineData(-1, 2)]
    [InlineData(Shielder, 1)]
    public void AVictoryOfTwoCountsForEach(int asked, int progress)
    {
        // A target of 9 can't be reached here, so the mission isn't finished and its count can be
        // read.
        var mission = Records.StrategicTarget.GetMissionData(0)!;
        (mission.MissionInfo, mission.CurrentCount) = (new MissionInfo(MissionType.CompleteExpeditionWithTwoOrMore, asked, 9), 0);

        Win(2, Rifleman, Shielder);

        Assert.Equal(progress, mission.CurrentCount);
    }

    /// <summary>
    /// The shares fit 0.3 + (won + waves) / stages, at most 1. Two of four stages and half the
    /// waves give 0.3 + 2.5 / 4 = 0.925; three give 1.175, cut to 1. With no stages or an unusable
    /// wave share, 0.3 is left.
    /// </summary>
    [Theory]
    [InlineData(2, 4, 0.5f, 0.925f)]
    [InlineData(3, 4, 0.5f, 1f)]
    [InlineData(2, 0, 0.5f, 0.3f)] // a region whose file is gone
    [InlineData(0, 4, float.NaN, 0.3f)]
    public void ADefeatPaysByHowFarItCame(int won, int stages, float waves, float share)
    {
        var pay = World.GetIndexToInGameInfo(2).RewardTableData;
        Hold(Currency.Metal, 0);

        Records.FailDefenseWorldRegion(2, [Rifleman], waves, won, stages, 0f, NoDrops);

        Assert.Equal((int)(share * pay.Exp), Exp);
        // Even a poor defeat brings some metal, and none brings more than the upper end of the
        // range.
        Assert.InRange(Held(Currency.Metal), 1, pay.MetalRangeCount[1]);
        // The slot stays open for another try, and the region counts as neither won nor new.
        Assert.True(World.IsActiveHotSpot(2) && !World.IsClearHotSpot(1, 2) && !World.IsFirstHotSpot(1, 2));
    }

    [Fact]
    public void AnotherRegionCostsCrystalsOnlyWhenItComes()
    {
        // A refresh costs 30. Slot 0 gets no other region and must cost nothing, slot 1 takes 30,
        // and the 29 left are one too few for slot 2.
        Hold(Currency.Crystal, 59);

        Assert.False(World.RefreshConflictZone(0, isAds: false));
        Assert.True(World.RefreshConflictZone(1, isAds: false));
        Assert.False(World.RefreshConflictZone(2, isAds: false));

        Assert.Equal(29, Held(Currency.Crystal));
        // At the start each slot shows the region of its own number, so a difference marks the one
        // that was replaced.
        Assert.Equal([true, false, true, true], World.GetHotSpotUserData().Select(slot => slot.RegionIndex == slot.Index));
    }

    /// <summary>To a player who takes new regions in order and goes back to the last ones meanwhile, or takes any.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void TheMapLeadsOnToANewRegion(int world, bool takesAny)
    {
        var isNew = new List<bool>();
        // The next region is a matter of chance, so sixty lives are played to make the share of
        // new regions steady.
        for (var life = 0; life < 60; life++)
        {
            World.SetDefenseWorldId(world);
            var won = new HashSet<int>();
            // Region 0 isn't played, so a life ends when all the others are won.
            while (won.Count < World.DefenseWorldTable!.InGameInfo.Count - 1)
            {
                var next = World.GetHotSpotUserData()[1..]
                    .MinBy(slot => Rank(takesAny ? Dice.Range(1, 9) : slot.RegionIndex, won.Contains(slot.RegionIndex)))!;
                // Add tells whether the region was new. A known one is played only when no slot
                // shows a new one.
                isNew.Add(won.Add(next.RegionIndex));
                World.ClearHotSpot(next.Index);
            }
        }
        // At least 95 of 100 battles must be in a region not yet won in that life.
        Assert.InRange(isNew.Count(static it => it), isNew.Count * 0.95, isNew.Count);

        // New regions come first, lowest number first, and won ones after them, highest first: a
        // won 7 ranks 93, before a won 3 with 97.
        static int Rank(int region, bool isKnown) => isKnown ? 100 - region : region;
    }

    /// <summary>With the weights that a player really had, when six were won and the map showed three of them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ProgressOfAnEarlierVersionLeadsOnToo(bool isBySearch)
    {
        var slots = World.GetHotSpotUserData();
        // Slot 1 is pointed at each region in turn, so six are won in order whatever the map would
        // deal.
        for (var region = 1; region <= 6; region++)
        {
            slots[1].RegionIndex = region;
            World.ClearHotSpot(1);
        }
        // The position in the list is the region. Region 7, the next new one, weighs 42 against
        // 271 for region 2, so a plain draw by these weights would mostly go back.
        foreach (var (region, weight) in new[] { 0, 46, 271, 136, 1, 46, 1, 42, 0 }.Index())
            World.GetHotSpotInfoList(region).Ratio = weight;
        (slots[1].RegionIndex, slots[2].RegionIndex, slots[3].RegionIndex) = (5, 3, 1);
        // The weights must go through a save and a restart, as those of a returning player do.
        Game.Await(World.SaveToLocal());
        Restart();

        if (isBySearch)
            World.RefreshConflictZone(2, isAds: true);
        else
            World.ClearHotSpot(2);

        // Slot 2 showed region 3. Both ways of replacing it must lead to 7, the first region not
        // won.
        Assert.Equal(7, World.GetIndexToHotSpotUserData(2).RegionIndex);
    }

    /// <summary>He will play there for weeks, and some enemies that he needs live in one region alone.</summary>
    [Fact]
    public void AWorldThatIsWonGoesOnShowingAllItsRegions()
    {
        World.SetDefenseWorldId(Table.DefenseWorlds.Items[^1].Id);
        var shown = new HashSet<int>();
        for (var battle = 0; battle < 200; battle++)
        {
            var slots = World.GetHotSpotUserData()[1..];
            // The first hundred battles are for winning the world; what the map shows is counted
            // only after them.
            if (battle >= 100)
                shown.UnionWith(slots.Select(static slot => slot.RegionIndex));
            // The slots are won in turn, so each of them keeps being dealt a region.
            World.ClearHotSpot(slots[battle % slots.Count].Index);
        }
        Assert.Equal(Enumerable.Range(1, 8), shown.Order());
    }

    [Fact]
    public void RaidsComeBackOnceADayWhateverTheClockDoes()
    {
        Learn(Technology.RaidOpsUnlock);
        // The region isn't won yet, so this raid must do nothing.
        Records.Raid.UseRaid(1);
        Assert.Equal(0, Exp);

        // The region's experience is shared among all troops, so one troop gets only its part.
        var (exp, stock) = (World.GetIndexToInGameInfo(1).RewardTableData.Exp / Troops.TroopCount, Records.Raid.AvailablePowerCount);
        Records.Raid.SetClearRegionIndex(1);
        Records.Raid.SetClearRegionIndex(2);
        Records.Raid.UseRaid(1);
        Assert.Equal(exp, Exp);
        // A raid on the day before and the return to today must not refill the stock; both raids
        // stay used.
        Now = Now.AddDays(-1);
        Records.Raid.UseRaid(2);
        Now = Now.AddDays(1);
        Restart();
        Assert.Equal(stock - 2, Records.Raid.AvailablePowerCount);

        Now = Now.AddDays(1);
        Restart();
        Assert.Equal(stock, Records.Raid.AvailablePowerCount);

        for (var region = 1; region < World.DefenseWorldTable!.InGameInfo.Count; region++)
            Records.Raid.SetClearRegionIndex(region);
        // Runs once more than there are raids left, so the last call meets an empty stock and must
        // not push it below zero.
        for (var left = Records.Raid.AvailableCount; left >= 0; left--)
            Records.Raid.UseRaid(1);
        Assert.Equal((0, false), (Records.Raid.AvailableCount, Records.Raid.CanRaid(1)));
    }

    [Fact]
    public void TwoQuickRaidsLevelTheBaseOnceAndOnlyAfterTheirRewardsWereSeen()
    {
        var popups = Game.System.Popup;
        Learn(Technology.RaidOpsUnlock);
        Records.Profile.SetLevel(10);
        // One point short of the next level, so either raid alone would be enough to raise the
        // base.
        Records.Profile.AddExp(Records.Profile.LevelUserTable.MaxExp - 1);
        foreach (var region in new[] { 1, 2 })
        {
            // Both raids are used before the game runs at all, so their popups have to queue.
            Records.Raid.SetClearRegionIndex(region);
            Records.Raid.UseRaid(region);
        }

        for (var shown = 0; shown < 2; shown++)
        {
            Game.Run(5f);
            // While a reward is on show the level must still be 10, though the experience for 11
            // is already there.
            Assert.Equal((1, true, 10), (popups.GetPopupCount(), popups.Has<PopupReward>(), Records.Profile.Level));
            popups.Back();
        }
        Game.Run(5f);
        Assert.Equal((1, true, 11), (popups.GetPopupCount(), popups.Has<PopupBaseLevelUp>(), Records.Profile.Level));
        popups.Back();
        Game.Run(1f);
        // The second raid must not bring a second level-up popup.
        Assert.Equal(0, popups.GetPopupCount());
    }

    [Fact]
    public void ABrokenOffBattleIsPaidOnceAsLost()
    {
        Records.ReadyEnterInGame.SetSelectInGameCharacter([new Troop { DataId = Rifleman }]);
        var battle = new EnterInGameDefenseData(Records).DefenseModeSettings!;
        (battle.State, battle.ModeTableId, battle.Index, battle.RegionIndex, battle.Stage) = (ModeState.Playing, 1, 2, 2, 2);
        battle.MyPlayerState.DropItem.Items = new() { [Id(Currency.Superconductor)] = 3, [Id(InGameItem.SquadMod)] = 1 };
        Records.DefenseModeSetting.Save(battle);
        // The battle is changed after the save. The three superconductors paid below show that the
        // save doesn't depend on this list.
        battle.MyPlayerState.DropItem.Items.Clear();
        Restart();
        Assert.True(Records.DefenseModeSetting.CanReconnect());

        battle = Records.DefenseModeSetting.CopyData;
        // With the reconnects used up, Reconnect settles the battle as lost and doesn't go back
        // into it.
        battle.ReconnectCountByStage[1] = Table.Config.GetIntData("MaxReconnectCount");
        Records.DefenseModeSetting.Save(battle);
        ClickThrough(Records.DefenseModeSetting.Reconnect());
        // The second Reconnect after a restart must find nothing left to pay.
        Restart();
        ClickThrough(Records.DefenseModeSetting.Reconnect());

        // Goods found in battle are kept after a defeat, but the squad mod belongs to the battle
        // and never reaches the inventory.
        Assert.Equal((3, 0), (Held(Currency.Superconductor), Inventory.GetItemCount(Id(InGameItem.SquadMod))));
        Assert.InRange(Exp, 1, World.GetIndexToInGameInfo(2).RewardTableData.Exp);
    }

    /// <summary>Mending its index must not make it one of this version.</summary>
    [Fact]
    public void ABattleOfAnotherVersionIsNotOffered()
    {
        Records.DefenseModeSetting.Save(new DefenseModeSettings { State = ModeState.Playing, ModeTableId = 1, Index = 99 });
        // The stored text is read directly below, so the save gets a moment to be written.
        Game.Run(0.1f);
        var key = Records.DefenseModeSetting.GetPath();
        var saved = PlayerServices.Preferences.GetString(key);
        // Replace changes nothing when the text isn't found, so this relies on the version being
        // stored in just this form.
        PlayerServices.Preferences.SetString(key, saved.Replace($"\"Version\":\"{Application.Version}\"", "\"Version\":\"0.1\""));

        Restart();

        Assert.False(Records.DefenseModeSetting.IsPlaying);
    }

    [Fact]
    public void ABrokenOffBattleGoesOnAtItsStage()
    {
        Records.ReadyEnterInGame.SetSelectInGameCharacter([new Troop { DataId = Rifleman }]);
        var battle = new EnterInGameDefenseData(Records).DefenseModeSettings!;
        (battle.State, battle.ModeTableId, battle.Index, battle.RegionIndex, battle.Stage) = (ModeState.Playing, 1, 2, 2, 2);
        Records.DefenseModeSetting.Save(battle);
        Restart();

        Records.DefenseModeSetting.Resume();
        Game.Run(3f);

        var mode = Game.System.GetInGameMode<InGameModeDefense>()!;
        // The battle must start at the saved stage 2, not at the first.
        Assert.Equal(2, mode.CurrentStageNum);
        Records.DefenseModeSetting.Save(mode);
        Restart();
        var saved = Records.DefenseModeSetting.CopyData;
        // The resume was counted for stage 2, and the rover is back at full health.
        Assert.Equal((ModeState.Playing, 1, 1f), (saved.State, saved.ReconnectCountByStage[2], saved.MyPlayerState.Rcr.HpRatio));
    }

    [Fact]
    public void ABrokenOffRunInTheRiftPaysStagesWavesAndFinds()
    {
        var rift = Table.RiftInfiltration.Items[0];
        // Two stages past the reference stage and ten waves, so each part of the pay below has a
        // factor of its own.
        var run = new EnterInGameRiftInfiltrationData(Records).RiftInfiltrationModeSettings!;
        (run.State, run.ModeTableId, run.Stage, run.TotalWave) = (ModeState.Playing, rift.Id, rift.ReferenceStage + 2, 10);
        (run.AddJackpotBonusPer, run.RiftStoneCount) = (40, 2);
        run.ExcavationItemList = [new(Id(Currency.Metal), 7), new(Id(InGameItem.SquadMod), 1)];
        Records.RiftModeSetting.Save(run);
        Hold(Currency.Metal, 0);

        ClickThrough(Records.RiftModeSetting.GiveUp());
        Restart();

        // Stages up to the reference pay the first rate, the two beyond it the second, each wave
        // its own, and the 7 metal found come on top.
        Assert.Equal((rift.BaseMetal_1[0] * rift.ReferenceStage) + (rift.BaseMetal_2[0] * 2) + (rift.BaseMetal_2[1] * 10) + 7,
            Held(Currency.Metal));
        Assert.Equal((20f, 0), (Records.RiftInfiltration.GetJackpotBonusPer(rift.Id), Inventory.GetItemCount(Id(InGameItem.SquadMod))));
    }

    [Fact]
    public void OnlyTheFirstJackpotIsSure()
    {
        var (rift, draws) = (Records.RiftInfiltration, Table.Config.GetIntData("FirstRiftInfiltrationJackpotCount"));
        // The list forces every draw before the last is looked at: the jackpot must have come by
        // the configured count.
        Assert.True(Enumerable.Range(0, draws).Select(_ => Draw()).ToList()[^1]);

        rift.ResetJackpotBonusPer(1, isSave: true);
        // After the reset no draw is sure any more, and at most 10 of 100 may hit.
        Assert.InRange(Enumerable.Range(0, 100).Count(_ => Draw()), 0, 10);

        bool Draw() => rift.GetRouletteItemAndResultItem(1, 500, out _) is { IsJackpot: true };
    }

    [Fact]
    public void RerollsAreFreeThenForABroadcastThenDearer()
    {
        var ready = Records.ReadyEnterInGame;
        ready.DataRefresh();
        var rolls = new List<string>();
        while (ready.HasRemainRerollCount)
        {
            // Kind and price are noted before the reroll, since the count that they depend on goes
            // up with it. A paid one is written as a multiple of the base cost.
            var kind = ready.GetCurrentRerollType();
            rolls.Add(kind == ReadyEnterInGameDataController.RerollType.Pay
                ? $"{ready.RerollCostCount / Table.Config.GetIntData("TroopRerollCostCount")}" : $"{kind}");
            ready.IncreaseRerollCount(kind);
            // The count must survive a restart, or the free reroll would come back each time.
            Restart();
        }
        Assert.Equal(["Free", "Ads", "1", "2"], rolls.Take(4));

        ready.RemoveEnterInGameUserData();
        ready.DataRefresh();
        // The count starts again with a new choice, but the free reroll stays on record as used.
        Assert.Equal((0, 1), (ready.RerollCount, ready.TotalUsingFreeRerollCount));
    }
}
