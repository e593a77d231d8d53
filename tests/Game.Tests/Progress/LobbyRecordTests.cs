/*
 * Checks the records that the lobby shows or pays from: news, the lab, the colony, the daily gift,
 * the archive and the lessons. Time is moved through Now, also backwards, because a wait must go
 * on while the game is closed and a changed clock must not pay twice. News is told in popups that
 * have to be clicked through, and an unlock counts once it was told. The last test fills many
 * records at once and compares all of them before and after a restart.
 */
using UserData;

namespace Quarnel.Game.Tests;

public class LobbyRecordTests : ProgressTest
{
    [Fact]
    public void NewsThatTheLobbyHadNoTimeForWaitsForTheNext()
    {
        // Reaching world 2 makes two pieces of news due, the colony and the archive.
        World.SetDefenseWorldId(2);
        var telling = Records.CheckEnterLobby(); // the colony first
        Game.Run(0.5f);
        // The lobby is left while the first popup is open. The telling must end by itself, or the
        // wait below would never return.
        Game.Await(Game.System.Scene.ChangeScene<EmptyScene>());
        Game.Await(telling);
        // What was shown counts as told, and the rest stays locked until the next visit.
        Assert.Equal((true, false), (Inventory.Unlock.IsUnlock(Unlock.Colony), Inventory.Unlock.IsUnlock(Unlock.Archive)));

        ClickThrough(Records.CheckEnterLobby());
        Assert.True(Inventory.Unlock.IsUnlock(Unlock.Archive));
    }

    [Fact]
    public void AnEvolutionRunsOnWhileTheGameIsClosedAndBlocksItsGroup()
    {
        BeRich();
        var lab = Records.Lab;
        var row = Table.Mutation.ItemMap[lab.GetMutationList()[0].Type];
        var sample = Table.CostLab.ItemMap[row.Type].CostSampleType;
        var first = Table.LabActiveNode.GetLabActiveNode_Node(1)!;
        var before = Held(sample);

        Assert.True(lab.Evolution(row.SubTypes[0]));
        // Another evolution of the same group is refused while the first runs, and the sample
        // count shows that one was paid for.
        Assert.False(lab.Evolution(row.SubTypes[1]));
        Assert.Equal(before - first.NodeSampleCost, Held(sample));
        Assert.Empty(lab.GetMutationList()[0].SubTypes);

        Now = Now.AddMinutes(first.LabTimeM);
        Restart();
        // The group is free again only because the first evolution ended while the game was
        // closed.
        Assert.True(lab.Evolution(row.SubTypes[1]));
        Assert.True(lab.AccelMutationNode(row.SubTypes[1], isAds: false, 30));
        // Without crystals the paid way is shut, but broadcasts still shorten the wait.
        Hold(Currency.Crystal, 0);
        Assert.False(lab.AccelMutationNode(row.SubTypes[1], isAds: false, 30));
        while (lab.AllEvolutionCount < 2)
            Assert.True(lab.AccelMutationNode(row.SubTypes[1], isAds: true, 30));
        Assert.Equal(row.SubTypes.Take(2), lab.GetMutationList()[0].SubTypes);
    }

    [Fact]
    public void MutationsStopAtTheirLastLevelAndCountOnlyWithTheLab()
    {
        BeRich();
        var (lab, before) = (Records.Lab, Records.Lab.AllTotalLevel);
        // Levels are bought until one is refused. The range check also ends the loop with a
        // failure if that never happens.
        while (lab.LevelUp(lab.GetMutationList()[0].Type))
            Assert.InRange(lab.AllTotalLevel, 0, 100);

        Assert.Equal(before + Table.LabActiveNode.MaxLevel, lab.AllTotalLevel);
        // The levels are there but have no effect until the lab is unlocked.
        Assert.Equal(0, lab.GetLabData().MutationAbsorbMax);
        Inventory.Unlock.SetUnlock(Unlock.Lab);
        Assert.Equal(lab.LabStepInfoTable!.MutationMax, lab.GetLabData().MutationAbsorbMax);
    }

