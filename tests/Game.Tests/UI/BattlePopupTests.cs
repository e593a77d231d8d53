/*
 * Puts popups up in a running battle and checks what they answer, what they cost and when they let
 * themselves be closed. Show often returns a task that ends with the player's answer, so the tests
 * keep it, let time pass with Run, press buttons by name through Click and read the result with
 * Done. The module offer differs: OfferModules waits until it is shown, and the choice comes from
 * WaitSelectAndGetResult. The waits between clicks matter, since several popups ignore input for a
 * while after they come up.
 */
using UserData;

namespace Quarnel.Game.Tests.UI;

public sealed class BattlePopupTests : IDisposable
{
    private readonly TestBattle _battle = TestBattle.Start();

    private PopupSystem Popups => _battle.System.Popup;

    public void Dispose() => _battle.Dispose();

    [Fact]
    public void TheBattleGoesOnOnlyWhenTheLastPopupHasClosed()
    {
        var pauses = new List<bool>();
        _battle.System.InGameEvent.AddListener((type, args) =>
        {
            if (type == InGameEventType.GamePause)
                pauses.Add((bool)args[0]);
        });
        var (first, second) = (Popups.Spawn<PopupInGamePause>()!, Popups.Spawn<PopupInGamePause>()!);
        first.Show().Forget();
        _battle.Run(0.2f); // the second comes while the first still waits for the battle to stop
        second.Show().Forget();
        _battle.Run(1f);
        Assert.True(first.IsShown && second.IsShown);

        // Two popups stop the battle twice, but closing the upper one must report nothing; the
        // false comes with the second.
        Popups.Back();
        _battle.Run(1f);
        Assert.Equal([true, true], pauses);

        Popups.Back();
        _battle.Run(1f);
        Assert.Equal([true, true, false], pauses);
        Assert.Equal(0, Popups.GetPopupCount());
    }

    [Fact]
    public void GivingUpIsAskedOnce()
    {
        _battle.System.UserData.Tutorial.AddClearedTutorial(TutorialType.All);
        var pause = Popups.Spawn<PopupInGamePause>()!;
        pause.Show().Forget();
        // Cancel must leave the pause popup open and its button able to ask again; the second
        // answer closes it.
        foreach (var answer in new[] { "Cancel", "Give up" })
        {
            _battle.Run(1f);
            Click(pause, "btnGiveUp");
            _battle.Run(0.5f);
            Assert.True(pause.IsShown);
            var question = Popups.Get<PopupAlert>()!;
            (answer == "Cancel" ? (Action)question.OnClickCancel : question.OnClickConfirm)();
        }
        Assert.True(pause.IsClosing);
    }

    [Fact]
    public void ACardNamesWhomItHelpsAlsoWhereOnlyTheNewcomerIsShown()
    {
        // The tuple is evaluated from the left, so the shielder is fetched before the offer opens.
        // The offer itself names just troop 4001, yet the card must mention the shielder.
        var (shielder, popup, cards, words) = (_battle.Troop(4002), OfferModules(), new List<CellSquadModule>(), new List<Label>());
        popup.Refresh([new(SquadModuleType.HeavyBullet, 0)]);
        popup.Object.CollectInChildren(cards, includeInactive: true);
        _battle.Run(1f);
        cards[0].Object.CollectInChildren(words);

        Assert.Contains(shielder.Info.ActorName, words.Select(static label => label.Text));
    }

    [Fact]
    public void AModuleIsPickedOnceAndOnlyWhenAllCardsLie()
    {
        var popup = OfferModules();
        var pick = popup.WaitSelectAndGetResult();
        // OfferModules returns as soon as the popup is shown, when the cards don't lie yet: a card
        // and the back key must both be ignored then.
        Click(popup, "Card_1");
        Popups.Back();
        _battle.Run(1f);
        Assert.False(pick.IsCompleted);

        Click(popup, "Card_2");
        Click(popup, "Card_1");
        _battle.Run(0.1f);
        // Card_2 is the second module offered, ShockMac. The click on Card_1 right after it comes
        // too late, and with two modules Card_3 stays hidden.
        Assert.Equal(SquadModuleType.ShockMac, Done(pick));
        Assert.False(popup.Object.Find("Card_3")!.ActiveSelf);
    }

