/*
 * Plays the tutorials from a new profile on and checks that each leads to the next without a dead
 * end. A Pupil runs the game and does what the lessons ask; PlayUntil lets it go on until a
 * condition holds. Some tests play the whole way, others write a later state into the player's
 * records, restart and play only the end. Cleared lessons are kept as flags of TutorialType, so
 * sets of them are joined with | and cut out with & ~.
 */
using static Quarnel.TutorialType;

namespace Quarnel.Game.Tests;

/// <summary>The way of a new player, from an empty profile on.</summary>
[Trait("Length", "Long")]
public sealed class FirstHourTests
{
    /// <summary>
    /// Serves both as the goal to wait for and as the mask for the lessons met, so a lesson added
    /// here must be one that the pupil really comes across.
    /// </summary>
    private const TutorialType TheWay = TutorialInGameAll | LobbyWorkshop | LobbyMission | LobbyExpedition | InGameStartBattle2
        | LobbyStrategicTarget | LobbyStrategicTarget4 | LobbyExpedition2 | InGameFastForward
        | LobbySupplyRequest_Success | LobbySupplyRequest;

    [Fact]
    public void WhoDoesWhatTheScreenSaysMeetsEveryLesson()
    {
        using var pupil = new Pupil();
        // The pattern is also false while there is no battle, so the wait begins before the first
        // one.
        pupil.PlayUntil(() => pupil.Battle is { IsEnd: true });
        Assert.Equal([4001, 4002], pupil.Battle!.SubUnits.Select(static troop => troop.DataId));

        pupil.PlayUntil(() => Records(pupil).Tutorial.IsClearedTutorial(LobbyWorkshop));
        Assert.False(pupil.Game.System.Popup.Has<View.Lobby.PopupWorkshop>(), "the lesson's last click, on Back, has left the room open");

        Records(pupil).InventorySystem.Unlock.SetUnlock(Unlock.FastForward); // or its lesson would be days away
        pupil.PlayUntil(() => Records(pupil).Tutorial.IsClearedTutorial(TheWay), seconds: 2500f);
        // Joins the types of all tutorial rows the pupil has met. A cleared flag alone wouldn't
        // prove that its lesson was ever shown.
        Assert.Equal(TheWay, pupil.Rows.Aggregate(default(TutorialType), (met, row) => met | Table.Tutorial.ItemMap[row].Type) & TheWay);
        Assert.DoesNotContain(pupil.Game.Lines, static line => line.Contains("is left out"));
        AssertEquipped(pupil);
    }

    /// <summary>
    /// The clumsy pupil is stopped at one step after another, and the game is restarted there. The
    /// list has to follow the order in which the steps come up, because each wait goes on from
    /// where the last restart led.
    /// </summary>
    [Fact]
    public void WrongClicksAndClosingTheGameLoseNothing()
    {
        (TutorialType Tutorial, int Step)[] exits =
        [
            (InGameStartBattle, 1), (InGameCover, 1), (InGameActionSkill, 0), (InGameClearStage, 0), (InGameMartyr, 3),
            (InGameHeavyShielder, 3), (InGameAssaultWeapon, 0), (HighDangerSpawned, 0), (InGameClearHotSpot, 0), (LobbyWorkshop, 2),
            (LobbyMission, 2), (LobbyExpedition, 2), (LobbyStrategicTarget4, 1),
            (LobbyStrategicTarget3, 2),
        ];
        using var pupil = new Pupil { IsClumsy = true };
        foreach (var (tutorial, step) in exits)
        {
            // Without an overlay both values are null and match no exit, so the wait goes on.
            pupil.PlayUntil(() => (pupil.Overlay?.CurrentTutorialTable.Type, pupil.Overlay?.CurrentDialogIndex) == (tutorial, step));
            pupil.Restart();
        }
        pupil.PlayUntil(() => Records(pupil).Tutorial.IsClearedTutorial(LobbyExpedition2));
        AssertEquipped(pupil);
    }

