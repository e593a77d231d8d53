/*
 * Opens the barracks and depot popups in a running game, clicks their buttons and compares the
 * labels with the user records. The constructor stocks shards, materials and metal, so the tests
 * reckon with 500 ShardNormal and add what else they need. A test typically changes the records,
 * opens a troop through OpenTroop, drives popups with Click and fetches the one that came up with
 * Open. Troop and depot levels count from 0 in the records but are shown one higher, so level 3
 * reads lv.4.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Game.Tests.UI;

/// <summary>Barracks and depot on the real records, driven by their buttons.</summary>
public sealed class BarracksTests : IDisposable
{
    private const int Rifleman = 4001;

    private readonly TestGame _game = TestGame.Start();

    public BarracksTests()
    {
        foreach (var currency in new[] { Currency.ShardNormal, Currency.Superconductor, Currency.ResourcesCollectingRover })
            Inventory.AddItem(Table.Items.GetItem(currency)!.Id, 500);
        Inventory.AddItem(Table.Items.GetItem(Currency.Metal)!.Id, 50_000);
    }

    private UserDataSystem Records => _game.System.UserData;

    private InventorySystem Inventory => Records.InventorySystem;

    private TroopData Troop => Records.Troops.GetTroopData(Rifleman)!;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ADoubleClickBuysOneLevelAndTheEffectKeepsTheOldOne()
    {
        Records.Troops.AddExp(Troop.GetExpForLevels(3), Rifleman);
        var (info, metal) = (OpenTroop(), Count(Currency.Metal));

        // Stored experience would do for three levels, so a second purchase wouldn't fail for lack
        // of it. Level and metal must still show one.
        Click(info, "levelUpButton");
        Click(info, "levelUpButton");

        Assert.Equal((1, metal - Table.LevelTroops.ItemMap[0].LevelUpCost), (Troop.Level, Count(Currency.Metal)));
        Assert.Equal(1, info.Argument.Owned.Level);
        var effect = Open<PopupTroopLevelUpEffect>();
        Assert.Equal(("lv.1", "lv.2"), (Text(effect, "oldLevelText"), Text(effect, "newLevelText")));
        // The effect ignores this click because it has just opened; the same click counts after
        // 1.1 seconds.
        effect.OnClickBackGround();
        Assert.False(effect.IsClosing);
        _game.Run(1.1f);
        effect.OnClickBackGround();
        Assert.True(effect.IsClosing);
    }

    [Fact]
    public void ALevelThatBringsAPartIsShownFromWhatHeHadToWhatHeHas()
    {
        var levels = Table.CyberWare.UnlockLevels[2];
        Inventory.AddItem(Table.Items.GetItem(Troop.ShardCostType)!.Id, 500);
        Records.Troops.AddExp(Troop.GetExpForLevels(levels), Rifleman);
        // Stops one level short, so that the click on the button is what reaches the unlocking
        // level.
        Records.Troops.LevelUp(Rifleman, levels - 1);
        var (info, before) = (OpenTroop(), Stats());

        Click(info, "levelUpButton");

        Assert.Equal(before, Shown("oldText"));
        Assert.Equal(Stats(), Shown("newText"));

        // Reckons attack and health from the records as they stand at the call: before the click
        // without the new part, after it with the part. The strings come in the order of the rows
        // that Shown reads.
        string[] Stats()
        {
            var stats = ActorHelper.ViewStatCalculator.CalcActorStatContainer(
                Troop, Troop.CyberWareDataList.ConvertAll(static part => new CyberWareInfo(part)));
            return [Utility.ToStatNum(stats.GetValueOrDefault(ActorStatType.ATKDamage), 1), Utility.ToStatNum(stats.GetValueOrDefault(ActorStatType.MaxHp), 1)];
        }

        string[] Shown(string name)
        {
            var rows = new List<StatChangeView>();
            Open<PopupTroopLevelUpEffect>().Object.CollectInChildren(rows);
            return [.. rows.Select(row => row.Object.GetNamed<Label>(name).Text)];
        }
    }

    [Fact]
    public void APetHasWordsOfItsOwn()
    {
        GameSystem.Instance.Popup.Spawn<PopupTroopDetail>()!.Show(new PopupTroopDetail.Argument(Troop, SubTroopId: 4006)).Forget();

        Assert.DoesNotContain("troop_desc", Text(Open<PopupTroopDetail>(), "descText"));
    }

    [Fact]
    public void WhoeverLookedAtTheDogMeetsHisMasterAgain()
    {
        Records.Troops.AddTroop(ActorDataId.FangTracker);
        var info = OpenTroop(ActorDataId.FangTracker);
        Click(info, "troopChangeButton");
        Click(info, "leftMoveButton"); // the model goes back to the pool
        while (_game.System.Popup.GetPopupCount() > 0)
        {
            _game.System.Popup.Back();
            _game.Run(0.5f);
        }

        _game.Await(_game.System.Popup.GetOrSpawn<PopupTroopsBarracks>()!.Show());

        var shown = Assert.Single(ObjectTree.Current.FindAll<LobbyFangTracker>()).Object;
        Assert.Equal((true, false), (shown.Find("fangtracker")!.IsActive, shown.Find("attackdog")!.IsActive));
    }

    [Fact]
    public void TrainingTakesNoMoreShardsThanTheCapNeedsAndPaysAllOrNothing()
    {
        Click(OpenTroop(), "trainingButton");
        var training = Open<PopupTroopTraining>();
        var (cap, ownShards) = (Troop.GetMaxLevel(), Troop.ShardCostType);
        // Rounded up, since shards can't be split: if the cap takes 1050 experience and a shard
        // gives 100, 11 shards are needed, and of the 500 chosen 489 stay.
        var needed = (int)Math.Ceiling(Troop.GetExpForLevels(cap) / (double)training.GetAddExp(1));
        var price = PopupTroopTraining.GetLevelUpCost(Troop, cap)[ownShards];

        training.SetShard(500, isTween: true);
        // Without the troop's own shards the click must take nothing at all, neither normal shards
        // nor a part of the price, and must give no experience.
        Click(training, "levelUpButton");
        Assert.Equal((0, 0, 500), (Troop.Level, Troop.Exp, Count(Currency.ShardNormal)));

        Inventory.AddItem(Table.Items.GetItem(ownShards)!.Id, price);
        Click(training, "levelUpButton");
        Assert.Equal((cap, 500 - needed, 0), (Troop.Level, Count(Currency.ShardNormal), Count(ownShards)));

        // Who leaps over the level that brings a pack doesn't get it.
        _game.Run(1.1f);
        Open<PopupTroopLevelUpEffect>().OnClickBackGround();
        _game.Run(0.5f);
        Assert.Empty(Records.TriggerPackage.ActiveTriggerPackageDataList);
    }

    [Theory]
    [InlineData(500, true)]
    [InlineData(0, false)] // what is stored would do for a level, but here only shards buy one
    public void ShardsFromAPackThatComesUpOverTheTrainingCountThereAndTheChoiceStays(int chosen, bool canLevelUp)
    {
        Records.Troops.AddExp(Troop.GetExpForLevels(1), Rifleman);
        Click(OpenTroop(), "trainingButton");
        var training = Open<PopupTroopTraining>();
        var button = training.Object.GetNamed<CustomButton>("levelUpButton");
        bool IsOffered() => button.Object.IsActive && button.Interactable;
        training.SetShard(chosen, isTween: false);
        var choice = Text(training, "levelText");
        // Not offered in either case: with 500 chosen the troop's own shards are lacking, with 0
        // nothing is chosen.
        Assert.False(IsOffered());

        Inventory.AddItem(Table.Items.GetItem(Currency.Crystal)!.Id, 40);
        Records.TriggerPackage.CheckTroopLevel(Rifleman, level: 7).Forget();
        _game.Run(0.5f);
        Click(Open<PopupSpecialPackAvailable>(), "buyButton");

        var shards = training.Object.GetNamed<TacticalShardView>("mainShardView").Object.GetNamed<Label>("countText").Text;
        // The pack brings 10 of the troop's own shards. They unlock the button where 500 was
        // chosen, and the level text proves that the choice wasn't reset. With 0 chosen, the
        // stored experience for one level must not unlock it.
        Assert.Equal(("10", choice, canLevelUp), (shards, Text(training, "levelText"), IsOffered()));
    }

    [Fact]
    public void APromotionNeedsTheCapAndTheMissionsAndLeadsBackToTheFirstTab()
    {
        var info = OpenTroop();
        Click(info, "elevateToggle");
        Assert.False(info.Object.Find("elevateView")!.IsActive);

        Inventory.AddItem(Table.Items.GetItem(Troop.ShardCostType)!.Id, 100);
        Records.Troops.AddExp(Troop.GetExpForLevels(Troop.GetMaxLevel()), Rifleman);
        Records.Troops.LevelUp(Rifleman, Troop.GetMaxLevel());
        Click(info, "elevateToggle");
        // At the cap the toggle works, but while missions are open this button must not lead to
        // the next popup.
        Click(info, "elevateButton");
        Assert.False(_game.System.Popup.Has<PopupTroopGradeUp>());

        for (var i = 0; i < Troop.MissionDataList.Count; i++)
            Records.Troops.ClearMission(Rifleman, i);
        Click(info, "elevateButton");
        Click(Open<PopupTroopGradeUp>(), "gradeUpButton");

        Assert.Equal(GradeType.Advanced, Troop.Grade);
        Assert.Equal("10", Text(Open<PopupTroopPromotionEffect>(), "oldText"));
        // The promotion has to lead back to the first tab, though the button was pressed on the
        // elevate tab.
        Assert.True(info.Object.Find("infoView")!.IsActive);
    }

    [Fact]
    public void APartShowsItsNewLevelAtOnceAndItsNewStatAfterTheBurst()
    {
        Inventory.AddItem(Table.Items.GetItem(Currency.BodydataBrain)!.Id, 100);
        Click(OpenTroop(), "slotBrain");
        var popup = Open<PopupCyberWareInfo>();

        Click(popup, "upgradeButton");
        // Right after the click the level is new and the value still the old one; 0.9 seconds
        // later the value has followed.
        Assert.Equal(("lv.2", "+1%"), (Text(popup, "levelText"), Text(popup, "statValueText")));
        _game.Run(0.9f);
        Assert.Equal("+2.2%", Text(popup, "statValueText"));
    }

    [Fact]
    public void AChipOfAWornTypeReplacesOnlyThatOne()
    {
        var part = Troop.CyberWareUnlockOrder[0];
        Inventory.AddItem(Table.Items.GetItem(Table.CyberWare.ItemMap[part].CostType)!.Id, 500);
        Records.Troops.LevelUpCyberWare(Rifleman, part, 11);
        var rows = Table.ItemUpgradeChips.Items.Where(row => row.Part == part).DistinctBy(row => row.Type).ToList();
        // Two chips share a type and a third has another: worn and spare come from rows[1], other
        // from rows[0]. With other and worn equipped, spare is the one chip left in the list, so
        // the first button there opens it.
        var (other, worn, spare) = (AddChip(rows[0]), AddChip(rows[1]), AddChip(rows[1]));
        Records.Troops.EquipChipItem(Rifleman, other);
        Records.Troops.EquipChipItem(Rifleman, worn);
        var info = OpenTroop();

        Click(info, "chipToggle");
        Click(info, "chipListView");
        var popup = Open<PopupChipInfo>();
        Click(popup, "equipButton");
        var lifted = new List<ChipSocketView>();
        popup.Object.Find("selectGo")!.CollectInChildren(lifted);
        // Just one socket may be offered, the one with the chip of the same type. Putting spare in
        // must send worn back to the list and leave other where it was.
        Assert.Single(lifted).Object.Get<CustomButton>()!.OnPointerClick(null);

        Assert.Equal([other, spare], Troop.TotalEquipInventoryUidList);
        Assert.Equal(worn, Assert.Single(info.Object.GetInChildren<LobbyItemInventoryView>()!.Items).UId);
    }

    [Fact]
    public void FiveHundredChipsNeedFewSlotsAndTheListKeepsItsPlace()
    {
        var rows = Table.ItemUpgradeChips.Items;
        for (var i = 0; i < 500; i++)
            AddChip(rows[i % rows.Count]);
        var info = OpenTroop();
        Click(info, "chipToggle");
        var (list, scroll) = (info.Object.GetInChildren<LobbyItemInventoryView>()!, info.Object.GetInChildren<InfiniteScrollLimit>()!);
        // Thirty rows down, so that a jump back to the top would show in the index of the first
        // slot.
        scroll.RectTransform.AnchoredPosition = new Vector2(0f, 30 * scroll.ItemScale);
        _game.Run(0.1f);

        // ElementAt(6) is the seventh slot, and its index leads to the chip in list.Items. The id
        // is read before the lock, so that a new order of the list can't change what is compared.
        var (index, entry) = scroll.ScrollItems.ElementAt(6);
        var shown = list.Items[index].UId;
        entry.Object.GetInChildren<CustomButton>()!.OnPointerClick(null);
        Click(Open<PopupChipInfo>(), "lockButton");

        Assert.InRange(scroll.ScrollItems.Count, 8, 32);
        Assert.InRange(scroll.ScrollItems.First!.Value.Index, 100, 124);
        Assert.Equal(shown, Assert.Single(Inventory.GetChipItems(), chip => chip.IsLock).UId);
    }

    [Fact]
    public void TheDepotSwapsItsModPopupAtALevelWithMissionsAndTheLaserIsStillToCome()
    {
        Records.Rcr.TestSetLevel(3);
        var depot = _game.System.Popup.Spawn<PopupRcrDepot>()!;
        _game.Await(depot.Show());
        Click(depot, "tacticalWeaponToggle");
        bool IsClickable(RcrTacticalWeapon weapon) => depot.Object.Find($"{weapon}")!.GetInChildren<CustomButton>()!.Enabled;
        Assert.Equal((true, false), (IsClickable(RcrTacticalWeapon.AreaShelling), IsClickable(RcrTacticalWeapon.OrbitalLaserStrike)));

        // The depot's button opens a popup of its own here, and upgrading there must replace that
        // popup by the level effect and bring up the depot's second button.
        Click(depot, "rcrUpgradeButton");
        Click(Open<PopupRcrRoverMod>(), "rcrUpgradeButton");
        _game.Run(0.3f);

        Assert.Equal(4, Records.Rcr.Level);
        Assert.False(_game.System.Popup.Has<PopupRcrRoverMod>());
        Assert.Equal("lv.4", Text(Open<PopupTroopLevelUpEffect>(), "oldLevelText"));
        Assert.True(depot.Object.Find("rcrUpgradeButton2")!.IsActive);
    }

    [Fact]
    public void TheDepotOffersNoLevelBeyondTheLast()
    {
        // One level is left: if the last row has level 20, the depot starts at 19. The button is
        // the same object before and after, so it must follow the upgrade without the depot being
        // opened again.
        Records.Rcr.TestSetLevel(Table.LevelRcr.Items[^1].Level - 1);
        var depot = _game.System.Popup.Spawn<PopupRcrDepot>()!;
        _game.Await(depot.Show());
        var button = depot.Object.GetNamed<CustomButton>("rcrUpgradeButton");
        Assert.True(button.Interactable);

        Click(depot, "rcrUpgradeButton");
        Click(Open<PopupRcrRoverMod>(), "rcrUpgradeButton");

        Assert.False(button.Interactable);
    }

    [Fact]
    public void ATroopAtRestCostsNoLayoutAndNoQuads()
    {
        OpenTroop();
        _game.Run(2f);
        // The counters are static, so it is their growth that counts and not their value. Two
        // seconds are run first to let the opening settle.
        var before = (ElementRect.Changes, InterfaceSystem.LookChanges, InterfaceSystem.StructureChanges);
        _game.Run(1f);
        Assert.Equal(before, (ElementRect.Changes, InterfaceSystem.LookChanges, InterfaceSystem.StructureChanges));
    }

    private static string Text(BaseView view, string name) => view.Object.GetNamed<Label>(name).Text;

    private int Count(Currency currency) => Inventory.Currency.GetItemCount(currency);

    private string AddChip(Table.ItemUpgradeChips row) => Inventory.AddItem(row.Id, 1)!.UId;

    /// <summary>
    /// Fetches an open popup without spawning it. IsType also fails on null and on a derived type.
    /// </summary>
    private T Open<T>()
        where T : class => Assert.IsType<T>(_game.System.Popup.Get<T>());

    private PopupTroopInfo OpenTroop(int troop = Rifleman)
    {
        var barracks = _game.System.Popup.Spawn<PopupTroopsBarracks>()!;
        _game.Await(barracks.Show());
        barracks.ShowPopupTroopInfo(troop, showSubTroop: false);
        _game.Step();
        return Open<PopupTroopInfo>();
    }

    /// <summary>
    /// Hands the click straight to the button, past the pointer and whatever lies above it on
    /// screen; whether a disabled button reacts is left to the button. Throws if the name isn't
    /// found.
    /// </summary>
    private void Click(BaseView view, string name)
    {
        view.Object.Find(name)!.GetInChildren<CustomButton>()!.OnPointerClick(null);
        _game.Step();
    }
}
