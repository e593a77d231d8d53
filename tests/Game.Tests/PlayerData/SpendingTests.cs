/*
 * Checks what the player pays and gets when he spends on the rover, the forge, the workshop, the
 * shop and offers. Hold sets a balance, a record is asked to sell or level up, and the exact
 * remainder shows that a refusal cost nothing and a success was charged once. Balances are often
 * chosen so that one cause alone can explain a refusal. Many tests call Restart before the last
 * check, so the result must also have been saved. Some load small tables of their own, which must
 * be merged before the records are used.
 */
using UserData;

namespace Quarnel.Game.Tests;

/// <summary>The rover, the forge, the workshop, the shop and the player's own level.</summary>
public sealed class SpendingTests : ProgressTest
{
    [Fact]
    public void EachLevelOfTheRoverAsksForItsOwnDeeds()
    {
        // Levels 0 and 1 cost 5 rover parts and 100 metal apiece and ask for 3 and 4 kills; level
        // 2 is the last.
        Table.LevelRcr.Load("""
            -,-,-,-,-,-,-,-,-,-,-,-,-
            Level,ResourcesCollectingRoverCost,MetalCost,SuperconductorCost,MissionType_1,MissionValue_1,MissionCount_1,MissionType_2,MissionValue_2,MissionCount_2,MissionType_3,MissionValue_3,MissionCount_3
            -,-,-,-,-,-,-,-,-,-,-,-,-
            0,5,100,0,MonsterKill,-1,3,None,-1,0,None,-1,0
            1,5,100,0,MonsterKill,-1,4,None,-1,0,None,-1,0
            2,-1,0,0,None,-1,0,None,-1,0,None,-1,0
            """);
        TableMerge.StartMerge();
        Restart();
        // Enough for three levels, so the refusal at the end can't come from an empty purse. Two
        // are paid: 300 - 200 = 100 metal and 15 - 10 = 5 parts.
        Hold(Currency.Metal, 300);
        Hold(Currency.ResourcesCollectingRover, 15);

        foreach (var kills in new[] { 3, 4 })
        {
            // One kill short must fail. In the second round this also shows that the surplus from
            // the 50 kills of the first wasn't carried over, or 3 more would be plenty.
            Report(MissionType.MonsterKill, 5001, kills - 1);
            Assert.False(Records.Rcr.LevelUp());
            Report(MissionType.MonsterKill, 5001, 50);
            Assert.True(Records.Rcr.LevelUp());
        }

        Assert.False(Records.Rcr.LevelUp());
        Assert.Equal((2, 100, 5), (Records.Rcr.Level, Held(Currency.Metal), Held(Currency.ResourcesCollectingRover)));
    }

    [Fact]
    public void TheRoverIsArmedByTheDepotAndByItsLevels()
    {
        // The weapon with the highest unlock level is owned from the start, so what keeps it off
        // the bare rover isn't a missing item.
        var late = Table.RcrBaseWeapons.Items.MaxBy(weapon => weapon.UnlockLevel)!;
        Inventory.AddItem(Id(late.Id), 1);
        // Taken before the unlock but compared after it, so a later GetRcr must not change an
        // earlier result.
        var bare = Records.Rcr.GetRcr();

        Inventory.Unlock.SetUnlock(Unlock.Depot);
        Records.Rcr.TestSetLevel(late.UnlockLevel);

        var armed = Records.Rcr.GetRcr();
        Assert.Equal((RcrTacticalWeapon.None, 1), (bare.TacticalWeapon!.DataId, bare.BaseWeapons.Count));
        Assert.Equal((RcrTacticalWeapon.AreaShelling, 3), (armed.TacticalWeapon!.DataId, armed.BaseWeapons.Count));
    }

