/*
 * Plays the inventory against its saved records: stacks, prices, refills, chip and mat merges,
 * weapon levels and red dots. A test sets amounts with Hold or writes a record with Store, acts
 * through Inventory or Records, and checks with Held or a getter. Restart makes the game read its
 * records again, so a test that is about elapsed time has to move Now first and call Restart or
 * Game.Run after it.
 */
using UserData;

namespace Quarnel.Game.Tests;

public sealed class InventoryTests : ProgressTest
{
    /// <summary>Many minutes for each unit of a merge.</summary>
    private static int SlowestMat => Table.ItemMat.ItemMap.Values.Where(static row => row.MaxLevel > 0)
        .MaxBy(static row => Table.Items.ItemMap[row.Id].Grade)!.Id;

    [Fact]
    public void AnEntryIsSavedUnderItsFixedNames()
    {
        var record = SerializeHelper.FromJson<InventoryWeaponUserData>("""{"Items":[{"UId":"a","Id":7,"IsJackpot":true}]}""");

        // The whole text is compared, so a renamed, added or reordered member fails here. Members
        // that the input lacks appear with their defaults, such as Count 1 and EquipTroopId -1.
        Assert.Equal(
            """{"UId":"a","Id":7,"Count":1,"Level":0,"IsLock":false,"Grade":0,"EquipTroopId":-1,"GachaIndexes":[],"GetTime":0,"UntilTime":-1,"AutoChargeUntilTime":-1}""",
            SerializeHelper.ToJson(record!.Items[0]));
        Assert.False(record.Items[0].IsJackpot);
    }

    /// <summary>
    /// Metal starts at 100 and Material at 10. A negative second price or Currency.None counts as
    /// no second price, so 30 is still taken and 70 left. When both halves name Metal they are
    /// added up: 60 + 40 just fits, 60 + 60 does not.
    /// </summary>
    [Theory]
    [InlineData(Currency.Material, 100, 10, true, 0, 0)]
    [InlineData(Currency.Material, 100, 11, false, 100, 10)]
    [InlineData(Currency.Material, 101, 1, false, 100, 10)]
    [InlineData(Currency.Material, 30, -5, true, 70, 10)]
    [InlineData(Currency.None, 30, 5, true, 70, 10)]
    [InlineData(Currency.Metal, 60, 40, true, 0, 10)]
    [InlineData(Currency.Metal, 60, 60, false, 100, 10)] // each half alone could be paid
    public void APriceIsPaidWholeOrNotAtAll(Currency second, int metal, int ofSecond, bool isPaid, int metalLeft, int materialLeft)
    {
        Hold(Currency.Metal, 100);
        Hold(Currency.Material, 10);

        Assert.Equal(isPaid, Records.PayItem(Currency.Metal, metal, second, ofSecond));

        Assert.Equal((metalLeft, materialLeft), (Held(Currency.Metal), Held(Currency.Material)));
    }

    [Fact]
    public void WhatIsSpentIsNotGivenAgainAtTheNextStart()
    {
        // A stored zero has to stay distinct from a missing entry, or loading would hand out the
        // starting amount again.
        Hold(Currency.Power, 0);
        Hold(Currency.Crystal, 0);

        Restart();

        Assert.Equal((0, 0), (Held(Currency.Power), Held(Currency.Crystal)));
    }

