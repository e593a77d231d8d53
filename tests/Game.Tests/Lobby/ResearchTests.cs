/*
 * Clicks through research popups in a grown lobby and compares what their views show with the
 * records behind them. The constructor enters the scene and clears its popups, so that a test
 * begins with nothing open. Open spawns a popup and waits for it, and Click turns an element into
 * a screen point and lets frames pass, so that a test can check the result directly afterwards.
 * The theory on mutation nodes clicks nothing and asks MutationNodeStates about data it builds
 * itself.
 */
using UserData;
using View.Lobby;
using Table = Quarnel.Generated.Table;

namespace Quarnel.Game.Tests;

/// <summary>Workshop, lab and archive, by mouse.</summary>
public sealed class ResearchTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    /// <summary>
    /// xUnit makes a new instance for each test case, so purchases and levels from one test don't
    /// reach the next through these records. The second run gives the cleared popups time to go
    /// before the first click.
    /// </summary>
    public ResearchTests()
    {
        _game.Await(TestSceneLoader.Enter("GrownLobby", new TestSetup()));
        _game.Run(0.5f);
        Popups.AllClear();
        _game.Run(0.3f);
    }

    private UserDataSystem Records => _game.System.UserData;

    private PopupSystem Popups => _game.System.Popup;

    public void Dispose()
    {
        _game.Dispose();
        // The clock is static and outlives the game, so a time set by a test has to be taken back
        // here.
        Clock.UseMachineTime();
    }

    [Fact]
    public void AStepIsLearnedAndCollectedAndDoubleClicksPayOnce()
    {
        var workshop = Open<PopupWorkshop>();
        var (row, metal) = (Table.Workshop.ItemMap[1], Owned(Currency.Metal));
        // Step 2 is clicked while step 1 is still unlearned, so no tech may be offered.
        Click(workshop.GetCellButton(2)!);
        Assert.False(Popups.Has<PopupTechInfo>());

        var step = workshop.Object.GetNamed<CellWorkshop>("CellWorkshop_1");
        for (var i = 0; i < row.TechList.Count; i++)
        {
            Click(step, $"CellTech_{i}");
            Click(Popups.Get<PopupTechInfo>()!.BuyButton, times: 2);
        }
        // The price is three times Cost_2 although each buy button was clicked twice; a second
        // payment would show as missing metal.
        Assert.Equal((CellWorkshop.ViewState.AllTech, metal - (3 * row.Cost_2)), (step.GetViewState(), Owned(Currency.Metal)));
        Assert.Equal(CellWorkshop.ViewState.Unlock, workshop.Object.GetNamed<CellWorkshop>("CellWorkshop_2").GetViewState());

        Click(step, "rewardButton");
        Assert.Equal(CellWorkshop.ViewState.RewardReceived, step.GetViewState());
    }

    [Fact]
    public void TheWorkshopsArrowsLeadToItsLastStepAndBack()
    {
        var workshop = Open<PopupWorkshop>();
        // The second round starts where the first ended. Finding one end's button and missing the
        // other's shows that the view has really moved.
        foreach (var (arrow, reached, left) in new[] { ("rightButton", 15, 1), ("leftButton", 1, 15) })
        {
            for (var i = 0; i < 11; i++)
                Click(workshop, arrow);
            Assert.NotNull(workshop.GetCellButton(reached));
            Assert.Null(workshop.GetCellButton(left));
        }
    }

    [Fact]
    public void TheLabCountsSamplesThatAreBoughtOverIt()
    {
        var tank = Open<PopupLab>().Object.GetInChildren<CellLabView>()!;
        var sample = Records.Lab.LabUserDataList[0].CostSampleType;

        // The amount changes behind the open popup, and a single step must be enough for the label
        // to follow.
        Records.InventorySystem.Currency.Set(Table.Items.GetItem(sample)!.Id, 77);
        _game.Step();

        Assert.Equal("77", tank.Object.GetNamed<Label>("sampleCountText").Text);
    }

    [Fact]
    public void AMutationIsRaisedUntilItMayEvolveAndItsNodeEndsWhileTheTreeIsOpen()
    {
        var lab = Open<PopupLab>();
        var group = Records.Lab.LabUserDataList[0];
        var mutation = group.Get(MutationType.HeightenAggression)!;
        Click(lab.Object.GetInChildren<CellLabView>()!);
        var tree = Popups.Get<PopupLabEvolution>()!;
        // The branch is tried before the main mutation has any level from this test, and must not
        // open yet.
        Click(tree, "infoMutationViewSub1");
        Assert.False(Popups.Has<PopupMutationEvolution>());

        Click(tree, "infoMutationViewMain");
        var upgrade = Popups.Get<PopupMutationUpgrade>()!;
        for (var level = 1; level <= 2; level++)
        {
            // The cost is read before the clicks, because the popup moves on to the next level
            // once one is bought. In the first round the mutation reaches level 1 while the popup
            // already shows 2.
            var left = Owned(Currency.VoidFactor) - upgrade.Data.CostCount;
            Click(upgrade, "upgradeButton", times: 45); // on through its celebration
            Assert.Equal((level, level + 1, left), (mutation.Level, upgrade.Data.ViewLevel, Owned(Currency.VoidFactor)));
        }
        Click(upgrade, "Close");

        Click(tree, "infoMutationViewSub1");
        Click(Popups.Get<PopupMutationEvolution>()!, "evolutionButton", times: 2);
        // The node is growing now, so the same click that opened the evolution before leads to the
        // speed-up instead.
        Click(tree, "infoMutationViewSub1");
        Assert.True(Popups.Has<PopupAccel>());
        var node = Assert.Single(mutation.MutationNodeList);
        var line = tree.Object.GetNamed<LineMutation>("lineMutation_Main_Sub_1").Object.Find("onLineGo")!;
        Assert.False(line.ActiveSelf);

        // EvolutionTimeUntil counts seconds from the Unix epoch, so this sets the clock one second
        // past the node's end. One step must then light the line, without the tree being opened
        // again.
        Clock.Use(() => DateTime.UnixEpoch.AddSeconds(node.EvolutionTimeUntil + 1));
        _game.Step();
        Assert.True(line.ActiveSelf);
    }

    [Fact]
    public void AMutationAtItsHighestLevelIsOfferedNoFurtherOne()
    {
        var (lab, group) = (Open<PopupLab>(), Records.Lab.LabUserDataList[0]);
        // One level below the highest, so that a single upgrade reaches the limit. Both currencies
        // are filled up so that money can't be what stops a further one.
        group.Get(MutationType.HeightenAggression)!.Level = Table.LabActiveNode.MaxLevel - 1;
        foreach (var currency in new[] { group.CostSampleType, Currency.VoidFactor })
            Records.InventorySystem.Currency.Set(Table.Items.GetItem(currency)!.Id, 9999);
        Click(lab.Object.GetInChildren<CellLabView>()!);
        var tree = Popups.Get<PopupLabEvolution>()!;
        var button = tree.Object.GetNamed<CustomButton>("levelUpButton");
        Click(button);
        Click(Popups.Get<PopupMutationUpgrade>()!, "upgradeButton", times: 45); // on through its celebration
        Click(Popups.Get<PopupMutationUpgrade>()!, "Close");

        // Step_1 comes twice: going back to it must turn off again what Step_2 turned on.
        foreach (var (step, isRaisable) in new[] { ("Step_1", false), ("Step_2", true), ("Step_1", false) })
        {
            Click(tree, step);
            Assert.Equal((isRaisable, !isRaisable), (button.Interactable, tree.Object.Find("maxLevelGo")!.IsActive));
        }
        Click(button);
        Assert.False(Popups.Has<PopupMutationUpgrade>());
    }

    [Fact]
    public void NoDotIsLeftOnAGroupWhoseStepsWereAllLookedAt()
    {
        var tree = Popups.Spawn<PopupLabEvolution>()!;
        var group = Records.Lab.LabUserDataList.First(static one => one.Has(MutationType.BodyProp));
        _game.Await(tree.Show(group));
        _game.Run(0.3f);
        Assert.True(Records.RedDot.IsRedDot(RedDotType.Lab, group.Type, -1));

        // Step_1 isn't clicked, so the dot has to go after visits to the other two alone.
        Click(tree, "Step_2");
        Click(tree, "Step_3");

        Assert.False(Records.RedDot.IsRedDot(RedDotType.Lab, group.Type, -1));
    }

    [Theory]
    [InlineData(1, 0, false, InfoMutationView.State.LevelLock, InfoMutationView.State.NodeLock)]
    [InlineData(2, 1, false, InfoMutationView.State.LevelLock, InfoMutationView.State.NodeLock)]
    [InlineData(5, 1, false, InfoMutationView.State.Unlock, InfoMutationView.State.NodeLock)]
    [InlineData(8, 2, true, InfoMutationView.State.Unlock, InfoMutationView.State.NodeLock)]
    [InlineData(7, 2, false, InfoMutationView.State.LevelLock, InfoMutationView.State.LevelLock)]
    [InlineData(8, 2, false, InfoMutationView.State.Active, InfoMutationView.State.Unlock)]
    public void LevelAndBranchesDecideWhichNodeMayBegin(
        int level, int nodes, bool isLastGrowing, InfoMutationView.State second, InfoMutationView.State ultimate)
    {
        var row = Table.Mutation.ItemMap[MutationType.Berserker];
        var mutation = new MutationData(row.ID) { Level = level };
        // Nodes are taken in the order of SubTypes. At level 8 with two of them, a last node that
        // still needs 60 seconds gives Unlock and NodeLock, while a finished one gives Active and
        // Unlock.
        mutation.MutationNodeList.AddRange(row.SubTypes.Take(nodes).Select(static type => new MutationNode { Type = (int)type }));
        if (isLastGrowing)
            mutation.MutationNodeList[^1].EvolutionTimeUntil = Utility.GetTime() + 60;

        Assert.Equal((second, ultimate), (MutationNodeStates.OfSub(mutation, row.SubType2), MutationNodeStates.OfUltimate(mutation, row)));
    }

    [Fact]
    public void AFoundModuleComesFirstPaysOnceAndItsPathCanBeWalked()
    {
        // SmartBullet is registered and TacticalAI is found; the checks below expect the found one
        // to lead the sorted list and to be the one that pays.
        var archive = Records.Archive.SquadModule;
        archive.Register(SquadModuleType.SmartBullet);
        archive.Find(SquadModuleType.TacticalAI);
        var (popup, crystals) = (Open<PopupArchive>(), Owned(Currency.Crystal));
        var list = popup.Object.GetInChildren<SquadModuleContainerView>()!;
        Click(popup, "btnSort");
        Assert.Equal(SquadModuleType.TacticalAI, list.CurrentItems[0]);

        Click(popup, "btnReward", times: 2);
        // The reward depends on the module's grade and is expected once for two clicks.
        var reward = Table.Config.ArchiveRewardsCrystal[Table.SquadModules.ItemMap[SquadModuleType.TacticalAI].Grade];
        Assert.Equal(crystals + reward, Owned(Currency.Crystal));
        _game.Run(1f);
        Popups.Back();
        _game.Run(1f);
        Assert.NotEmpty(popup.Object.GetNamed<Label>("TxtDesc").Text);

        Click(popup, "btnLookPath");
        var path = Popups.Get<PopupSquadModuleTree>()!;
        Click(path, "HyperPenetrator", times: 2); // not found yet
        Click(path, "SmartBullet", times: 2);
        // The clicks on the module not yet found must leave no trace: the path stands at
        // SmartBullet, and the archive behind it shows that module's name.
        Assert.Equal(-250f, path.Object.GetNamed<SquadModuleNodeView>("SmartBullet").Rect.AnchoredPosition.X);
        var exhibit = popup.Object.GetNamed<SquadModuleIconView>("focusedIconView");
        Assert.Equal(Table.SquadModules.ItemMap[SquadModuleType.SmartBullet].Name, exhibit.Object.GetNamed<Label>("txtName").Text);
    }

    [Fact]
    public void AnEmptyListHasNothingInFocus()
    {
        var list = Open<PopupArchive>().Object.GetInChildren<SquadModuleContainerView>()!;
        // Focus starts with a real module, so null can come only from the callback; a list that
        // never called it would fail.
        SquadModuleType? focus = SquadModuleType.SmartBullet;

        _game.Await(list.Show(new SquadModuleContainerView.Arg(id => focus = id, Enum.GetValues<SquadModuleType>())));

        Assert.Null(focus);
    }

    private int Owned(Currency currency) => Records.InventorySystem.Currency.GetItemCount(currency);

    private T Open<T>() where T : BaseView
    {
        var popup = Popups.Spawn<T>()!;
        _game.Await(popup.Show());
        _game.Run(0.3f);
        return popup;
    }

    private void Click(Component screen, string name, int times = 1) => Click(screen.Object.GetNamed<Component>(name), times);

    private void Click(Component element, int times = 1)
    {
        // Min and Max are taken as offsets from Position, so half their sum leads to the middle:
        // with -20 and 60 the click lands 20 beside it. The point is worked out once, so later
        // clicks hit whatever has come to lie there.
        var place = Canvas.ScreenAt(element.Rect.Position) + ((element.Rect.Min + element.Rect.Max) / 2f);
        for (var i = 0; i < times; i++)
        {
            Input.Click(place);
            // A single step between clicks keeps a double click within neighbouring frames; the
            // longer run after the loop lets popups open or close.
            _game.Step();
        }
        _game.Run(0.4f);
    }
}
