/*
 * Checks how one troop, the Rifleman, grows through levels, grades, shards, cyberware and chips,
 * and whom the troop maker offers as candidates. Each test first provides the currency or
 * experience it needs, calls the troops controller, and compares its answer with what the records
 * then hold. The Troop property looks the troop up at each use, so it stays valid after a Restart
 * has loaded the records again.
 */
using UserData;

namespace Quarnel.Game.Tests;

public class TroopTests : ProgressTest
{
    private TroopData Troop => Troops.GetTroopData(Rifleman)!;

    [Fact]
    public void LevelsThatWerePaidForStayAndBringTheirMissions()
    {
        BeRich();
        var cap = Troop.GetMaxLevel();
        var metal = Held(Currency.Metal);
        Troops.AddExp(1_000_000, Rifleman);
        Assert.True(Records.RedDot.IsRedDot(RedDotType.Barracks, RedDatStringKey.Barracks_TroopLevelUp, "4001"));

        // Asking for three levels too many returns false, yet the levels up to the cap are bought
        // and saved, as the sums after the restart show.
        Assert.False(Troops.LevelUp(Rifleman, cap + 3));
        Restart();

        // The troop starts at level 0, so the first cap rows are the levels it passed, each paid
        // with its MaxExp in experience and its LevelUpCost in metal.
        var passed = Table.LevelTroops.Items.Take(cap).ToList();
        Assert.Equal((cap, 1_000_000 - passed.Sum(level => level.MaxExp)), (Troop.Level, Troop.Exp));
        Assert.Equal(metal - passed.Sum(level => level.LevelUpCost), Held(Currency.Metal));
        Assert.Equal([0, 1, 2], Troop.MissionDataList.Select(mission => mission.Index));
        Assert.False(Troops.GradeUp(Rifleman));
    }

    [Fact]
    public void EachGradeIsEarnedAndTheLastIsTheLast()
    {
        BeRich();
        Troops.AddExp(10_000_000, Rifleman);
        foreach (var grade in new[] { GradeType.Advanced, GradeType.Superior })
        {
            // A grade needs both the full level and all missions. It is refused here for want of
            // the level, and in the loop below while missions are unmet.
            Assert.False(Troops.GradeUp(Rifleman));
            Troops.LevelUp(Rifleman, 99);
            foreach (var (type, value, count) in Troop.MissionDataList.Select(mission => mission.MissionInfo))
            {
                // The right count for another troop must not help the Rifleman.
                Report(type, Shielder, count);
                Assert.False(Troops.GradeUp(Rifleman));
                // The largest int meets whatever count is asked, and progress has to stop at the
                // target, since one more is reported below.
                Report(type, value, int.MaxValue);
            }
            Records.RedDot.RemoveRedDot(RedDotType.Barracks, RedDatStringKey.Barracks_TabElevate, "4001"); // he has looked, and waits
            // This mission is already full, yet the report must light the dot again, because the
            // grade can still be taken.
            Report(Troop.MissionDataList[0].MissionInfo.Type, Rifleman, 1);
            Assert.True(Records.RedDot.IsRedDot(RedDotType.Barracks, RedDatStringKey.Barracks_TabElevate, "4001"));
            Assert.True(Troops.GradeUp(Rifleman));
            Assert.Equal(grade, Troop.Grade);
        }

        Troops.LevelUp(Rifleman, 99);
        Assert.False(Troops.GradeUp(Rifleman));
    }

    [Fact]
    public void TrainingTakesTheShardsThatItNames()
    {
        Hold(Currency.ShardNormal, 3);
        Hold(Troop.ShardCostType, 5);

        // Four shards are asked where three are held: the call is refused and takes none. The
        // second call takes four of five, which leaves 1.
        Assert.False(Troops.TroopTraining(Rifleman, TroopTrainingType.DefaultShard, 4, isSave: true));
        Assert.True(Troops.TroopTraining(Rifleman, TroopTrainingType.MainShard, 4, isSave: true));

        Assert.Equal((3, 1), (Held(Currency.ShardNormal), Held(Troop.ShardCostType)));
        Assert.Equal(4 * Table.Config.GetIntDataList("ExpIncreasePerShard")[1], Troop.Exp);
    }