    [Fact]
    public void StoredOdditiesAreLivedWith()
    {
        var kit = Id(InGameItem.HealingKit);
        // Entries that share a UId are added up on loading: 3 + 4 makes 7, and taking 5 leaves 2.
        // The expired entry can still be found by its UId, but HasItem ignores it.
        Store<InventoryInGameUserData>(
            new() { UId = "twice", Id = kit, Count = 3 }, new() { UId = "twice", Id = kit, Count = 4 },
            new() { UId = "expired", Id = Id(InGameItem.Skull_1), UntilTime = 5 });
        Store<InventoryUnlockUserData>(new(Id(Unlock.Lab), 1, 0), new(Id(Unlock.Lab), 1, 0));
        // An Organ chip in the Brain record moves to the Organ controller with its GachaIndexes
        // and logs the one error.
        var stray = new InventoryItem(Chip(CyberWareType.Organ, UpgradeChipGrade.Common), 1, 0) { GachaIndexes = [1] };
        Store<UserData.Chip.InventoryChipBrainUserData>(stray, new(99_999_999, 1, 0));

        Restart();
        Inventory.AddItem(kit, -5);

        Assert.Equal(2, Assert.Single(Inventory.GetItems(kit)).Count);
        Assert.Equal((false, "expired"), (Inventory.HasItem(Id(InGameItem.Skull_1)), Inventory.GetItem("expired")!.UId));
        Assert.Single(Inventory.Unlock.InventoryItemList);
        Assert.Equal([1], Inventory.ChipOrgan.GetItem(stray.UId)!.GachaIndexes);
        Assert.StartsWith("Not Equals Type Brain != Organ", Assert.Single(Game.TakeErrors()));

        static void Store<T>(params InventoryItem[] items)
            where T : InventoryUserData, new() => LocalDataHelper.SaveData(new T { Items = [.. items] });
    }

    /// <summary>
    /// One Power comes every 3 minutes: 10 minutes give 3, and the next is due at minute 12, not
    /// 13. With the clock set back, a full interval runs from the new time. RiftInfiltration gets
    /// two at 12 hours and is filled up a day later, at 36. Null means full, with nothing due.
    /// </summary>
    [Theory]
    [InlineData(Currency.Power, 10, 2.9, 0, 3)]
    [InlineData(Currency.Power, 10, 10, 3, 12)] // the rhythm is kept
    [InlineData(Currency.Power, 10, 600, 10, null)]
    [InlineData(Currency.Power, 10, -600, 0, 3 - 600)] // the clock was set back
    [InlineData(Currency.RiftInfiltration, 3, 11 * 60, 0, 12 * 60)]
    [InlineData(Currency.RiftInfiltration, 3, 13 * 60, 2, 36 * 60)]
    [InlineData(Currency.RiftInfiltration, 3, 37 * 60, 3, null)]
    public void CurrenciesRefillWhileTheGameIsClosed(Currency currency, int spent, double minutesAway, int gained, int? nextMinute)
    {
        var (full, start) = (Held(currency), Utility.GetTime());
        Records.PayItem(currency, spent);

        Now = Now.AddMinutes(minutesAway);
        Restart();

        Assert.Equal(full - spent + gained, Held(currency));
        // The plus binds tighter than ??, so a null nextMinute makes the whole sum null and the
        // expected value -1.
        Assert.Equal(start + (nextMinute * 60) ?? -1, Inventory.Currency.GetItem(currency)!.AutoChargeUntilTime);
    }

    [Fact]
    public void PowerGoesOnComingWhenAFrameFallsOnTheMomentItIsDue()
    {
        TopMenuView.Make("barracks", Currency.Power).AddTo(Game.System.GetCurrentScene()!.UIRoot_1);
        Records.PayItem(Currency.Power, 10);
        var left = Held(Currency.Power);

        for (var gained = 1; gained <= 2; gained++)
        {
            Game.Run(0.1f);
            Now = Now.AddMinutes(3);
            Game.Run(0.1f);
            Assert.Equal(left + gained, Held(Currency.Power));
        }
    }

    [Fact]
    public void AStackEndsAtItsLimitAndTellsWhatFitted()
    {
        // The returned Count is what went in, not the new total: 60 were held, so 939 of the 5000
        // fit.
        Assert.Equal(999 - 60, Inventory.AddItem(Id(Currency.Power), 5000)!.Count);
        Assert.Equal(999, Held(Currency.Power));
    }