    [Fact]
    public void FreeRerollsComeBeforeFilmsAndOneThatFindsNothingLeavesTheOffer()
    {
        var (records, rerolls) = (_battle.System.UserData, 0);
        records.DefenseWorld.GetIndexToHotSpotUserData(1).RegionIndex = 4;
        records.DefenseWorld.ClearHotSpot(1);
        LearnReroll();
        // The first reroll replaces the offer by ShockMac alone. The second returns without a
        // Refresh, as one that finds nothing, and the offer must stay.
        var popup = OfferModules(it =>
        {
            if (++rerolls > 1)
                return;
            it.Refresh([new(SquadModuleType.ShockMac, 0)]);
            it.PlayAppearCellAnim();
        });
        var pick = popup.WaitSelectAndGetResult();

        // Expected counts after each pair of clicks: the film button does nothing while a free
        // reroll is left (0), the free one works once (1) and is then used up (1). The film after
        // the loop makes it 2.
        foreach (var (button, expected) in new[] { ("reselectAdsButton", 0), ("reselectButton", 1), ("reselectButton", 1) })
        {
            _battle.Run(1f);
            Click(popup, button);
            Click(popup, button);
            Assert.Equal(expected, rerolls);
        }
        Click(popup, "reselectAdsButton");
        _battle.Run(1f);
        Click(popup, "Card_1");
        _battle.Run(0.1f);

        Assert.Equal((2, SquadModuleType.ShockMac), (rerolls, Done(pick)));
    }

    [Fact]
    public void ASceneThatEndsUnderTheOfferLeavesNobodyWaitingAndNoTimeStopped()
    {
        var pick = OfferModules().WaitSelectAndGetResult();
        // Time is stopped first, so that leaving has to cancel the waiting choice and also set the
        // scale back to 1.
        _battle.System.TimeScale.SetTimeScale(0f);

        _battle.Leave();
        _battle.Run(1f);

        Assert.True(pick.IsCanceled);
        Assert.Equal(1f, Time.Scale);
    }

    [Fact]
    public void NobodyRerollsBeforeTheFourthRegionIsWon()
    {
        // The technology is learned here, so it is the unwon region that must keep both kinds of
        // reroll away.
        LearnReroll();
        var popup = OfferModules();

        Assert.False(popup.ActiveReselect || popup.ActiveAdsReselect);
    }

    [Fact]
    public void AMutationIsOfferedWithTheNumbersThatResearchHasGivenIt()
    {
        var (popup, row) = (Popups.Spawn<PopupMutationSelection>()!, Table.Mutation.ItemMap[MutationType.RageFlesh]);
        var mutation = new Mutation { Type = row.ID, Level = 7 };

        popup.Show(new PopupMutationSelection.Argument("", "", _battle.Troop(4001), mutation, static _ => { })).Forget();
        _battle.Run(1f);

        var texts = new List<Label>();
        popup.Object.GetInChildren<InfoMainMutationView>()!.Object.CollectInChildren(texts);
        Assert.Contains(row.GetDesc(mutation.Level, showUpgrade: false, row.TypeColor), texts.Select(static label => label.Text));
    }

    [Fact]
    public void TheMutationShownLastIsTheOneThatIsTaken()
    {
        var (first, second) = (new Mutation { Type = Table.Mutation.Items[0].ID }, new Mutation { Type = Table.Mutation.Items[1].ID });
        var popup = Popups.Spawn<PopupMutationSelection>()!;
        var answer = popup.Show(new PopupMutationSelection.Argument("", "", _battle.Troop(4001), first, it => it.RefreshMutation(second)));
        _battle.Run(1f);

        for (var i = 0; i < 5; i++)
            Click(popup, "reselectButton");
        // The first mutation counts as seen, and each reselection that was granted adds one: with
        // a limit of 1 the length is 2, however often the button is pressed.
        Assert.Equal(1 + Table.Config.GetIntData("MutationReselectMaxCount"), popup.IgnoreMutationTypeArray.Length);

        Click(popup, "selectButton");
        _battle.Run(1f);
        Assert.Equal((true, second), Done(answer));
    }

