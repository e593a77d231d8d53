/*
 * Plays through the lobby on a test game: its popups and back key, the curtain over the map,
 * targets, level-ups, languages and coupons. The constructor loads the lobby and lets it settle
 * for half a second; each test then changes the records, clicks and reads the views. Click sends a
 * pointer click to the middle of an element and runs another half second, so a screen has time to
 * answer. Where a test needs two quick presses or a finer pause, it calls the handler or Input
 * itself.
 */
using UserData;
using View.Lobby;
using Table = Quarnel.Generated.Table;

namespace Quarnel.Game.Tests;

public sealed class LobbyTests : IDisposable
{
    private readonly TestGame _game = TestGame.Start();

    public LobbyTests()
    {
        _game.Await(TestSceneLoader.Enter("Lobby", new TestSetup()));
        _game.Run(0.5f);
    }

    private UserDataSystem Records => _game.System.UserData;

    private PopupSystem Popups => _game.System.Popup;

    private LobbyView Lobby => _game.System.GetCurrentScene<LobbyScene>()!.LobbyView;

    private bool AreBarsIn => ObjectTree.Current.Find<BottomMenuView>() != null;

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Four back keys in turn: close the upper list, close the last one, raise the question, put it
    /// away. The first list is shown twice but must need only one closing.
    /// </summary>
    [Fact]
    public void TheBarsReturnWithTheLastScreenAndOnlyThenTheBackKeyAsksToQuit()
    {
        var first = Popups.Spawn<PopupStrategicTarget>()!;
        first.Show(Records.StrategicTarget.Data).Forget();
        first.Show().Forget();
        Popups.Spawn<PopupStrategicTarget>()!.Show(Records.StrategicTarget.Data).Forget();

        foreach (var expected in new[] { (false, false), (true, false), (true, true), (true, false) })
        {
            Input.Tap(Key.Escape);
            _game.Run(0.5f);
            Assert.Equal(expected, (AreBarsIn, Popups.Has<PopupAlert>()));
        }
    }

    [Fact]
    public void TheMapIsDrawnAgainAsSoonAsARoomLetsItThrough()
    {
        var world = VisibleWorld.Current;
        LobbyRooms.OpenShop();
        _game.Run(1f);
        Assert.Equal(1, world.Curtains);
        Popups.Back();
        // Far shorter than the usual half second, so the curtain has to go at the start of the
        // closing and not at its end.
        _game.Run(0.06f);
        Assert.Equal(0, world.Curtains);

        _game.Run(1f);
        LobbyRooms.OpenShop();
        _game.Run(1f);
        // Leaves the scene with the shop still open; its curtain must not remain in the world that
        // follows.
        _game.Await(_game.System.Scene.ChangeScene<EmptyScene>());
        Assert.Equal(0, world.Curtains);
    }

    [Fact]
    public void TheMapIsSeenUntilTheRoomThatHidesItIsPainted()
    {
        InterfaceSystem.Current.HasPainter = true;
        LobbyRooms.OpenShop();
        _game.Run(1f);
        Assert.Equal(0, VisibleWorld.Current.Curtains);

        // Letting go of the elements held back now may bring up further ones in the next frames,
        // hence several rounds. The list is copied, since it may change while it is walked.
        for (var depth = 0; depth < 4; depth++)
        {
            foreach (var element in InterfaceSystem.Current.Elements.ToList())
                element.HeldBack?.LetGo();
            _game.Run(0.1f);
        }
        Assert.Equal(1, VisibleWorld.Current.Curtains);
    }