    [Fact]
    public void TheForgeTakesMatsOfTheAskedLevelForOpenRequestsOnly()
    {
        var forge = Records.MatForge;
        Assert.Equal(0, forge.RequestCount);
        Inventory.Unlock.SetUnlock(Unlock.MatForge);
        Restart();
        var request = forge.GetMatForgeRequestData(0);
        var mats = request.MatRequestDataList;
        var rewardBefore = Inventory.GetItemCount(request.RewardId);
        // The full count is given at level 9, so the refusal below can only be about the level.
        foreach (var mat in mats)
            Give(mat, level: 9);

        forge.OpenMatForgeRequest(0);
        Assert.False(forge.ReceiveRequestReward(0));
        mats.ForEach(mat => Give(mat, mat.Level));
        Assert.True(forge.ReceiveRequestReward(0));

        // The mats of the asked level are used up and the stacks of level 9 are untouched.
        Assert.All(Inventory.GetMatItems(MatType.None), stack => Assert.Equal(9, stack.Level));
        Assert.Equal(rewardBefore + request.RewardCount, Inventory.GetItemCount(request.RewardId));
        Restart();
        Assert.Equal(1, CountDeliveries());
        var next = forge.GetMatForgeRequestData(0);
        // The next request has its mats as well, so the refusal comes from its not being open yet.
        next.MatRequestDataList.ForEach(mat => Give(mat, mat.Level));
        Assert.Equal((false, false), (next.CanOpen, forge.ReceiveRequestReward(0)));

        // Shortening the search by its whole length opens the request at once, without moving the
        // clock.
        Assert.True(forge.AccelRequest(0, isAds: false, next.RequestFindTimeM));
        Assert.True(next.CanOpen);

        var gauge = forge.GetMatForgeGradeRewardData(0)!;
        // The gauge is filled by hand instead of by many deliveries. The prizes are counted
        // between the two claims, so the second must add nothing, and the two together leave one
        // error.
        gauge.Count = gauge.MaxCount;
        forge.ReceiveGradeReward(GradeType.Common);
        var prizes = Inventory.GetItemCount(gauge.RewardItemId);
        forge.ReceiveGradeReward(GradeType.Common);
        Assert.Equal((1, prizes), (Game.TakeErrors().Count, Inventory.GetItemCount(gauge.RewardItemId)));

        // After a week the gauges of all three grades start from zero, the claimed one included.
        Now = Now.AddDays(7);
        Restart();
        Assert.Equal(0, CountDeliveries());

        void Give(MatRequestData mat, int level) => Inventory.GetInventoryMatController(mat.Id).Add(new ItemData(mat.Id, mat.Count, level));

        // Sums the three grades, so the test needn't know which gauge the request filled.
        int CountDeliveries() => Enumerable.Range(0, 3).Sum(grade => forge.GetMatForgeGradeRewardData(grade)!.Count);
    }

    [Fact]
    public void TheWorkshopOpensStepByStepAndRewardsEachOnce()
    {
        var (workshop, first, second) = (Records.Workshop, Table.Workshop.Items[0], Table.Workshop.Items[1]);
        Assert.False(workshop.LearnTech(first, first.TechList[0]));
        Hold(Currency.TechPlan, 10);
        Hold(Currency.Metal, 1000);
        // The purse is full by now, so the refusal is due to the order of steps: the first isn't
        // finished.
        Assert.False(workshop.LearnTech(second, second.TechList[0]));

        foreach (var technology in first.TechList)
        {
            // Asked before each technology is learned, so the reward stays shut up to the last
            // one. The second try at the same technology must be refused and cost nothing.
            Assert.False(workshop.ReceiveReward(first.Step));
            Assert.Equal((true, false), (workshop.LearnTech(first, technology), workshop.LearnTech(first, technology)));
        }
        Assert.Equal((true, false), (workshop.ReceiveReward(first.Step), workshop.ReceiveReward(first.Step)));

        Restart();
        // Out of 10 plans and 1000 metal, 3 and 180 are gone; a repeated charge or reward would
        // show in these sums.
        Assert.Equal((2, 7, 820, 70), (workshop.CurrentStep, Held(Currency.TechPlan), Held(Currency.Metal), Held(Currency.Crystal)));
        Assert.Equal(first.TechList, workshop.GetWorkshopTechnologyList().Select(learned => learned.Id));
    }

    [Fact]
    public void NobodyPaysForWhatHeCannotHold()
    {
        var pass = Table.ItemShop.Items.Single(goods => goods.BuyItemId == Id(Currency.RiftInfiltration));
        // The slot is rewritten to sell the pass, whatever goods it was dealt.
        var slot = Records.Shop.GetShopDataList(ShopType.Currency)[1];
        (slot.ItemShopId, slot.BuyItemId) = (pass.Id, pass.BuyItemId);
        Hold(Currency.Crystal, 2 * pass.CostCount);
        // Far more than fits is added, so the balance read next is the limit itself.
        Inventory.AddItem(pass.BuyItemId, 99);
        var most = Held(Currency.RiftInfiltration);

        Assert.False(Records.Shop.Buy(ShopType.Currency, 1));
        // Using one pass makes room for one. Crystals for two were held and the price of one is
        // left, so the refused purchase was free.
        Records.PayItem(Currency.RiftInfiltration, 1);
        Assert.True(Records.Shop.Buy(ShopType.Currency, 1));
        Assert.Equal((most, pass.CostCount), (Held(Currency.RiftInfiltration), Held(Currency.Crystal)));
    }