    [Theory]
    [InlineData(0, false)] // too poor: the seconds run out
    [InlineData(3, true)]
    public void ARevivalIsPaidOnce(int affordable, bool isRevived)
    {
        var (item, cost) = (Table.Config.GetIntData("RevivalCostItemId"), Table.Config.GetIntData("RevivalCostCount"));
        var inventory = _battle.System.UserData.InventorySystem;
        // Empties the stock first, so that it holds exactly affordable times the cost. At a cost
        // of 10 and 3 affordable that is 30, and two quick clicks must leave 20. With nothing to
        // pay, RunUntil waits for the countdown to answer.
        _battle.System.UserData.PayItem(item, inventory.GetItemCount(item));
        if (affordable > 0)
            inventory.AddItem(item, affordable * cost);
        var popup = Popups.Spawn<PopupInGameRevival>()!;
        var answer = popup.Show(0);
        _battle.Run(1f);

        Click(popup, "revivalButton");
        Click(popup, "revivalButton");
        _battle.RunUntil(() => answer.IsCompleted);

        Assert.Equal((true, isRevived), Done(answer));
        Assert.Equal(Math.Max(0, affordable - 1) * cost, inventory.GetItemCount(item));
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void AFilmHoldsTheSecondsAndRevivesOnlyWhileTheOfferStands(bool isLeft, int revivals)
    {
        var (film, heard) = (new TaskCompletionSource<bool>(), 0);
        // The film is a task that the test ends itself, which puts the whole countdown between its
        // start and its end.
        SponsorBroadcasts.Screen = () => film.Task;
        _battle.System.InGameEvent.AddListener((type, _) => heard += type == InGameEventType.GameContinue ? 1 : 0);
        var popup = Popups.Spawn<PopupInGameRevival>()!;
        var answer = popup.Show(0);
        _battle.Run(1f);

        Click(popup, "advertisementButton");
        _battle.Run(Table.Config.GetFloatData("PopupRevivalTime"));
        Assert.False(answer.IsCompleted);
        // Leaving while the film runs settles the answer as (false, false); the film that ends
        // afterwards must not revive anybody.
        if (isLeft)
            popup.Close().Forget();
        _battle.Run(1f);
        film.SetResult(true);
        _battle.Run(1f);

        Assert.Equal(((!isLeft, !isLeft), revivals), (Done(answer), heard));
    }

    /// <summary>Who presses Esc in the moment of the defeat means to pause.</summary>
    [Fact]
    public void ARevivalCanBeDeclinedOnlyOnceItSaysSo()
    {
        var popup = Popups.Spawn<PopupInGameRevival>()!;
        var answer = popup.Show(0);
        // Two seconds in, the hint is hidden and Back must do nothing; at four seconds the hint is
        // there and Back closes.
        foreach (var isHint in new[] { false, true })
        {
            _battle.Run(2f);
            Popups.Back();
            Assert.Equal((isHint, isHint), (popup.Object.Find("tapSkipText")!.ActiveSelf, popup.IsClosing));
        }
        _battle.Run(1f);
        Assert.Equal((false, false), Done(answer));
    }

    [Fact]
    public void ARevivalStaysOnOfferWhileThePlayerIsInAnotherWindow()
    {
        var answer = Popups.Spawn<PopupInGameRevival>()!.Show(0);
        _battle.Run(1f);

        Application.SetPaused(true);
        // Twice the countdown passes while paused, so one that ran on would have ended. RunUntil
        // then shows that it goes on after the return.
        _battle.Run(2f * Table.Config.GetFloatData("PopupRevivalTime"));
        Assert.False(answer.IsCompleted);

        Application.SetPaused(false);
        _battle.RunUntil(() => answer.IsCompleted);
    }

    [Theory]
    [InlineData(true, 3)]
    [InlineData(false, 1)]
    public void AMutationIsDrawnAgainOnceForNothingAndThenForEachFilmThatWasWatched(bool isWatched, int draws)
    {
        SponsorBroadcasts.Screen = () => Task.FromResult(isWatched);
        var (popup, drawn) = (Popups.Spawn<PopupMutationSelection>()!, 0);
        // Draw reads the counter at the moment of the call: the first offer is row 0, and each new
        // draw raises the counter before it fetches the next row. The row taken in the end thus
        // tells how many draws were granted.
        var answer = popup.Show(new("Emil", "Underfell", _battle.Troop(4001), Draw(), asking =>
        {
            drawn++;
            asking.RefreshMutation(Draw());
        }));
        _battle.Run(1f);

        // Four rounds bring more clicks than draws: three are granted with films watched to the
        // end, one without.
        for (var i = 0; i < 4; i++)
        {
            Click(popup, "reselectAdsButton");
            Click(popup, "reselectButton");
            _battle.Run(3f);
        }
        popup.Object.Find("selectButton")!.GetInChildren<CustomButton>()!.OnPointerClick(null);
        _battle.Run(1f);

        Assert.Equal(Table.Mutation.Items[draws].ID, Done(answer).Item2!.Type);

        Mutation Draw() => new() { Type = Table.Mutation.Items[drawn].ID };
    }

    [Fact]
    public void ATalkGivesOneRewardAndEndsWhenThatIsGiven()
    {
        var rows = Table.Dialogue.GetDialogue(groupId: 1121, isFirst: true)!;
        var offers = rows.Where(row => row.StageEventInfoGroupId > 0)
            .ToDictionary(row => row.Id, _ => Table.SupplyRewards.Items.Take(3).ToList());
        var given = new List<Table.SupplyRewards>();
        var popup = Popups.Spawn<PopupDialogue>()!;
        popup.SetRewardCallback(given.Add);
        var answer = popup.Show(new PopupDialogue.Argument("quartermaster", "icon_port_quartermaster", rows, offers));

        for (var i = 0; i < 60; i++)
        {
            _battle.Run(0.1f);
            // Choice_2 is tried before Choice_1, so where both stand the second offer is taken,
            // which is Items[1]. The click on Choice_1 right after it must not give a second
            // reward.
            foreach (var button in new[] { "nextButton", "finishButton", "Choice_2", "Choice_1" })
                Click(popup, button);
        }
        // The reward is chosen, but the answer waits until SetReward tells that it has been handed
        // over.
        Assert.Equal([Table.SupplyRewards.Items[1]], given);
        Assert.False(answer.IsCompleted);

        popup.SetReward();
        _battle.Run(1f);
        popup.SetReward(); // too late: it lies in the pool
        Assert.Equal((true, true), Done(answer));
        Assert.False(popup.Object.ActiveSelf);
    }

    [Fact]
    public void AVictoryCanBeLeftAfterItsParadeEvenWhenTimeStandsStill()
    {
        var popup = Popups.Spawn<PopupGameComplete>()!;
        SleepTroopView.Argument troop = new(4001, 1, 3, 20, 120, 100, 9, "Emil", new(TroopType.Fighter, 0));
        var answer = popup.Show(new PopupGameComplete.Argument(ModeType.Defense, "Won", "Here", 3725f, 0, 0, 9, 0, [troop]));
        // Scaled time stands still while Run goes on, so neither the parade nor the way out may
        // depend on it. After 2.5 seconds the popup can't be left yet, after 4 it can.
        _battle.System.TimeScale.SetTimeScale(0f);
        _battle.Run(2.5f);
        Click(popup, "closeButton");
        Popups.Back();
        Assert.False(popup.IsClosing);
        Assert.True(popup.Object.Find("maxAddExpGo")!.IsActive);

        _battle.Run(1.5f);
        Click(popup, "closeButton");
        _battle.Run(1f);
        Assert.Equal((true, false), Done(answer));
    }

    [Fact]
    public void RewardsComeOneByOneAndTheFirstClickOnlyHurriesThem()
    {
        var closes = 0;
        var metal = Table.Items.GetItem(Currency.Metal)!.Id;
        var popup = Popups.Spawn<PopupReward>()!;
        var answer = popup.Show(new PopupReward.Argument([.. Enumerable.Range(1, 5).Select(count => new InventoryItem(metal, count, 0))],
            "", 0, () => closes++));
        _battle.Run(1f);
        Assert.Equal(2, Shown());

        // The first click skips the waiting: slots go from 2 to 5 and the popup stays. The next
        // closes it, and the click after that must not call the callback again.
        popup.OnClickBackGround();
        _battle.Run(0.4f);
        Assert.Equal((5, false), (Shown(), answer.IsCompleted));

        popup.OnClickBackGround();
        popup.OnClickBackGround();
        _battle.Run(0.5f);
        Assert.Equal(((true, false), 1), (Done(answer), closes));

        int Shown()
        {
            var slots = new List<ItemInventoryView>();
            popup.Object.CollectInChildren(slots);
            return slots.Count;
        }
    }

    /// <summary>What can't be seen can't be clicked.</summary>
    private static void Click(BaseView popup, string name)
    {
        // A button that is hidden or not found is passed over in silence, so a test can press it
        // again and again; one that must be there has to be checked by other means.
        if (popup.Object.Find(name) is { IsActive: true } found)
            found.GetInChildren<CustomButton>()!.OnPointerClick(null);
    }

    /// <summary>
    /// The check comes first because GetResult would block on a task that still runs; a cancelled
    /// or failed one is turned down too.
    /// </summary>
    private static T Done<T>(Task<T> task)
    {
        Assert.True(task.IsCompletedSuccessfully);
        return task.GetAwaiter().GetResult();
    }

    private void LearnReroll()
    {
        var workshop = _battle.System.UserData.Workshop;
        workshop.WorkshopDataList[0].TechDataDic.Add(new() { Type = Technology.SquadmodRerollLimitUp, IsLearn = true });
        workshop.SaveToLocal().Forget();
    }

    private PopupSquadmodSelection OfferModules(Action<PopupSquadmodSelection>? reroll = null)
    {
        var popup = Popups.Spawn<PopupSquadmodSelection>()!;
        var squad = new Dictionary<Unit, (string, string)> { [_battle.Troop(4001)] = ("Emil", "Underfell") };
        var shown = popup.Show(new PopupSquadmodSelection.Argument(
            ModeType.Defense, squad, [new(SquadModuleType.HandGrenade, 0), new(SquadModuleType.ShockMac, 0)], reroll ?? (_ => { })));
        _battle.RunUntil(() => shown.IsCompleted);
        return popup;
    }
}
