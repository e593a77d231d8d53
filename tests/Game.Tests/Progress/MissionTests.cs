/*
 * Checks how missions are counted, saved and paid, and how finishing them opens the next world.
 * Most tests plant a mission with Ask in the first place of the current strategic target, act
 * through a report, a won region or an ordinary controller call, and read its CurrentCount. Others
 * spoil saved records and call Restart to see what loading makes of them. Claims that open popups
 * go through ClickThrough, because the popups must be closed before the claims can finish.
 */
using Helper.Mission;
using UserData;

namespace Quarnel.Game.Tests;

public class MissionTests : ProgressTest
{
    private StrategicTargetUserDataController Targets => Records.StrategicTarget;

    /// <summary>
    /// Ask sets a target of 10, so a report of 99 stops at 10 and one of -3 leaves 0. An asked
    /// value of -1 accepts monster 5003, while 5003 rejects 5004. A grade is a minimum: where 102
    /// is asked, 104 counts and 101 doesn't.
    /// </summary>
    [Theory]
    [InlineData(MissionType.MonsterKill, -1, 5003, 3, 3)]
    [InlineData(MissionType.MonsterKill, 5003, 5004, 3, 0)]
    [InlineData(MissionType.MonsterKill, 5003, 5003, 99, 10)]
    [InlineData(MissionType.MonsterKill, 5003, 5003, -3, 0)]
    [InlineData(MissionType.GradeMonsterKill, 102, 104, 3, 3)]
    [InlineData(MissionType.GradeMonsterKill, 102, 101, 3, 0)]
    [InlineData(MissionType.TotalTroopLevelUp, -1, Rifleman, 3, 0)] // measured, and nobody has a level
    public void ReportsCountForTheMissionsTheyFit(MissionType type, int asked, int reported, int count, int progress)
    {
        var mission = Ask(type, asked);
        Report(type, reported, count);
        Assert.Equal(progress, mission.CurrentCount);
    }

    /// <summary>
    /// A new player stands in world 1, so winning slot 0 advances the mission that names 1 and
    /// leaves the one that names 2 at 0.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 0)]
    public void AWorldThatIsWonMeetsTheMissionThatNamesIt(int world, int progress)
    {
        var mission = Ask(MissionType.MainWorldClear, world);
        Win(0, Rifleman);
        Assert.Equal(progress, mission.CurrentCount);
    }

    [Fact]
    public void WhoStoodBeyondTheEndOfAShortenedChainHasDoneItAll()
    {
        // Index counts from 0, so this lies beyond the chain. It has to be saved, because the
        // restart reads only what was stored and it is the loading that must cope with it.
        Targets.Data.Index = Targets.StrategicTargetCount + 1;
        Game.Await(Targets.SaveToLocal());

        Restart();

        Assert.True(Targets is { LastStrategicTarget: true, IsAllClear: true });
        Assert.True(Inventory.Unlock.IsUnlock(Unlock.MainWorld));
    }

    [Fact]
    public void WhatTheTableAsksLessOfIsEasierForWhoIsAtItToo()
    {
        // The saved mission asks twice what the table does and is one past the table's count. If
        // the table asks 5, the record says 6 of 10, and after loading it must say 5 of 5.
        var (mission, asked) = (Targets.GetMissionData(2)!, Targets.CurrentStrategicTarget.MissionInfoList[2]);
        (mission.MissionInfo, mission.CurrentCount) = (asked with { Count = asked.Count * 2 }, asked.Count + 1);
        Game.Await(Targets.SaveToLocal());

        Restart();

        mission = Targets.GetMissionData(2)!;
        Assert.Equal((asked, asked.Count), (mission.MissionInfo, mission.CurrentCount));
    }