    [Theory]
    [InlineData(LobbyStrategicTarget2, new[] { 1, 2 })]
    [InlineData(LobbyStrategicTarget3, new[] { 0, 1, 2 })]
    public void WhoHasCollectedSomeRewardsHimselfIsLedToTheRest(TutorialType tutorial, int[] collected)
    {
        using var pupil = new Pupil();
        // The records are changed before the restart, so the game starts with these lessons
        // already behind the player.
        Records(pupil).Tutorial.AddClearedTutorial(TutorialInGameAll | LobbyMission | LobbyExpedition);
        Records(pupil).DefenseModeSetting.SaveModeState(ModeState.Finish);
        pupil.Restart();
        pupil.Game.Run(3f);
        var targets = Records(pupil).StrategicTarget;
        // "with" makes a changed copy, which has to be put back into the list to count.
        foreach (var index in collected)
            targets.Data.MissionDataList[index] = targets.Data.MissionDataList[index] with { IsRewardReceived = true };
        Array.ForEach([0, 1, 2], targets.ClearMission);
        // The missions were changed after the lobby had started, so the check for a due lesson is
        // called by hand.
        Records(pupil).Tutorial.CheckLobbyTutorial();

        pupil.PlayUntil(() => Records(pupil).Tutorial.IsClearedTutorial(tutorial | LobbyExpedition2), seconds: 60f);
        // Troop 4003 is the sign that the remaining rewards were collected too.
        Assert.True(Records(pupil).Troops.HasTroop(4003));
    }

    [Fact]
    public void WhileAllHotSpotsRestNobodyIsLedToOne()
    {
        using var pupil = new Pupil();
        // Leaves LobbyExpedition2 as the only lesson that could still come.
        Records(pupil).Tutorial.AddClearedTutorial(All & ~LobbyExpedition2);
        Records(pupil).DefenseModeSetting.SaveModeState(ModeState.Finish);
        pupil.Restart();
        pupil.Game.Run(3f);
        var (targets, map) = (Records(pupil).StrategicTarget, Records(pupil).DefenseWorld);
        int[] hotSpots = [1, 2, 3];
        Array.ForEach(hotSpots, map.SetHotSpotLock);
        Array.ForEach([0, 1, 2], targets.ClearMission);

        // The task isn't awaited; the frames run next carry it forward.
        targets.ReceiveRewardStrategicTarget().Forget();
        pupil.Game.Run(2f);
        Assert.Null(pupil.Overlay);

        // With the locks ended, the same check must now bring the lesson, which shows that it was
        // only put off and not lost.
        Array.ForEach(hotSpots, index => map.GetIndexToHotSpotUserData(index).LockUntilTime = 0);
        Records(pupil).Tutorial.CheckLobbyTutorial();
        Assert.Equal(LobbyExpedition2, pupil.Overlay?.CurrentTutorialTable.Type);
    }

    [Fact]
    public void WhoHasNotWonHisLastBattleIsLedToHisFirstSupplyDropToo()
    {
        using var pupil = new Pupil();
        Records(pupil).Tutorial.AddClearedTutorial(All & ~TutorialSupplyRequestAll);
        Records(pupil).DefenseModeSetting.SaveModeState(ModeState.Finish);
        // The player gets exactly the price of one supply drop. The count of 0 at the end
        // therefore shows that the drop was paid for.
        var cost = pupil.Game.System.SupplyRequest.SupplyRequestCostCount;
        Records(pupil).InventorySystem.AddItem(Table.Items.GetItem(Currency.SupplyFlare)!.Id, cost);
        pupil.Restart();

        pupil.PlayUntil(() => Records(pupil).Tutorial.IsClearedTutorial(TutorialSupplyRequestAll), seconds: 60f);
        // The order counts as well: these rows and no others, each met once.
        Assert.Equal([2801, 2901, 2902, 3001, 3101], pupil.Rows);
        Assert.DoesNotContain(pupil.Game.Lines, static line => line.Contains("is left out"));
        Assert.Equal(0, pupil.Game.System.SupplyRequest.FlareCount);
    }

    /// <summary>
    /// Looks the records up at each call. Tests that keep a part of them, such as the strategic
    /// targets, fetch it only after the restart.
    /// </summary>
    private static UserDataSystem Records(Pupil pupil) => pupil.Game.System.UserData;

    /// <summary>
    /// What the way must have left the player with, however it was played: three troops and the
    /// first attack technology.
    /// </summary>
    private static void AssertEquipped(Pupil pupil)
    {
        var records = Records(pupil);
        Assert.All([4001, 4002, 4003], troop => Assert.True(records.Troops.HasTroop(troop)));
        Assert.True(records.Workshop.HasLearnTechCount(Technology.TroopAttackPowerUp));
    }
}