    /// <summary>Long names make the lists above the button grow.</summary>
    [Fact]
    public void TheButtonIntoEveryRegionIsWhollyOnTheScreen()
    {
        var worlds = Records.DefenseWorld;
        foreach (var actor in Table.Actors.Items)
            Records.Observed.AddActorTableId(actor.Id);
        var popup = Popups.Spawn<PopupRegionSelection>()!;
        foreach (var world in Table.DefenseWorlds.Items)
        {
            worlds.SetDefenseWorldId(world.Id);
            for (var region = 0; region < world.InGameInfo.Count; region++)
            {
                // Puts the region straight into slot 1, so that the same popup can be shown for
                // every region in turn.
                worlds.GetIndexToHotSpotUserData(1).RegionIndex = region;
                foreach (var language in Enum.GetValues<LocalizationType>())
                {
                    Records.GameSettings.SetLanguage(language);
                    popup.Show(PopupRegionSelection.Argument.Of(worlds, 1, [])).Forget();
                    _game.Step();
                    var button = popup.Object.GetNamed<CustomButton>("explorationButton").Rect;
                    // Min is the button's lower corner, so this is the height of its bottom edge
                    // on the screen; at least 20 must stay free below it.
                    var bottom = Canvas.ScreenAt(button.ToWorld(new Vector3(button.Min, 0f))).Y;
                    Assert.True(bottom >= 20f, $"{world.InGameInfo[region].Name} in {language}: {bottom}");
                }
            }
        }
    }

    [Fact]
    public void ATargetIsCollectedByClicksAndItsTroopCanNotBeClickedAway()
    {
        var targets = Records.StrategicTarget;
        Click(Lobby.Object.GetInChildren<StrategicTargetPreView>()!);
        for (var i = 0; i < 3; i++)
        {
            targets.ClearMission(i);
            _game.Step();
            Click(ObjectTree.Current.FindAll<StrategicTargetMissionView>()[i]);
            Assert.True(targets.GetMissionData(i)!.IsRewardReceived);
            while (Popups.Has<PopupReward>()) // the first press may only hurry it
            {
                Popups.Back();
                _game.Run(0.5f);
            }
        }

        Click(Popups.Get<PopupStrategicTarget>()!.Object.GetNamed<CustomButton>("rewardButton"));
        var unlocked = Popups.Get<PopupUnlocked>()!;
        // This click and the back key come too early: 2.5 seconds later the popup must still be
        // there, and then one click closes it.
        Click(unlocked);
        Popups.Back();
        _game.Run(2.5f);
        Assert.True(unlocked.IsShown);
        Click(unlocked);

        Assert.Equal((1, false), (targets.Index, unlocked.IsShown));
        Assert.Equal(targets.StrategicTargetCount - 1, ObjectTree.Current.FindAll<StrategicTargetLockView>().Count);
    }

    [Fact]
    public void TheLastTargetOpensTheMainRegionWhileItsListIsWatched()
    {
        var targets = Records.StrategicTarget;
        // Stands at the last target with its missions done and their rewards taken, so that just
        // the final reward is left. The text must change in the open list, without showing it
        // anew.
        targets.Data.Index = targets.StrategicTargetCount - 1;
        targets.Data.MissionDataList.ForEach(static mission => (mission.CurrentCount, mission.IsRewardReceived) = (mission.MissionInfo.Count, true));
        Click(Lobby.Object.GetInChildren<StrategicTargetPreView>()!);
        var list = Popups.Get<PopupStrategicTarget>()!;
        Assert.Equal(LocalizationManager.L("mainworld_unlock"), list.Object.GetNamed<Label>("mainWorldState").Text);

        Click(list.Object.GetNamed<CustomButton>("rewardButton"));

        Assert.Equal(LocalizationManager.L("mainworld_open"), list.Object.GetNamed<Label>("mainWorldState").Text);
    }

