/*
 * Decides from the player's progress which tutorials count as cleared and which one the lobby
 * plays next. Check either clears them all or lets CatchUpWithProgress set and remove marks.
 * CheckLobbyTutorial then takes the first branch that fits and starts at most one lesson; further
 * ones follow through finish callbacks, since PlayTutorial refuses while another is open. A
 * TutorialType may name several lessons at once, and counts as cleared only when all of them are.
 */
using Config;
using static Quarnel.TutorialType;

namespace UserData;

// Which tutorials a player is past, and which one is next. Regions are those of the first world.
public sealed partial class TutorialUserDataController
{
    private const int FirstWorld = 1;

    private StrategicTargetUserDataController Targets => UserData.StrategicTarget;

    private bool IsWorkshopOpen => Inventory.Unlock.IsUnlock(Unlock.WorkShop, false);

    private bool HasLearnedFirstTechnology => UserData.Workshop.HasLearnTechCount(Technology.TroopAttackPowerUp);

    /// <summary>Nobody is taught what he has done already, and a lesson that was broken off begins again.</summary>
    public override void Check()
    {
        if (!LocalConfigAsset.Instance.CanShowTutorial || UserData.DefenseWorld.WorldTableId > FirstWorld)
            AddClearedTutorial(All);
        else
            CatchUpWithProgress();
    }

    /// <summary>Brings the record of a player in the first world in line with what he has done there.</summary>
    public void CatchUpWithProgress()
    {
        if (IsClearedTutorial(All))
            return;
        if (IsWon(1))
            AddClearedTutorial(TutorialInGameAll);
        else
            RewindFirstBattle();

        // The first target has index 0, so a later index or a later group means that it is done.
        if (Targets.GroupId > FirstWorld || Targets.Index >= 1)
        {
            AddClearedTutorial(LobbyStrategicTarget);
            AddClearedTutorial(LobbyStrategicTarget2);
        }
        if (IsTried(3))
            AddClearedTutorial(LobbyExpedition2);
        if (IsWorkshopOpen && HasLearnedFirstTechnology)
            AddClearedTutorial(LobbyWorkshop);
        if (Targets.GetMissionData(1) is { IsRewardReceived: true })
            AddClearedTutorial(LobbyMission);
        // LobbySupplyRequest2 stands for the whole set: until it is cleared, the marks of the set
        // are dropped together.
        if (!IsClearedTutorial(LobbySupplyRequest2))
            RemoveClearedTutorial(TutorialSupplyRequestAll);
        // Comes after RewindFirstBattle, which may just have removed this mark: once the first
        // region has been tried, it is set again.
        if (IsTried(1))
            AddClearedTutorial(InGameCover);
        if (IsWon(2))
            AddClearedTutorial(InGameStartBattle2);
    }

    /// <summary>Plays the first lobby tutorial that is due.</summary>
    public void CheckLobbyTutorial()
    {
        if (IsClearedTutorial(All))
            return;
        if (IsWorkshopOpen && !HasLearnedFirstTechnology && !IsClearedTutorial(LobbyWorkshop))
        {
            PlayTutorial(LobbyWorkshop);
        }
        else if (IsClearedTutorial(LobbyWorkshop) && !IsClearedTutorial(LobbyMission)
            && Targets.GetMissionData(1) is { IsRewardReceived: false })
        {
            PlayInTurn(LobbyMission, LobbyExpedition);
        }
        else if (IsClearedTutorial(LobbyMission) && !IsClearedTutorial(LobbyExpedition) && !IsWon(2))
        {
            // Reached when LobbyMission is cleared but the lesson chained to it hasn't been, for
            // instance because the overlay closed without its finish callback.
            UserData.ReadyEnterInGame.RemoveEnterInGameUserData();
            PlayTutorial(LobbyExpedition);
        }
        else if (!IsClearedTutorial(InGameClearStage))
        {
            // The branches below wait until this lesson is cleared.
            PlayTutorial(InGameClearStage);
        }
        else if (Targets is { GroupId: FirstWorld, Index: 0, IsMissionSuccess: true })
        {
            TeachTakingRewards();
        }
        else if (!IsClearedTutorial(LobbyExpedition2) && IsThirdRegionDue)
        {
            TeachThirdRegion();
        }
        else if (!IsClearedTutorial(LobbySupplyRequest) && GameSystem.SupplyRequest.IsSupplyRequest)
        {
            TeachSupplyRequest();
        }
    }

