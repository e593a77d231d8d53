/*
 * Supplies sample data to the small views that other screens are built from, and to the reward
 * popup. The Show overloads combine fixed figures with rows of the game's tables, which must
 * therefore be loaded first. Those whose view gives a task return it; the others just set the view
 * up. Cell_TroopMember is the one that needs the battle's field as well, since its troop comes
 * from Squad.
 */
using UserData;
using View.Lobby;

namespace Quarnel.Gallery;

// What many screens are made of.
internal static partial class ScreenSamples
{
    /// <summary>
    /// One row shared by the mutation views below, so that they all show the same mutation. The
    /// table must not be empty.
    /// </summary>
    private static Table.Mutation SampleMutation => Table.Mutation.Items[0];

    private static void Show(ChipCardView view)
        => view.Show(new InventoryItem(Table.Items.GetItemTypeToItemList(ItemType.UpgradeChip)[0].Id, 1, level: 0));

    private static Task Show(PopupReward view)
    {
        (Currency Kind, int Count)[] money = [(Quarnel.Currency.Metal, 12400), (Quarnel.Currency.Crystal, 60),
            (Quarnel.Currency.Essence, 8)];
        // The picks below need at least two materials, for index 1 and the last, and at least four
        // chips, for index 3.
        var mats = Table.Items.GetItemTypeToItemList(ItemType.Mat);
        var chips = Table.Items.GetItemTypeToItemList(ItemType.UpgradeChip);
        // The money is turned from currencies into item ids, since the popup takes inventory
        // items. The chip gets one index per gacha pool, all 0, so the list is as long as its
        // pools: three pools give [0, 0, 0].
        InventoryItem[] items =
        [
            .. money.Select(static it => new InventoryItem(Table.Items.GetItem(it.Kind)!.Id, it.Count, 0)),
            new(mats[1].Id, 3, 1),
            new(mats[^1].Id, 1, 2) { IsJackpot = true },
            new(chips[3].Id, 1, 0) { GachaIndexes = [.. Table.ItemUpgradeChips.ItemMap[chips[3].Id].GachaPools.Select(static _ => 0)] },
        ];
        return view.Show(new PopupReward.Argument(items, LocalizationManager.L("reward")));
    }

    private static Task Show(CurrencyMenuView view)
        => view.Show(new CurrencyMenuView.Data([Quarnel.Currency.Power, Quarnel.Currency.Metal, Quarnel.Currency.Crystal]));

    /// <summary>
    /// The time is counted from now at each showing, so it lies 160 ahead however late the page is
    /// opened.
    /// </summary>
    private static Task Show(CurrencyView view)
        => view.Show(new CurrencyView.Data(Quarnel.Currency.Power, "icon_item_power", 24, 30, Utility.GetTime() + 160));

    private static Task Show(VolumeView view) => view.Show(SoundType.BGM);

    /// <summary>
    /// Takes the first actor of the RCR table, which must have a row.
    /// </summary>
    private static Task Show(UnitRenderTextureView view) => view.TestShow(Table.Actors.GetActor(Table.Actors.ActorTableType.RCR)[0].Id);

    private static Task Show(ClassIconView view) => view.Show(new ClassIconView.Data(TroopType.Tanker, 1));

    private static Task Show(TroopInfoBar view)
        => view.Show(new TroopInfoBar.Data(CallSigns[0], LocalizationManager.L("rifleman"), TroopType.Fighter, 0));

    private static Task Show(PortraitView view) => view.Show(new PortraitView.Data(TroopIds[0], new(TroopType.Sniper, 2)));

    private static Task Show(CommonStatView view) => view.Show(new CommonStatView.Argument(LocalizationManager.L("actoratkdamage"), "412"));

    private static Task Show(SquadModuleIconView view)
        => view.Show(new SquadModuleIconView.LobbyArchiveFocusArg(SquadModuleType.HandGrenade));

    private static Task Show(MutationIconView view)
        => view.Show(new MutationIconView.Param(SampleMutation.ID, [new(TroopType.Fighter, 0)]));

    private static Task Show(IconMutationView view)
        => view.Show(new IconMutationView.Argument(SampleMutation.IconName, SampleMutation.IconFrameName));

    private static Task Show(InfoMainMutationView view)
        => view.Show(new InfoMutationView.Argument { MutationTable = SampleMutation, ViewLevel = 3, ViewNextLevel = 10 });

    /// <summary>
    /// The start lies 600 back and the end 1500 ahead, so the evolution is 600 of 2100 through,
    /// about 29%. Both are taken from the clock, which keeps that share the same whenever the view
    /// is shown.
    /// </summary>
    private static Task Show(InfoMutationView view) => view.Show(new InfoMutationView.Argument
    {
        State = InfoMutationView.State.Unlock,
        EvolutionTime = Utility.GetTime() - 600,
        EvolutionTimeUntil = Utility.GetTime() + 1500,
        MutationTable = SampleMutation,
        MutationGroupType = SampleMutation.Type,
        MutationSubType = SampleMutation.SubType,
    });

    /// <summary>
    /// Each setter returns the object for the next call, so the whole cell is set up in one chain.
    /// </summary>
    private static void Show(ItemInventoryView view)
        => view.SetIcon("icon_item_chip_4").SetGradePanel(GradeType2.Advanced).SetCount(14).SetRedDot(true).SetClickEvent(static () => { });

    /// <summary>
    /// SetItemData is called on what Init returns, so Init has to come first.
    /// </summary>
    private static void Show(ItemRewardView view)
        => view.Init().SetItemData(new ItemData(Table.Items.GetItem(Quarnel.Currency.Metal)!.Id, 12000));

    private static void Show(CommonFramePriceView view) => view.SetCost(Quarnel.Currency.Metal, 3000, Quarnel.Currency.Power, 5);

    private static void Show(CellSquadModule view)
        => view.InitializeForArchive(Table.SquadModules.ItemMap[SquadModuleType.ReloadBoost], showAllLvStats: true, isLock: false);

    /// <summary>
    /// A new Mutation built from the shared row's id, so no stored mutation is touched.
    /// </summary>
    private static void Show(SelectCellMutation view) => view.Initialize(new Mutation { Type = SampleMutation.ID, Level = 2 });

    /// <summary>
    /// Squad spawns all five troops on the field although the cell shows just the first.
    /// </summary>
    private static void Show(Cell_TroopMember view) => view.Initialize(Squad()[0]);
}