    [Fact]
    public void AfterABattleANewLevelIsShownAndTheShopSwitchesAutoSaveOn()
    {
        // Exactly enough experience for the next level, which the lobby shows as "02".
        Records.Profile.AddExp(Records.Profile.LevelUserTable.MaxExp);
        // The game's time stands still on the way to the lobby, yet the popups and their clicks
        // must work.
        _game.System.TimeScale.SetTimeScale(0f);
        LoadingScene.LeadToLobby().Forget();
        _game.Run(1f);
        var levelUp = Popups.Get<PopupBaseLevelUp>()!;
        Click(levelUp);
        _game.Run(2f);
        Assert.True(levelUp.IsShown);
        var lobby = _game.System.GetCurrentScene()!;
        Assert.Null(lobby.GetPlayList()); // its music begins when all is told
        Click(levelUp);
        _game.Run(0.5f);
        Assert.NotNull(lobby.GetPlayList());
        Assert.Equal(("02", 0), (Lobby.Object.GetNamed<Label>("levelText").Text, Popups.GetPopupCount()));

        _game.Await(Bootstrap.Bootstrapper.Login.StartLogin());
        _game.System.Reward.Reveal(Unlock.SupplyShop).Forget();
        Assert.True(Records.GameSettings.Data.IsAutoSaveOn); // the game may be closed while that is celebrated
        _game.Run(3.2f);
        Click(Popups.Get<PopupUnlocked>()!);
        var notice = Popups.Get<PopupAutosaveAlert>()!;
        Assert.Contains("on this device", notice.Object.GetInChildren<Label>()!.Text); // no folder is named, so there is no cloud
        // The notice is still open; its closing is what lets the profile become synchronized.
        Assert.False(Records.Profile.IsSynchronized);
        _game.Await(notice.Close());
        _game.Run(0.1f);
        Assert.True(Records.Profile.IsSynchronized);

        // Who has put off his choice isn't told that he is saved.
        PlayerServices.Preferences.Delete(ICloud.NoteKey);
        _game.Await(Records.Profile.UpdateNetData());
        Records.Profile.PostponeChoice();
        _game.System.LobbyEvent.DispatchEvent(LobbyEventType.EndOfUnlockItemReveal, Table.Items.GetItem(Unlock.SupplyShop)!.Id);
        Assert.Null(Popups.Get<PopupAutosaveAlert>());
    }