    /// <summary>
    /// Nothing is reported by hand here: each deed is an ordinary call, and that call itself has to
    /// move the mission. The deeds run in order on one player, so each starts from what the earlier
    /// ones left behind.
    /// </summary>
    [Fact]
    public void WhatIsDoneInTheLobbyCountsAtOnce()
    {
        const int Mat = 3001;
        var (metal, lab) = (Id(Currency.Metal), Records.Lab);
        BeRich();
        Troops.AddExp(1_000_000, Rifleman);
        World.SetDefenseWorldId(2);
        Records.Colony.StartColony();
        var mutation = Table.Mutation.ItemMap[lab.GetMutationList()[0].Type];
        (MissionType Type, int Value, Action Do)[] deeds =
        [
            (MissionType.UseItem, metal, () => Records.PayItem(Currency.Metal, 1)),
            (MissionType.ItemGet, metal, () => Inventory.AddItem(metal, 1)),
            (MissionType.ItemGet, Mat, () => Inventory.AddItem(Mat, 1)),
            (MissionType.TotalLevelOfOwnedWeapons, Rifleman, ImproveTheRifle),
            (MissionType.PrimaryWeaponLevel, Rifleman, ImproveTheRifle),
            (MissionType.LevelUpMutation, -1, () => lab.LevelUp(mutation.ID)),
            (MissionType.TotalLabCount, -1, () => Evolve(mutation.SubTypes[0])),
            (MissionType.TotalMutationFinalUpgrade, -1, () => Evolve(mutation.SubTypes[^1])),
            (MissionType.TotalTroopLevelUp, -1, () => Troops.LevelUp(Rifleman, 1)),
            (MissionType.TotalLevelCyberWare, Rifleman, ImproveAPart),
            (MissionType.SingleLevelCyberWare, Rifleman, ImproveAPart),
            (MissionType.ColonyObtainReward, -1, () => Records.Colony.ObtainItems(passedTime: 0)),
        ];
        foreach (var (type, value, act) in deeds)
        {
            var mission = Ask(type, value);
            // Missions about levels and totals may not begin at zero. PrimaryWeaponLevel, for one,
            // comes after the rifle has been improved once. The present state is measured first,
            // so that only a rise caused by the deed passes.
            mission.RefreshCurrentCount(Game.System);
            var before = mission.CurrentCount;
            act();
            Assert.True(mission.CurrentCount > before, $"{type} {value}");
        }

        void ImproveTheRifle()
        {
            Inventory.AddItem(Id(Weapon.ServiceAssaultRifle), 10);
            Inventory.Weapon.LevelUp(Inventory.Weapon.GetItem(Weapon.ServiceAssaultRifle)!.UId);
        }

        void Evolve(MutationSubType branch)
        {
            // The count is read after Evolution, so the loop ends only when an acceleration has
            // completed the branch.
            lab.Evolution(branch);
            for (var count = lab.AllEvolutionCount; lab.AllEvolutionCount == count;)
                lab.AccelMutationNode(branch, isAds: true, 0);
        }

        // Taking the first part needs one to be unlocked, so the deed that gives the Rifleman a
        // level stands before this one in the list.
        void ImproveAPart() => Troops.LevelUpCyberWare(Rifleman, Troops.GetTroopData(Rifleman)!.CyberWareDataList[0].CyberWareType, 1);
    }

    [Fact]
    public void EveryKindHasATextAndCanBeMeasured()
    {
        foreach (var type in Enum.GetValues<MissionType>().Where(type => type != MissionType.None))
        {
            // The two item missions need a real item to name in their text; the others accept -1.
            // A count of 1000 is more than a new player can have reached, so measuring must not
            // call it met.
            var info = new MissionInfo(type, type is MissionType.ItemGet or MissionType.UseItem ? Id(Currency.Metal) : -1, 1000);
            // Rejects a text that starts with an exclamation mark or still holds an opening brace,
            // such as a placeholder that was never filled in.
            Assert.DoesNotMatch(@"^!|\{", MissionHelper.GetMissionDesc(info)!);
            Assert.False(MissionData.Begin([info], Game.System)[0].IsMissionSuccess);
        }
    }

    [Fact]
    public void ARegionHintsAtWhatItCanAdvance()
    {
        // The expected numbers below are positions in this array, so an entry put in between
        // shifts them. The main region hints only at 1, since 2 names another world; the hot spot
        // leaves out the solo expedition and the special weapon.
        MissionInfo[] infos =
            [new(MissionType.HotSpotTry, -1), new(MissionType.MainWorldTry, 1), new(MissionType.MainWorldTry, 2),
                new(MissionType.HotSpotClear, 2), new(MissionType.CompleteExpeditionWithTwoOrMore, -1), new(MissionType.InSoloExpedition, -1),
                new(MissionType.UseSpecialWeapon, -1)];
        MissionData[] missions = [.. MissionData.Begin(infos, Game.System)];

        Assert.Equal(
            [1], MissionHelper.GetHintBoxStrategicTargets(true, missions, World.DefenseWorldTable!, World.GetIndexToInGameInfo(0)));
        Assert.Equal(
            [0, 3, 4], MissionHelper.GetHintBoxStrategicTargets(false, missions, World.DefenseWorldTable!, World.GetIndexToInGameInfo(2)));
    }