    [Fact]
    public void TheFirstPurchaseIsDoubledAndNoneIsMadeOnCredit()
    {
        // At 30 crystals a purchase, 89 pays for two and leaves 29, one short of a third. The
        // metal is 2 * 500 for the first and 500 for the second, 1500 in all.
        Hold(Currency.Crystal, 89);

        bool[] bought = [.. Enumerable.Range(0, 3).Select(_ => Records.Shop.Buy(ShopType.Currency, 0))];

        Assert.Equal([true, true, false], bought);
        Assert.Equal((1500, 29, 2),
            (Held(Currency.Metal), Held(Currency.Crystal), Records.Shop.GetShopDataList(ShopType.Currency)[0].BuyCount));
    }

    [Fact]
    public void OnTheNextDayTheExchangeSellsTheGoodsOfTheWorldThatWasReached()
    {
        Hold(Currency.Crystal, 90);
        Assert.True(Records.Shop.Buy(ShopType.Currency, 0));
        // The row is kept because the slot points to another one after the change of world and
        // day.
        var first = Records.Shop.GetShopDataList(ShopType.Currency)[0].ItemShopTable;

        Records.DefenseWorld.SetDefenseWorldId(2);
        Now = Now.AddDays(1);
        Restart();

        var slot = Records.Shop.GetShopDataList(ShopType.Currency)[0];
        Assert.True(slot.ItemShopTable.BuyItemCount > first.BuyItemCount);
        Assert.Equal((first.BuyItemId, 1), (slot.BuyItemId, slot.BuyCount)); // the first purchase isn't doubled again
    }

    [Fact]
    public void ASlotWithoutADailyLimitKeepsItsGoodsForGood()
    {
        // The slot may sell 6201 or 6202 but has no limit type. The same change of world and day
        // as in the test above must leave it at 6201.
        Table.ShopInfo.Load("-,-,-,-,-\nId,GroupType,ShopTableIds,LimitType,LimitCount\n-,-,-,-,-\n21,Currency,6201|6202,None,-1\n");
        TableMerge.StartMerge();

        Records.DefenseWorld.SetDefenseWorldId(2);
        Now = Now.AddDays(1);
        Restart();

        Assert.Equal(6201, Records.Shop.GetShopDataList(ShopType.Currency)[0].ItemShopId);
    }

    [Fact]
    public void ADailySlotSellsOutUntilTomorrowAndCountsOnTowardsItsBonus()
    {
        const int ChipBox = 3; // ten a day
        Assert.Equal(10, BuyAll());
        // A clock set back a day must not refill the slot. Two days forward from there is the
        // first real tomorrow.
        Now = Now.AddDays(-1);
        Assert.Equal(0, BuyAll());
        Now = Now.AddDays(2);
        // The limit is renewed here without a restart.
        Records.Shop.CheckLimitData(ShopType.SupplyBox);

        // Ten were bought before, so these are purchases 11 to 16. The fifteenth brings one chip
        // more and the sixteenth is plain again.
        List<int> gains = [.. Enumerable.Range(0, 6).Select(_ => CountChipsOfAPurchase())];

        Assert.Equal(gains[0] + 1, gains[4]);
        Assert.Equal(gains[0], gains[5]);

        int BuyAll()
        {
            Restart();
            // Eleven tries against a limit of ten, so the last one must be refused.
            return Enumerable.Range(0, 11).Count(_ => Records.Shop.Buy(ShopType.SupplyBox, ChipBox, isAds: true));
        }

        int CountChipsOfAPurchase()
        {
            var before = Inventory.GetChipItems().Count;
            Dice.Seed(1); // the box holds the same each time
            Records.Shop.Buy(ShopType.SupplyBox, ChipBox, isAds: true);
            return Inventory.GetChipItems().Count - before;
        }
    }