    [Fact]
    public void CyberwareRisesAsFarAsItIsPaid()
    {
        var part = UnlockPart();
        var cost = Troops.GetCyberWareLevelUpCostType(Rifleman, part);
        // One short of the price of three levels pays for two, which brings the part to 3. The
        // next try can pay for nothing and returns false.
        Hold(cost, Troops.GetCyberWareLevelUpTotalCostCount(Rifleman, part, 3) - 1);
        Assert.True(Troops.AllLevelUpCyberWare(Rifleman, part));
        Assert.False(Troops.AllLevelUpCyberWare(Rifleman, part));
        Assert.Equal(3, Troops.GetSingleMaxCyberWareLevel(Rifleman));

        BeRich();
        Assert.True(Troops.AllLevelUpCyberWare(Rifleman, part));
        Assert.False(Troops.LevelUpCyberWare(Rifleman, part, 1));
        Assert.Equal(Table.CyberWare.ItemMap[part].MaxLevel, Troop.GetCyberWareLevel(part));
    }

    [Fact]
    public void SlotAndChipAlwaysAgree()
    {
        var part = UnlockPart();
        Troops.AllLevelUpCyberWare(Rifleman, part);
        // Takes one chip of each type that fits the part. The first type is given twice, as first
        // and twin, because two chips of one type may not be worn together.
        var kinds = Table.ItemUpgradeChips.Items.Where(chip => chip.Part == part).DistinctBy(chip => chip.Type).ToList();
        var (first, twin, other) = (Give(kinds[0]), Give(kinds[0]), Give(kinds[1]));

        Assert.True(Troops.EquipChipItem(Rifleman, first, 1));
        // Both calls are refused with an error: twin is of a type already worn, and place 1 is
        // taken. Without a place, the call further down puts the chip into the free place 0.
        Assert.False(Troops.EquipChipItem(Rifleman, twin));
        Assert.False(Troops.EquipChipItem(Rifleman, other, 1));
        Assert.Equal(2, Game.TakeErrors().Count);
        Assert.True(Troops.EquipChipItem(Rifleman, other));
        Troops.ChangeChipItem(Rifleman, twin, first);
        AssertWorn(other, twin);
        // The chips that go into battle must keep the order of the places, not the order in which
        // they were put on.
        Assert.Equal(
            [kinds[1].EnumKey, kinds[0].EnumKey],
            Game.System.TroopMaker.MakeCharacterData(ModeType.Defense, Troop).CyberWares[0].UpgradeChips.Select(chip => chip.Id));

        Troops.ChangeChipItem(Rifleman, first, other); // its twin is worn: the old one is out all the same
        Assert.Single(Game.TakeErrors());
        AssertWorn(twin);

        // Deleting a worn chip has to empty its place as well, so that no slot names a chip that
        // is gone.
        Troops.EquipChipItem(Rifleman, other);
        Inventory.ChipUserDataControllers[part].Delete([twin]);
        AssertWorn(other);
        Assert.Single(Game.TakeErrors());

        string Give(Table.ItemUpgradeChips chip) => Inventory.AddItem(chip.Id, 1)!.UId;

        void AssertWorn(params string[] uids)
        {
            // Restarting first means that the saved state is compared. The slots are checked in
            // order, but the chips' own IsEquip marks are sorted, since the inventory keeps its
            // own order.
            Restart();
            Assert.Equal(uids, Troops.GetEquipItemUidList(Rifleman, part));
            Assert.Equal(uids.Order(), Inventory.GetChipItems().Where(chip => chip.IsEquip).Select(chip => chip.UId).Order());
        }
    }

    [Fact]
    public void CandidatesComeFromThoseWhoAreNotIgnored()
    {
        Troops.AddTroop(4007);
        var owned = Troops.TroopDataList.ConvertAll(troop => troop.TroopId);

        // The list names those to ignore. All but the newly added 4007 are ignored, so it fills
        // all three places; with everybody ignored the result is empty, not null.
        Assert.Equal(
            [4007, 4007, 4007], Game.System.TroopMaker.MakeCandidateTroopList(ModeType.Rift, owned[..^1])!.Select(troop => troop.DataId));
        Assert.Empty(Game.System.TroopMaker.MakeCandidateTroopList(ModeType.Defense, owned)!);
    }

    private CyberWareType UnlockPart()
    {
        BeRich();
        Troops.AddExp(1_000_000, Rifleman);
        // Rises just to the first unlock level, so exactly one part is open. This holds only for a
        // troop that has no levels yet.
        Troops.LevelUp(Rifleman, Table.CyberWare.UnlockLevels[0]);
        return Assert.Single(Troop.CyberWareDataList).CyberWareType;
    }
}