    [Theory]
    [InlineData(UpgradeChipGrade.Common, UpgradeChipGrade.SemiAdvanced)]
    [InlineData(UpgradeChipGrade.Superior, UpgradeChipGrade.Superior)]
    public void FiveFreeChipsMakeOneOfTheNextGrade(UpgradeChipGrade grade, UpgradeChipGrade next)
    {
        var chips = AddChips(CyberWareType.Brain, grade, 11);
        // With one chip locked and one worn, 9 of the 11 are free: five are merged, and four stay
        // beside those two, which gives the 6 below.
        Inventory.SetLock(chips[0], true);
        Inventory.EquipTroop(chips[1], Rifleman);
        Assert.Empty(Inventory.ChipBrain.MergeChips([chips[2], chips[2], chips[2], chips[2], chips[2]]));

        // MergeChips also removes the used UIds from the list it is given, so afterwards chips
        // holds just the survivors.
        var made = Assert.Single(Inventory.ChipBrain.MergeChips(chips));

        Assert.Equal((int)next, made.Grade);
        Assert.Equal(made.SafeGachaIndexes, made.GachaIndexes);
        Assert.Equal(1 + 6 + 1, CountMarks()); // the tab's, the rest's and the new one's
        Records.RedDot.AddRedDot(RedDotType.Inventory, "merged long ago");
        Restart();
        Assert.Equal(1 + 6 + 1, CountMarks());
        Assert.Equal(chips.Append(made.UId).Order(), Inventory.GetChipItems().Select(chip => chip.UId).Order());
        Assert.Equal(6, chips.Count);

        static int CountMarks() => LocalDataHelper.LoadData<RedDotUserData>()!.RedDotDic[RedDotType.Inventory].Count;
    }

    [Fact]
    public void ThirtyChipsAreMergedAtOnce()
    {
        foreach (var part in new[] { CyberWareType.Brain, CyberWareType.Organ, CyberWareType.Body })
            AddChips(part, UpgradeChipGrade.Common, 22);

        // Only whole fives are chosen, up to 30 chips: Brain gives 20 of its 22, Organ the
        // remaining 10, Body nothing.
        var chosen = Inventory.GetMergeChips();

        Assert.Equal([(CyberWareType.Brain, 20), (CyberWareType.Organ, 10)], chosen.Select(part => (part.Key, part.Value.Count)));
        Assert.True(Inventory.MergeChips(chosen));
        Assert.Equal(66 - 30 + 6, Inventory.GetChipItems().Count);
    }

    [Fact]
    public void AMergeOfMatsGoesOnWhetherOrNotTheGameRuns()
    {
        const int Mat = 3001; // a minute for each unit
        // Each unit uses up five, so 4 units empty the stack of 20, yet its entry stays at Count 0
        // meanwhile.
        Assert.True(Inventory.MergeMat(Inventory.AddItem(Mat, 20)!.UId, 4));

        // After the clock is set back the minutes count from the new time, so 2.98 of them give 2
        // units, and two more seconds pass the third.
        Now = Now.AddMinutes(-30);
        Restart();
        Assert.Equal((0, 0), (Inventory.GetItems(Mat, 0)[0].Count, Inventory.GetItemCount(Mat, 1)));

        Now = Now.AddMinutes(2.98);
        Restart();
        Assert.Equal(2, Inventory.GetItemCount(Mat, 1));

        Now = Now.AddSeconds(2);
        Game.Run(2f);
        Assert.Equal(3, Inventory.GetItemCount(Mat, 1));

        Assert.True(Inventory.AccelMat(Mat, 0));
        Restart();
        Assert.Equal((4, 49), (Assert.Single(Inventory.GetItems(Mat)).Count, Held(Currency.Crystal)));
        Assert.False(Inventory.AccelMat(Mat, 0));
    }

    [Fact]
    public void AMergeGoesOnWhileTheMachineSleeps()
    {
        Assert.True(Inventory.MergeMat(Inventory.AddItem(SlowestMat, 5)!.UId, 1));

        // The clock jumps an hour while the game runs for 61 seconds, so the merge has to follow
        // the clock and not the frames.
        Now = Now.AddHours(1);
        Game.Run(61f);
        Assert.Equal(1, Inventory.GetItemCount(SlowestMat, 1));
    }