    /// <summary>
    /// A hot spot rounds 12.5 minutes up to 13 and a research down to 12, while 45 are cut to 30.
    /// Where no advertisement is left, the other way must be the one offered.
    /// </summary>
    [Theory]
    [InlineData(true, 45, true, 30)]
    [InlineData(true, 12.5, false, 13)]
    [InlineData(false, 12.5, false, 12)]
    [InlineData(false, 45, false, 30)]
    public void ASpeedUpOffersOneWayAndIsTakenOnce(bool isHotSpot, double minutesLeft, bool hasAds, int minutes)
    {
        // Uses up the advertisements for the cases that expect none.
        while (!hasAds && _game.System.Ads.CanAds(AdsLimitType.Accel))
            Records.AdsLimit.ShowAds(AdsLimitType.Accel);
        var (popup, end) = (Popups.Spawn<PopupAccel>()!, Utility.GetTime() + (minutesLeft * 60));
        var taken = new List<(bool, int)>();
        popup.Show().Forget();
        if (isHotSpot)
            popup.Refresh(new HotSpotData { LockUntilTime = end });
        else
            popup.Refresh(3600, new MutationNode { EvolutionTimeUntil = end });
        popup.SetClickEvent((isAds, time) =>
        {
            taken.Add((isAds, time));
            popup.OnClose();
        });

        var button = Assert.Single(ObjectTree.Current.FindAll<CustomButton>(), it => it.Object.Name.StartsWith("accel"));
        button.OnPointerClick(null);
        _game.Run(0.05f);
        // Comes 0.05 seconds after the first press, while the popup is closing, and must not be
        // taken as a second purchase.
        button.OnPointerClick(null);
        _game.Run(0.5f);

        Assert.Equal([(hasAds, minutes)], taken);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHasNotLearntToFightIsSentIntoBattle(bool hasRunThatCannotGoOn)
    {
        if (hasRunThatCannotGoOn)
        {
            var run = TestEntry.ForDefense(new TestSetup { Squad = ["RifleMan"] }).DefenseModeSettings!;
            run.State = ModeState.Playing;
            // At the highest allowed count the run can't be resumed, so the tutorial has to begin
            // a new battle in spite of it.
            run.ReconnectCountByStage[0] = Table.Config.GetIntData("MaxReconnectCount");
            Records.DefenseModeSetting.Save(run);
            Assert.False(Records.DefenseModeSetting.CanReconnect());
        }

        Records.Tutorial.Delete();
        _game.Await(LobbyScene.Open());
        _game.Run(0.1f);

        Assert.True(_game.System.Scene.IsCurrentScene<InGameDefenseScene>());
    }

    [Fact]
    public void AtRestItMakesNoGarbageBetweenTheTicksOfItsClocks()
    {
        _game.Await(TestSceneLoader.Enter("GrownLobby", new TestSetup { World = 2 }));
        _game.Run(3f);

        var bytes = new long[61];
        // Writes into an array made beforehand, so that the measuring adds no garbage of its own.
        foreach (ref var frame in bytes.AsSpan())
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            _game.Step();
            frame = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        // Up to 6 of the 61 frames may allocate, which leaves room for clocks that renew their
        // text.
        Assert.True(bytes.Count(static it => it > 0) <= 6, string.Join(' ', bytes));
    }

    [Fact]
    public void ALanguageChangesTheWholeLobby()
    {
        Click(Lobby.Object.GetNamed<CustomButton>("Settings"));
        Click(Popups.Get<PopupSettings>()!.Object.GetNamed<CustomButton>("Language"));
        Click(Popups.Get<PopupLocalization>()!.Object.GetNamed<ButtonLanguageView>("Spanish"));

        // Asks for the Spanish text by name, so the expectation doesn't depend on the language
        // that is set now.
        Assert.Contains(ObjectTree.Current.FindAll<Label>(),
            label => label.Text == LocalizationManager.GetText(LocalizationType.Spanish, "workshop"));
        Assert.True(AreBarsIn);
    }

    [Fact]
    public void EveryRewardOfATargetHasItsPicture()
    {
        // File names are in lower case: a key Foo_A would need
        // icon_item_strategictargets_foo_a_big.
        foreach (var reward in Table.StrategicTargets.Items.Select(target => target.ClearRewardItemData.ItemTable))
            Assert.NotNull(Assets.Load<Sprite>($"icon_item_strategictargets_{reward.Key}_big".ToLowerInvariant()));
    }

    /// <summary>
    /// Typing "Gi&lt;x", deleting the x and pasting "ft-7" with a line break must give Gift-7, so
    /// the field has to refuse both the &lt; and the break. Enter is pressed twice, but the metal
    /// may rise by 1 only.
    /// </summary>
    [Fact]
    public void ACouponIsTypedAndPastedInTheSettingsAndPaysOnce()
    {
        Assert.True(_game.Await(Bootstrap.Bootstrapper.Login.StartLogin()));
        var coupon = Bootstrap.ServerConfig.GetCouponDB().Child("Gift-7");
        _game.Await(coupon.Write(SerializeHelper.ToJson(new CouponData { ItemId = 1, MaxUseCount = 5 })));
        var metal = Records.InventorySystem.Currency.GetItemCount(Currency.Metal);
        Popups.Spawn<PopupSettings>()!.Show().Forget();
        _game.Run(0.5f);
        Click(Popups.Get<PopupSettings>()!.Object.Find("Coupon")!.Get<PressLook>()!);

        "Gi<x".ToList().ForEach(static letter => Input.Post(InputEvent.Type(letter)));
        _game.Step();
        Input.Tap(Key.Backspace);
        _game.Run(0.1f);
        Application.ReadClipboard = static () => "ft-7\n";
        Input.Post(InputEvent.Press(Key.Control));
        Input.Tap(Key.V);
        Input.Tap(Key.Enter);
        Input.Tap(Key.Enter);
        _game.Run(1f);

        Assert.Equal(metal + 1, Records.InventorySystem.Currency.GetItemCount(Currency.Metal));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void ALevelThatGivesLittleShowsNoEmptyPlaces(int gifts)
    {
        // A level at which no mutation is listed, so that nothing but the given items can fill the
        // places.
        var level = Table.LevelUser.Items.First(static row => Table.Mutation.Items.All(mutation => mutation.Level != row.Level));
        var popup = Popups.Spawn<PopupBaseLevelUp>()!;
        var shown = popup.Show(new(level, [.. Enumerable.Repeat(new InventoryItem(1, 5, 0), gifts)]));
        _game.Run(4f);
        List<ItemInventoryView> slots = [];
        popup.Object.CollectInChildren(slots);
        Assert.Equal(gifts, slots.Count);

        Click(popup);
        // The task of Show ends when the popup is closed, so this checks that one click was
        // enough.
        Assert.True(shown.IsCompletedSuccessfully);
    }

    private void Click(Component element)
    {
        var rect = element.Rect;
        // Min and Max are relative to the element's position: from (-50, -20) to (150, 60) the
        // middle lies at (50, 20) from it.
        Input.Click(Canvas.ScreenAt(rect.Position) + ((rect.Min + rect.Max) / 2f));
        _game.Run(0.5f);
    }
}