    [Fact]
    public void AScreenThatFailsOnTheNewsCostsNoGoods()
    {
        // The listener throws on the news of the payment as well as on that of the level, so a
        // break at either point would leave a half-made purchase behind.
        Game.System.GameSystemEvent.AddListener(static (type, _) =>
        {
            if (type is GameSystemEventType.InventoryUserDataUpdated or GameSystemEventType.RcrUserDataUpdated)
                throw new InvalidOperationException("A broken screen");
        });
        Hold(Currency.Metal, 250);
        Hold(Currency.ResourcesCollectingRover, 5);

        Records.Rcr.LevelUp();
        Restart();

        // Both halves were saved: the level is gained and the metal paid. The exceptions end up
        // among the logged errors instead of stopping LevelUp.
        Assert.Equal((1, 0), (Records.Rcr.Level, Held(Currency.Metal)));
        Assert.NotEmpty(Game.TakeErrors());
    }

    [Fact]
    public void AnOfferOpensOnceForAWhileAndIsSoldOnce()
    {
        // The first two offers open at troop level 0, for 60 and 600 minutes. The third asks for
        // level 5 and must stay shut.
        Table.ShopInApp.Load("""
            -,-,-,-,-,-,-,-,-,-,-,-,-,-,-
            Id,NameKey,ProductTextKey_1,ProductTextKey_2,ProductTextkey_3,PrefabName,ValueRation,LimitCount,ProductItemList,ShopType,InAppType,ActiveType,ActiveValue,ActiveTimeM,Product
            -,-,-,-,-,-,-,-,-,-,-,-,-,-,-
            now,specialpack_field,,,,SpecialPackView,1,1,1,Package,TriggerPackage,TroopLevel,4001|0,60,9(40)
            bought,specialpack_field,,,,SpecialPackView,1,1,1(400),Package,TriggerPackage,TroopLevel,4001|0,600,9(40)
            later,b,,,,,1,1,1,Package,TriggerPackage,TroopLevel,4001|5,60,x
            """);
        TableMerge.StartMerge();

        Assert.Equal(["bought", "now"], EnterLobby().Order());
        Assert.True(Records.RedDot.IsRedDot(RedDotType.TriggerPackage, "now"));
        Hold(Currency.Crystal, 100);
        // One sale is allowed. It takes 40 of the 100 crystals and brings 400 metal, as the row
        // says.
        Assert.Equal((true, false), (Records.TriggerPackage.Buy("bought"), Records.TriggerPackage.Buy("bought")));
        Assert.Equal((60, 400), (Held(Currency.Crystal), Held(Currency.Metal)));
        // The sold offer is gone although its 600 minutes still run.
        Assert.Equal(["now"], EnterLobby());
        // One minute past its time the other offer is over too, and it must not open again though
        // its condition still holds.
        Now = Now.AddMinutes(61);
        Assert.Empty(EnterLobby());

        string[] EnterLobby()
        {
            Restart();
            // Opening an offer shows popups, which have to be clicked away before the check is
            // done and the list can be read.
            ClickThrough(Records.TriggerPackage.CheckPackageAll());
            return [.. Records.TriggerPackage.ActiveTriggerPackageDataList.Select(offer => offer.Id)];
        }
    }

    [Fact]
    public void AllLevelsThatAreDueArePaidBeforeTheyAreShown()
    {
        // Two levels at 5 each are due, with 3 left over. AddExp alone raises no level; that is
        // left to CheckLevel.
        Records.Profile.AddExp(5 + 5 + 3);
        Assert.Equal(0, Records.Profile.Level);

        // The task isn't awaited and the restart comes before any popup is closed, so both levels
        // and their rewards must be saved before the first wait.
        Records.Profile.CheckLevel().Forget();
        Restart();

        Assert.Equal((2, 3, 80, 2), (Records.Profile.Level, Records.Profile.Exp, Held(Currency.Power), Held(Currency.TechPlan)));
    }

    [Fact]
    public void SettingsHoldAfterARestart()
    {
        Records.GameSettings.SetLanguage(LocalizationType.Spanish);
        Records.GameSettings.SetVolumeStep(SoundType.SFX, 0);
        // This changes the sound but not the record: after the restart the saved step 0 counts,
        // and the effects are mute again.
        GameSettingsDataController.ChangeVolumeStep(SoundType.SFX, 3);

        Restart();

        Assert.Equal("Cancelar", LocalizationManager.L("cancel"));
        Assert.Equal((true, false), (SoundPlayerManger.Instance.IsMute(SoundType.SFX), SoundPlayerManger.Instance.IsMute(SoundType.BGM)));
    }
}
