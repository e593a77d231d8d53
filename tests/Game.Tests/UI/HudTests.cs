/*
 * Plays short stretches of battle and looks at what the battle screen shows: skill cards,
 * countdown, head bars, gauges, currencies and grade frames. EnterBattle loads a stage in a test
 * game and stops while the squad is being placed; tests that need the fight skip the countdown and
 * run on. Others enter through TestRegion or TestBattle, or need no battle. Input, events and
 * changed values go in, time passes, and then the views are compared with the state behind them.
 */
namespace Quarnel.Game.Tests.UI;

public sealed class HudTests
{
    private static readonly Vector2 Field = new(1300f, 560f);

    [Theory]
    [InlineData("down field up", true, false)]
    [InlineData("down field card up", false, true)]
    [InlineData("down up", false, true)]
    [InlineData("down up field down up", true, false)]
    [InlineData("down up down up", false, false)]
    public void ACardFiresItsSkillByDragOrByTwoClicks(string gesture, bool isFired, bool isAiming)
    {
        using var game = TestGame.Start();
        var (mode, hud) = EnterBattle(game);
        hud.DeplyingForWaveView.SkipTimer();
        game.Run(3f);
        var card = hud.Object.GetInChildren<TroopInfoView>()!;
        // Without a full charge CanUseSkill could be false from the start and would read as fired
        // below.
        card.ActionSkillStatus!.FullChargeCoolTime();
        var onCard = Canvas.ScreenAt(card.Transform.Position);

        // The pointer starts on the card. Letting go in the field fires, after a drag or as a
        // second click; letting go on the card begins to aim, and a second click there calls it
        // off. The place of the card is kept from before, since it moves to another parent while
        // aiming.
        foreach (var step in ("card " + gesture).Split(' '))
        {
            Input.Post(step switch
            {
                "down" => InputEvent.Press(Key.MouseLeft),
                "up" => InputEvent.Release(Key.MouseLeft),
                _ => InputEvent.Move(step == "card" ? onCard : Field),
            });
            game.Run(0.1f);
        }
        game.Run(1f);

        Assert.Equal((isFired, isAiming), (!card.CanUseSkill(), mode.BulletTime.IsPlayBulletTime));
        Assert.Equal(isAiming ? hud.SkillUsingInfoView.Object : hud.TroopInfoViewContainer.Object, card.Object.Parent);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void APauseOnTheMarchBringsBackNoButtonThatNobodySees(bool isMarchingOff)
    {
        using var region = TestRegion.Enter(new TestSetup { Squad = ["RifleMan"], Tactical = RcrTacticalWeapon.AreaShelling });
        var (mode, hud) = (region.Mode, (InGameDefenseView)region.Mode.View);
        // Without marching off the condition holds at once, and the pause falls on the way in;
        // otherwise the battle is played up to its end rule.
        region.PlayUntil(() => !isMarchingOff || mode.Rule is { IsEndRule: true });
        region.WaitUntil(() => hud.MainGroups[0].Alpha == 0f);
        // Points enough for the weapon, so that a lack of them can't be what keeps the click from
        // aiming.
        mode.MyPlayerState.TwRcr!.SetTacticalPoint(float.MaxValue);
        Input.Tap(Key.Escape);
        region.Game.Run(0.5f);
        region.System.Popup.Back();
        region.Game.Run(0.7f);

        Assert.Equal((0f, false), (hud.MainGroups[0].Alpha, IsAimedByAClick()));

        // The same click works once the battle is on, which shows that the one before did not
        // simply miss its place.
        region.PlayUntil(() => mode.IsPlay);
        region.Game.Run(0.5f);
        Assert.True(IsAimedByAClick());

        // Not a mere question: it clicks, and a click that works leaves bullet time on.
        bool IsAimedByAClick()
        {
            Input.Click(ScreenBox.Of(hud.TacticalWeaponUIView.Rect).Middle);
            region.Game.Run(0.1f);
            return mode.BulletTime.IsPlayBulletTime;
        }
    }

    [Theory]
    [InlineData(4003)]
    [InlineData(4007)] // carries no weapon that would announce him
    public void WhoJoinsInABattleGetsACardForHisSkill(int troopId)
    {
        using var game = TestGame.Start();
        var (mode, hud) = EnterBattle(game);
        hud.DeplyingForWaveView.SkipTimer();
        game.Run(3f);

        // The troop goes into the user data first, then the battle is told. The new card has to
        // come last and hold the very status object of the newcomer's skill.
        game.System.UserData.Troops.AddTroop(troopId);
        game.Await(mode.Reward.OnAddTroop(isChoice: false, troopId, modulePicks: 0));
        game.Run(0.5f);

        List<TroopInfoView> cards = [];
        hud.TroopInfoViewContainer.Object.CollectInChildren(cards);
        var skill = mode.FindTroop(troopId)!.ActorSystems.SkillSystem.GetFirstSkillStatus<ActionSkillStatus>();
        Assert.Equal(mode.SubUnits.Count, cards.Count);
        Assert.Same(skill, cards[^1].ActionSkillStatus);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void TheCountdownStartsTheStageOnceUnlessItIsCancelled(bool isCancelled, int expected)
    {
        using var game = TestGame.Start();
        var (_, hud) = EnterBattle(game);
        var starts = 0;
        game.System.InGameEvent.AddListener((type, _) => starts += type == InGameEventType.StartStage ? 1 : 0);

        if (isCancelled)
            hud.DeplyingForWaveView.CancelWave();
        // Outlasts the countdown, so that a second start, or one after cancelling, would be
        // counted.
        game.Run(16f);

        Assert.Equal(expected, starts);
        Assert.False(hud.DeplyingForWaveView.IsOpen);
    }

    /// <summary>
    /// 100 + 50 is more than the maximum, so the bar stands for 150 and is split 100 to 50, with
    /// the shield from the far end. 40 + 30 fits into 100, so the shield is filled up to 0.7,
    /// counted from the same end as the health, and 0.3 of it shows. A maximum of 0 gives empty
    /// bars instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(100f, 50f, 100f, 100f / 150f, 50f / 150f, true)]
    [InlineData(40f, 30f, 100f, 0.4f, 0.7f, false)]
    [InlineData(0f, 0f, 0f, 0f, 0f, false)]
    public void AShieldLengthensTheHealthOrSharesItsBar(float hp, float shield, float max, float hpFill, float shieldFill,
        bool isFromFarEnd)
        => Assert.Equal((hpFill, shieldFill, isFromFarEnd), HpGauge.GetFills(hp, shield, max));

    [Fact]
    public void AnEnemyShowsItsBarFromItsFirstHitAndTheNextBearerStartsAfresh()
    {
        using var battle = TestBattle.Start();
        battle.Mode.HasHeadBars = true;
        var enemy = battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 6f);
        var bar = enemy.HeadBarView!;
        battle.Run(0.5f);
        Assert.Equal(0f, bar.Object.Get<ElementGroup>()!.Alpha);

        battle.System.ActorEvent.DispatchEvent(new ActorEventBeHit(enemy.Id, default!));
        enemy.Info.Hp /= 2f;
        battle.Run(0.2f);
        Assert.Equal(0.5f, bar.Object.GetNamed<Image>("Fill").FillAmount, 0.01f);

        enemy.Destroy(); // while its bar still fades in
        battle.Step();
        // The next enemy gets the very same bar. The second that follows gives a fade left over
        // from the first bearer time to show itself; alpha 0 and a full bar mean that nothing was
        // carried over.
        Assert.Same(bar, battle.Spawn(5001, InGameModeBase.EnemyTeam, x: 6f).HeadBarView);
        battle.Run(1f);
        Assert.Equal((0f, 1f), (bar.Object.Get<ElementGroup>()!.Alpha, bar.Object.GetNamed<Image>("Fill").FillAmount));
    }

    [Fact]
    public void ABarStandsOverItsBearerAndStopsBelowTheHud()
    {
        using var region = TestRegion.Enter(troops: 2);
        region.Game.Run(5f);
        var (front, back) = (region.Mode.SubUnits[0], region.Mode.SubUnits[1]);
        (front.Transform.Position, back.Transform.Position) = (Vector3.Zero, new Vector3(0.4f, 0f, 0.1f));
        region.Game.Run(0.1f);
        Assert.Equal(HeadOf(back), PlaceOf(back));

        // Far above the edge of the screen: the bar keeps the X of the head but stops at 85
        // percent of the height.
        back.Transform.Position = new Vector3(0.4f, 20f, 0f);
        region.Game.Run(0.1f);
        Assert.Equal((HeadOf(back).X, ScreenSpace.Height * 0.85f), (PlaceOf(back).X, PlaceOf(back).Y));

        static Vector2 HeadOf(IActionActor actor)
        {
            var seen = ScreenSpace.FromWorld(actor.View.GetRoot(ViewLocation.HP).Position);
            return new(seen.X, seen.Y);
        }
        // Anchored positions count from the middle of the screen, HeadOf from its corner, hence
        // half the size on top.
        static Vector2 PlaceOf(IActionActor actor) => actor.HeadBarView!.Rect.AnchoredPosition + (ScreenSpace.Size / 2f);
    }

    [Fact]
    public void TheGaugeOfKillPointsTellsWhatThereIsNow()
    {
        using var region = TestRegion.Enter();
        var mode = region.Mode;
        region.PlayUntil(() => mode.IsPlay, slays: false);
        mode.Currency.AddActorDropItem(mode.Currency.KillPointItemId, 0.4f * mode.MaxKillPoint);

        mode.MySquadModuleSystem!.Add(SquadModuleType.HeavyBullet, isReconnect: false);
        region.Game.Run(0.1f);
        Assert.Equal(Share(), Shown(mode.View.Object), 0.001f);

        var pause = region.System.Popup.Spawn<PopupInGamePause>()!;
        pause.Show().Forget();
        region.Game.Run(0.2f); // the battle is coming to rest
        // Comes while the pause popup is already shown, so its gauge must follow and not just
        // start with the right share.
        mode.Currency.AddActorDropItem(mode.Currency.KillPointItemId, 0.2f * mode.MaxKillPoint);
        region.Game.Run(1f);
        Assert.Equal(Share(), Shown(pause.Object), 0.001f);

        float Share() => mode.Currency.KillPointAmount.CurrentValue / mode.MaxKillPoint;

        static float Shown(GameObject screen) => screen.GetInChildren<InGameUpgradeInfoView>()!.Object.GetInChildren<Gauge>()!.Value;
    }

    [Fact]
    public void AClearedStageIsCheeredWhileItCanStillBeSeen()
    {
        using var region = TestRegion.Enter();
        var hud = region.Mode.View;

        region.PlayUntil(() => hud.Object.GetNamed<InGamePopupView>("StageClearPopupView").IsOpen);

        Assert.Equal((true, 1f), (region.Mode.IsPlay, hud.MainGroups[0].Alpha));
    }

    [Fact]
    public void TheCurrencyBarFollowsTheInventory()
    {
        using var game = TestGame.Start();
        var menu = TopMenuView.Make("barracks", Currency.Power, Currency.Metal).AddTo(game.System.GetCurrentScene()!.UIRoot_1).Object;
        var inventory = game.System.UserData.InventorySystem;

        inventory.AddItem(Table.Items.GetItem(Currency.Metal)!.Id, 1250);
        game.Step();

        var entries = new List<CurrencyView>();
        menu.CollectInChildren(entries);
        // Power is shown with its limit, Metal without. Metal comes first although Power was named
        // first, so entries[1] is Power.
        var power = $"{inventory.Currency.GetItemCount(Currency.Power)}/{game.System.CurrencyAutoCharge.GetMaxCount(Currency.Power)}";
        Assert.Equal([$"{inventory.Currency.GetItemCount(Currency.Metal)}", power],
            entries.Select(it => it.Object.GetNamed<Label>("txtAmount").Text));

        // It was full until now: the payment itself starts the clock.
        inventory.Currency.Remove(Currency.Power, 5);
        game.Run(0.1f);
        Assert.NotEqual("", entries[1].Object.GetNamed<Label>("timeUntilText").Text);
    }

    /// <summary>
    /// The digit is the last character of the sprite's name. With Grade_2, Superior is step 6 for
    /// the frame but step 3 for the line; None takes step 1 in both.
    /// </summary>
    [Theory]
    [InlineData(CommonFrameGradeView.FrameGradeType.Grade_1, GradeType2.SemiAdvanced, '2', '2')]
    [InlineData(CommonFrameGradeView.FrameGradeType.Grade_2, GradeType2.Superior, '6', '3')]
    [InlineData(CommonFrameGradeView.FrameGradeType.Grade_2, GradeType2.None, '1', '1')]
    public void AFrameCountsItsGradeInThreeOrSixSteps(CommonFrameGradeView.FrameGradeType type, GradeType2 grade, char frameDigit,
        char lineDigit)
    {
        using var game = TestGame.Start();
        var frame = new Image { Sprite = Sprite.Find("kit_slot_grade_1") };
        var line = new Image { Sprite = Sprite.Find("panel_inventory_item_line_grade_1") };

        new CommonFrameGradeView(type, [frame], [line]).Initialize(grade);

        Assert.Equal((frameDigit, lineDigit), (frame.Sprite!.Name[^1], line.Sprite!.Name[^1]));
    }

    /// <summary>Ends while the player places his squad.</summary>
    private static (InGameModeStage Mode, InGameView Hud) EnterBattle(TestGame game)
    {
        Dice.Seed(1);
        TestSceneLoader.Enter("Defense", new TestSetup { Squad = ["RifleMan"], Weapons = [Weapon.OverloadFireSystem] }).Forget();
        // Enter is not awaited, so it loads while Await lets frames pass. The scene may be null
        // until then, which is why mode and view are fetched afterwards.
        game.Await(Wait.Until(() => game.System.InGameScene?.View.DeplyingForWaveView.IsOpen == true).AsTask());
        return (game.System.GetInGameMode<InGameModeStage>()!, game.System.InGameScene!.View);
    }
}