    [Fact]
    public void EachCrystalFinishesAUnitOfAMerge()
    {
        Assert.True(Inventory.MergeMat(Inventory.AddItem(SlowestMat, 20)!.UId, 4));
        Hold(Currency.Crystal, 3);

        Assert.True(Inventory.AccelMat(SlowestMat, 0));

        Assert.Equal((3, 0), (Inventory.GetItemCount(SlowestMat, 1), Held(Currency.Crystal)));
    }

    [Fact]
    public void MatsThatWereMergedFurtherThanAnybodyAsksForComeApart()
    {
        const int Mat = 3001;
        var highest = Table.ItemMat.ItemMap[Mat].MaxLevel;
        Inventory.GetInventoryController(Mat)!.Add(new ItemData(Mat, 3, highest + 2));

        // Loading turns each level above the highest into five of the level below: 3 become 15,
        // then 75.
        Restart();

        Assert.Equal((3 * 25, highest), (Assert.Single(Inventory.GetItems(Mat)).Count, Inventory.GetItems(Mat)[0].Level));
    }

    [Fact]
    public void ASpareCopyAndItsPriceLevelAWeapon()
    {
        var rifle = Inventory.Weapon.GetItem(Weapon.ServiceAssaultRifle)!;
        var total = Inventory.Weapon.GetTotalLevel(Rifleman, WeaponType.None);
        // The price is 12, as 100 falling to 88 shows, so 11 is one short. The red dot announces
        // the spare copy even then.
        Hold(Currency.Material, 11);
        Assert.False(IsLit());

        Inventory.AddItem(rifle.Id, 1);
        Assert.True(IsLit());
        Assert.False(Inventory.Weapon.LevelUp(rifle.UId));
        Hold(Currency.Material, 100);
        Assert.True(Inventory.Weapon.LevelUp(rifle.UId));
        Assert.False(Inventory.Weapon.LevelUp(rifle.UId));

        Assert.Equal((88, total + 1), (Held(Currency.Material), Inventory.Weapon.GetTotalLevel(Rifleman, WeaponType.None)));
        Inventory.AddItem(Id(Weapon.WhistleRifle), 1); // nobody here can hold it
        Assert.Equal([(Weapon.ServiceAssaultRifle, 1)], Inventory.Weapon.GetInGameWeaponPool()
            .Where(weapon => weapon.Id is Weapon.ServiceAssaultRifle or Weapon.WhistleRifle).Select(weapon => (weapon.Id, weapon.Level)));

        bool IsLit() => Records.RedDot.IsRedDot(RedDotType.Barracks, RedDatStringKey.Barracks_WeaponLevelUp, $"{Rifleman}");
    }

    [Fact]
    public void RedDotsMatchByTheirKeys()
    {
        var dots = Records.RedDot;
        dots.AddRedDot(RedDotType.Archive, 2, 7);
        // If this added a second dot, removing 2, 7 below would leave Archive lit.
        dots.AddRedDot(RedDotType.Archive, "2"); // any sub key is there already
        Hold(Currency.SupplyFlare, 4);
        Assert.False(dots.IsRedDot(RedDotType.SupplyRequest));
        Inventory.AddItem(Id(Currency.SupplyFlare), 1);
        Restart();

        Assert.True(dots.IsRedDot(RedDotType.SupplyRequest));
        Assert.Equal((true, false), (dots.IsRedDot(RedDotType.Archive, 2, -1), dots.IsRedDot(RedDotType.Archive, 2, 8)));
        dots.RemoveRedDot(RedDotType.Archive, 2, 7);
        Assert.False(dots.IsRedDot(RedDotType.Archive));
    }

    private static int Chip(CyberWareType part, UpgradeChipGrade grade) =>
        Table.ItemUpgradeChips.GetGradeList(grade).First(chip => chip.Part == part).Id;

    /// <summary>
    /// Each call adds a single chip in spite of the count of 3, as the 66 of the bulk merge show.
    /// </summary>
    private List<string> AddChips(CyberWareType part, UpgradeChipGrade grade, int count)
        => [.. Enumerable.Range(0, count).Select(_ => Inventory.AddItem(Chip(part, grade), 3)!.UId)];
}