    [Fact]
    public void AMissionPaysOnceAndOnlyWhenMet()
    {
        var reward = Targets.CurrentStrategicTarget.MissionRewardItemDataList[0];
        var before = Inventory.GetItemCount(reward.Id);

        // The claim on an unmet mission must still run to its end, only without paying.
        ClickThrough(Targets.ReceiveRewardMission(0));
        Assert.Equal(before, Inventory.GetItemCount(reward.Id));

        Targets.ClearMission(0);
        // One mission of the target is met and claimed twice at once, together with the target
        // itself, and then once more after a restart. All that may come of it is a single reward,
        // with Index still at 0.
        ClickThrough(
            Task.WhenAll(Targets.ReceiveRewardMission(0), Targets.ReceiveRewardMission(0), Targets.ReceiveRewardStrategicTarget()));
        Restart();
        ClickThrough(Targets.ReceiveRewardMission(0));
        Assert.Equal((before + reward.Count, 0), (Inventory.GetItemCount(reward.Id), Targets.Index));
    }

    [Fact]
    public void AMissionThatHasPaidStaysMet()
    {
        // A mission about worn chips falls back when it is measured again, and a new player wears
        // none. Only its having been paid can keep it met through Refresh.
        Ask(MissionType.UpgradeChipEquip, 0);
        for (var i = 0; i < 3; i++)
        {
            Targets.ClearMission(i);
            ClickThrough(Targets.ReceiveRewardMission(i));
        }
        Targets.Refresh(); // by now the chips are off again

        ClickThrough(Targets.ReceiveRewardStrategicTarget());
        Assert.Equal(1, Targets.Index);
    }

    /// <summary>
    /// The next world needs both the last strategic target and a win in slot 0. The two cases
    /// finish them in either order, and until the second is done the world stays 1.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheNextWorldOpensWithTheLastOfTargetsAndMainRegion(bool isRegionFirst)
    {
        Win(1, Rifleman);
        if (isRegionFirst)
            Win(0, Rifleman);
        for (var left = Targets.StrategicTargetCount; left > 0; left--)
        {
            Assert.Equal(1, World.WorldTableId);
            Assert.False(Inventory.Unlock.IsUnlock(Unlock.MainWorld, false));
            for (var i = 0; i < 3; i++)
            {
                // Nobody closes popups in this loop, so the claims aren't awaited. The next round
                // relies on their effect being there as soon as the call returns.
                Targets.ClearMission(i);
                Targets.ReceiveRewardMission(i).Forget();
            }
            Targets.ReceiveRewardStrategicTarget().Forget();
        }
        if (!isRegionFirst)
        {
            Assert.True(Inventory.Unlock.IsUnlock(Unlock.MainWorld, false));
            Win(0, Rifleman);
        }
        Restart();

        // The restart proves that the move was saved. In the new world targets begin at index 0 of
        // group 2, and the MainWorld unlock has to be earned again.
        Assert.Equal((2, 2, 0), (World.WorldTableId, Targets.GroupId, Targets.Index));
        Assert.Equal([0, 1, 2, 3], World.GetHotSpotUserData().Where(slot => !slot.IsLock).Select(slot => slot.RegionIndex));
        Assert.False(Inventory.Unlock.IsUnlock(Unlock.MainWorld, false) || Records.Raid.IsClearRegion(0) || Records.Raid.IsClearRegion(1));
        Assert.True(World.IsClearHotSpot(1, 8));
    }

    private MissionData Ask(MissionType type, int value)
    {
        // The object returned is the very one in the records, so its CurrentCount follows later
        // reports. After a Restart it has to be fetched anew.
        var mission = Targets.Data.MissionDataList[0] = new MissionData { MissionInfo = new(type, value, 10) };
        Game.Await(Targets.SaveToLocal());
        return mission;
    }
}