    [Fact]
    public void TheColonyFillsByStepsUpToItsLimit()
    {
        var colony = Records.Colony;
        World.SetDefenseWorldId(2);
        ClickThrough(colony.CheckUnlock());
        var start = Now;

        // A clock before the start must count as no time passed, not as a negative one.
        Now = start.AddDays(-1);
        Assert.Equal((0, false), (colony.OriginData.PassedTime, colony.CanObtainRewards()));
        // One second short of the third step counts as two. Two steps don't light the red dot yet.
        Now = start.AddSeconds((3 * colony.ColonyRewardStepSec) - 1);
        Assert.Equal((2, false), (colony.GetStep(), colony.CheckRedDot()));
        Now = start.AddDays(30);
        Restart();
        // The full colony lights the dot once; asking again must not light it anew.
        Assert.Equal((true, false), (colony.CheckRedDot(), colony.CheckRedDot()));

        // Thirty days away pay no more than the longest time that the colony gathers for.
        var full = colony.GetCurrentItems(colony.ColonyRewardMaxSec).Sum(item => item.Count);
        Assert.Equal(full, colony.ObtainItems().Sum(item => item.Count));
        colony.StartColony();
        Now = Now.AddSeconds((1.9 * colony.ColonyRewardStepSec));
        colony.StartColony(); // what the second step had gathered is gone
        // 1.9 and 0.9 steps would make 2.8 together, but the second start threw the first part
        // away, so not even one step is full.
        Now = Now.AddSeconds(0.9 * colony.ColonyRewardStepSec);
        Assert.Equal((0, false), (colony.GetStep(), colony.CanObtainRewards()));
    }

    [Fact]
    public void PowerIsGivenOnceForEachDayOfTheCalendar()
    {
        var gift = Records.PowerEvent;
        // The gift goes by the date, not by 24 hours: 11 hours later is the same day and one more
        // hour the next. A day back and forward again brings nothing, as both days were served.
        foreach (var (hours, taken) in new[] { (0, 1), (11, 1), (1, 2), (-24, 2), (24, 2) })
        {
            Now = Now.AddHours(hours);
            gift.OnEventPowerReward();
            Assert.Equal(gift.PowerEventCount - taken, gift.LeftCount);
        }
    }

    [Fact]
    public void WhatWasMetAndFoundIsRemembered()
    {
        SquadModuleType[] modules = [.. Table.SquadModules.Items.Take(3).Select(module => module.Id)];
        Game.System.GameSystemEvent.DispatchEvent(GameSystemEventType.ObservedActor, 5003);
        // Each module is found twice but may be offered for registration once, and not at all
        // after it was registered.
        foreach (var module in modules.Concat(modules))
            Records.Archive.SquadModule.Find(module);
        Records.Archive.SquadModule.Register(modules[1]);
        Restart();

        Assert.True(Records.Observed.HasActorTableId(5003));
        Assert.Equal([modules[0], modules[2]], Records.Archive.SquadModule.GetCanRegisterIds());
    }

    [Fact]
    public void TheFirstBattlesLessonsBeginAgainUntilItIsWon()
    {
        var tutorial = Records.Tutorial;
        tutorial.RemoveClearedTutorial(TutorialType.All);
        tutorial.AddClearedTutorial(TutorialType.InGameStartBattle | TutorialType.InGameSquadModule);
        Assert.Contains("[EventLog] : tutorial_add_3\n", Game.Lines);

        // The battle isn't won, so both lessons are forgotten and will be shown again.
        tutorial.CatchUpWithProgress();
        Assert.Equal(default, tutorial.ClearTutorialTypes);

        Win(1, Rifleman);
        // After the win all lessons of the battle count as done, also those that were never shown.
        tutorial.CatchUpWithProgress();
        Assert.Equal(TutorialType.TutorialInGameAll, tutorial.ClearTutorialTypes);
    }

    [Fact]
    public void ARestartChangesNoRecord()
    {
        Learn(Technology.RaidOpsUnlock);
        Win(1, Rifleman);
        Records.FailDefenseWorldRegion(2, [Rifleman], 0.5f, 1, 4, 0f, new Dictionary<int, float>());
        Troops.AddExp(100_000, Rifleman);
        // Level 99 is more than the experience pays for; the troop stops at 9, which the last
        // check looks for.
        Troops.LevelUp(Rifleman, 99);
        Records.Lab.Evolution(Table.Mutation.ItemMap[Records.Lab.GetMutationList()[0].Type].SubType);
        Records.ReadyEnterInGame.SetSelectInGameCharacter(Game.System.TroopMaker.MakeCandidateCharacters(ModeType.Defense, 2));
        Records.ReadyEnterInGame.SetRcr(Records.Rcr.GetRcr());
        Records.DefenseModeSetting.Save(new EnterInGameDefenseData(Records).DefenseModeSettings!);
        Records.UserGuide.SetFinishSquadModuleGroupId(1);
        Game.System.Check();
        var before = Describe();

        Restart();

        Assert.Equal(before, Describe());
        // Makes sure that the texts compared above hold real progress and aren't merely equal
        // because they are empty.
        Assert.Contains("""{"TroopId":4001,"Grade":0,"Level":9,""", string.Concat(before));

        // Each controller's data is written out as text, so any field that is lost or changed by
        // the restart shows up.
        List<string> Describe() =>
            [.. Records.UserDataControllers.Select(controller => SerializeHelper.ToJson<object>(controller.GetUserDataFromServer().Data))];
    }
}