    /// <summary>
    /// Also runs as a finish callback, when the target may have moved on since the lobby was
    /// checked, so it tests again whether the lesson is due.
    /// </summary>
    public void TeachThirdRegion()
    {
        if (!IsThirdRegionDue)
            return;
        if (IsTried(3))
            AddClearedTutorial(LobbyExpedition2);
        else
            PlayTutorial(LobbyExpedition2);
    }

    /// <summary>The first target is behind him, however he came by its reward. While all hot spots rest there is none to be shown.</summary>
    private bool IsThirdRegionDue => Targets is { GroupId: FirstWorld, Index: 1 }
        && Enumerable.Range(1, Table.DefenseWorlds.HotSpotCount).Any(UserData.DefenseWorld.IsActiveHotSpot);

    private bool IsWon(int region) => UserData.DefenseWorld.IsClearHotSpot(FirstWorld, region);

    /// <summary>
    /// Doesn't ask whether the region was won.
    /// </summary>
    private bool IsTried(int region) => !UserData.DefenseWorld.IsFirstHotSpot(FirstWorld, region);

    private void RewindFirstBattle()
    {
        // False while even one lesson of the group is missing, and then the whole group is
        // removed: two of three cleared become none, and it starts from its beginning.
        if (!IsClearedTutorial(InGameSquadModuleAll))
            RemoveClearedTutorial(InGameSquadModuleAll);
        if (!IsClearedTutorial(InGameActionSkill))
        {
            RemoveClearedTutorial(InGameStartBattle);
            RemoveClearedTutorial(InGameCover);
        }
        if (!IsClearedTutorial(TutorialInGameAll))
        {
            RemoveClearedTutorial(InGameMartyr);
            RemoveClearedTutorial(InGameHeavyShielder);
        }
    }

    private void TeachTakingRewards()
    {
        // Mission 2 goes before mission 0. Missing mission data fails the pattern and falls
        // through to the next case.
        if (Targets.GetMissionData(2) is { IsRewardReceived: false })
        {
            PlayInTurn(LobbyStrategicTarget, LobbyStrategicTarget4, TeachThirdRegion);
        }
        else if (Targets.GetMissionData(0) is { IsRewardReceived: false })
        {
            PlayInTurn(LobbyStrategicTarget2, LobbyStrategicTarget4, TeachThirdRegion);
        }
        else if (Targets.IsMissionRewardReceived)
        {
            // PlayTutorial refuses a cleared lesson, so the mark comes off first. The lesson can
            // therefore play again on each visit while the first target stays current.
            RemoveClearedTutorial(LobbyStrategicTarget3);
            PlayTutorial(LobbyStrategicTarget3, finishCallback: TeachThirdRegion);
        }
    }

    /// <summary>What the planes bring has two more lessons, which play among the crates.</summary>
    private void TeachSupplyRequest() => PlayTutorial(
        UserData.DefenseWorld.IsLastHotSpotSuccess ? LobbySupplyRequest_Success : LobbySupplyRequest_Fail,
        finishCallback: () => PlayTutorial(LobbySupplyRequest,
            finishCallback: () => AddClearedTutorial(LobbySupplyRequest_Success | LobbySupplyRequest_Fail)));

    /// <summary>
    /// Each step depends on the one before: if the first is refused or closes without its callback,
    /// neither the second nor then runs.
    /// </summary>
    private void PlayInTurn(TutorialType first, TutorialType second, Action? then = null) =>
        PlayTutorial(first, finishCallback: () => PlayTutorial(second, finishCallback: then));
}
