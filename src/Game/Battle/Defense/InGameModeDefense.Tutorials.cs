/*
 * Lays lessons over the stages of the first regions and holds parts of the battle back while they
 * run. ReadyLesson can take over the readying of a stage; events, broken crates and the end of a
 * stage start the other lessons, mostly through TeachWhenFree, which waits for a free moment. The
 * step handlers get the index and phase of the current dialog and lock troops, stop time or let
 * actors act. What one step holds back, a later step, a finish handler or EndLessonsOfStage must
 * release.
 */
using Config;
using UserData;
using static InGame.StageSequenceComponent;
using static Quarnel.TutorialType;
using static UserData.TutorialPhase;

namespace Quarnel;

// The script of the first battles. The numbers of the steps count the rows of a tutorial in Tutorial.csv, from 0.
public partial class InGameModeDefense
{
    /// <summary>
    /// Locks look the troops up by these ids, and nothing is locked when the squad has no such
    /// troop.
    /// </summary>
    private const int PupilId = ActorDataId.Rifleman;
    private const int HelperId = ActorDataId.HeavyShielder;
    private const float FirstWordSeconds = 2f;

    /// <summary>
    /// Lets several steps ask for a stop while time is stopped only once.
    /// </summary>
    private bool _holdsTime;

    /// <summary>Nobody shoots them before they have shown what they do.</summary>
    private List<IActionActor> _examples = [];

    /// <summary>The shielder is yet to land, and the stage doesn't end without him.</summary>
    private bool _isHelpDue;

    private TutorialUserDataController Tutorials => GameSystem.UserData.Tutorial;

    /// <summary>
    /// Only the living are counted, so a crate drops out as soon as it is marked dead.
    /// </summary>
    private int CratesLeft => ObjectActors.Count(static crate => !crate.IsDie);

    private bool IsPlayerFree => GameSystem.Popup.GetPopupCount() == 0 && !IsPause && !Reward.IsRewarding;

    /// <summary>
    /// A stage that is won still waits here for an open lesson and for the helper.
    /// </summary>
    public override bool CanNextStage() => base.CanNextStage() && !_isHelpDue && !Tutorials.IsPlayingTutorial;

    protected override void HandleEvent(InGameEventType type, object[] args)
    {
        // The lesson runs detached, because it may have to wait and the event must not.
        base.HandleEvent(type, args);
        if (type == InGameEventType.HighDangerSpawned && IsDue(HighDangerSpawned, stage: 5))
            TeachWhenFree(HighDangerSpawned).Forget();
    }

    private bool IsInFirstRegion(int stage) => (CurrentWorldId, RegionIndex, _currentStageNum) == (1, 1, stage);

    private bool IsDue(TutorialType tutorial, int stage) => IsInFirstRegion(stage) && !Tutorials.IsClearedTutorial(tutorial);

    /// <returns>none when the stage is readied as any other</returns>
    private Task? ReadyLesson(CancellationToken ended)
    {
        // Asked without regard to region or stage: until it is cleared, this lesson takes over
        // whichever stage is being readied.
        if (!Tutorials.IsClearedTutorial(InGameStartBattle))
            return ReadyFirstBattle(ended);
        if (IsDue(InGameMartyr, stage: 2))
            return ReadyMartyr(ended);
        // These two only lie over the stage. The null returned below leaves the readying to
        // OnReadyStage.
        if ((CurrentWorldId, RegionIndex) == (1, 2))
            Tutorials.PlayTutorial(InGameStartBattle2);
        else if (IsInFirstRegion(stage: 4))
            Tutorials.PlayTutorial(InGameStartBattle3);
        return null;
    }

    private async Task ReadyFirstBattle(CancellationToken ended)
    {
        ViewDefense?.SetActiveDeployingMsg(false);
        await Sequence.OnSequence(SequenceState.ReadyStage, ended);
        // Quietly gives true when the wait was cancelled. If the lesson doesn't begin, no step
        // will announce the stage, so it is done here.
        if (!await Wait.Seconds(FirstWordSeconds, ended).Quietly() && !await TeachWhenFree(InGameStartBattle, OnFirstBattleStep))
            AnnounceReady();
    }

    private void OnFirstBattleStep(PopupTutorial overlay, TutorialPhase phase)
    {
        // Pairs that aren't listed pass without effect, here and in the other handlers. The
        // indexes follow the rows of the tutorial, so a row added or moved there shifts these
        // cases.
        switch (overlay.CurrentDialogIndex, phase)
        {
            case (1, Shown):
                SetInputActiveMove(true);
                break;
            case (2, BeforeLine):
                // Locked before the stage is announced, since the announcement opens the move
                // input.
                LockTroop(PupilId);
                AnnounceReady();
                ViewDefense?.SetActiveDeployingMsg(false); // it asks for what he may not do now
                break;
        }
    }

    private async Task ReadyMartyr(CancellationToken ended)
    {
        ViewDefense?.SetActiveDeployingMsg(false);
        // The two sides face each other along X: the player's team looks to plus X, all others to
        // minus X.
        foreach (var actor in ActionActorContainer.GetAll())
            ActorHelper.Action.LookDirection(actor, actor.Info.Team == MyTeam ? Vector3.UnitX : -Vector3.UnitX);
        // Everyone stays still through the sequence, until the first line of the lesson is shown.
        LetAllAct(false);
        ResetStartPositions();
        await Sequence.OnSequence(SequenceState.ReadyStageTutorialHeavyShielder, ended);
        if (!await WaitUntilPlayerIsFree())
            return;
        // Sends StartStage directly, without the ReadStage that AnnounceReady sends for a wave, so
        // the player isn't asked to deploy.
        Announce(InGameEventType.StartStage, _rule!);
        // Without the lesson no step would let the actors act again, so it happens here.
        if (!Tutorials.PlayTutorial(InGameMartyr, OnMartyrStep))
            LetAllAct(true);
    }

    private void OnMartyrStep(PopupTutorial overlay, TutorialPhase phase)
    {
        switch (overlay.CurrentDialogIndex, phase)
        {
            case (0, Begun):
                LockTroop(PupilId);
                StopTime();
                Announce(InGameEventType.BulletTimeStart, SkillUsingType.Tutorial);
                // Takes the objects that the overlay circles; those without an actor are dropped.
                // They stay out of reach until step 4 is shown.
                _examples = [.. overlay.CircletargetGo.Select(static it => it.Get<IActionActor>()).OfType<IActionActor>()];
                _examples.ForEach(martyr => SetOutOfReach(martyr, true));
                AimSignals.Targets(_examples);
                break;
            case (0, Shown):
                // They may act from here on, but time stands still until step 2 is shown.
                LetAllAct(true);
                break;
            case (2, Shown):
                RestartTime();
                break;
            case (3, Begun):
                AimSignals.End();
                LockTroop(PupilId);
                break;
            case (3, BeforeLine):
                StopTime();
                break;
            case (3, Shown):
                // Time was stopped just before this line and runs again when step 4 begins, so he
                // can be given orders while the field stands still.
                FreeTroop(PupilId);
                break;
            case (4, Begun):
                LockTroop(PupilId);
                RestartTime();
                break;
            case (4, Shown):
                // The martyrs can be hit again before the countdown to the helper starts.
                _examples.ForEach(martyr => SetOutOfReach(martyr, false));
                SendHelp().Forget();
                break;
        }
    }

    private async Task SendHelp()
    {
        // Set before the first await, so that the stage can't end during the delay.
        _isHelpDue = true;
        if (await Wait.RealSeconds(ConfigAsset.Instance.TutorialHeavyShielderDelayTime, SceneExitToken).Quietly())
            return;
        // Step 6 frees the pupil in a lesson that runs; if none begins, he would stay locked.
        if (!await TeachWhenFree(InGameHeavyShielder, OnHelpStep, OnFinish))
            FreeTroop(PupilId);
        // From here the running lesson itself keeps the stage open, through IsPlayingTutorial.
        _isHelpDue = false;

        void OnFinish()
        {
            // Undoes the lock of step 1 and the stop of step 6, neither of which a later step
            // releases.
            FreeTroop(HelperId);
            RestartTime();
        }
    }

    private void OnHelpStep(PopupTutorial overlay, TutorialPhase phase)
    {
        switch (overlay.CurrentDialogIndex, phase)
        {
            case (0 or 1, BeforeLine):
                StopTime();
                break;
            case (1, Begun):
                // Step 0 has stopped time, and it must run for the landing. The lock comes after
                // the drop, because FindTroop has to find him first.
                RestartTime();
                DropPodTroop(HelperId);
                LockTroop(HelperId);
                break;
            case (2, Begun):
                OfferActionSkill(HelperId);
                break;
            case (3, Begun):
                RestartTime();
                break;
            case (6, Begun):
                StopTime();
                FreeTroop(PupilId);
                break;
        }
    }

    /// <summary>Crates that are cleared away with their stage don't count.</summary>
    private void OnDestroyCrate()
    {
        if (!IsInFirstRegion(stage: 1) || !IsPlayAndPause)
            return;
        // Goes by exact counts: the crate that leaves two brings the cover lesson, the one that
        // leaves one lifts the lock on squad modules.
        if (CratesLeft == 2 && !Tutorials.IsClearedTutorial(InGameCover))
            TeachWhenFree(InGameCover, OnCoverStep, OnCoverFinish).Forget();
        else if (CratesLeft == 1 && !Tutorials.IsClearedTutorial(InGameSquadModule6))
            _isLockHasSquadModule = false;
    }

    private void OnCoverStep(PopupTutorial overlay, TutorialPhase phase)
    {
        if ((overlay.CurrentDialogIndex, phase) == (0, Begun))
            StopTime();
        else if ((overlay.CurrentDialogIndex, phase) == (1, Shown))
            FreeTroop(PupilId);
    }

    private void OnCoverFinish()
    {
        // With two crates left the lock is set, and the next one broken lifts it; with one left it
        // must stay off, or nothing but the end of the stage would lift it.
        _isLockHasSquadModule = CratesLeft >= 2; // else the crate that lifts it has gone already
        RestartTime();
        if (!Tutorials.IsClearedTutorial(InGameActionSkill)) // which frees him again
            LockTroop(PupilId);
    }

    /// <summary>What a lesson holds back ends with its stage, whatever the player has left undone.</summary>
    private void EndLessonsOfStage()
    {
        _isLockHasSquadModule = false;
        // Takes away all locks at once, so a step that never came can't leave a troop locked in
        // the next stage.
        InGameInputMoveSystem?.RemoveTutorialLockUnits();
    }

    /// <summary>
    /// Holds up OnNextStage until the lesson is over. If it isn't due or doesn't begin, there is no
    /// wait.
    /// </summary>
    private async Task TeachWeapons(CancellationToken ended)
    {
        if (IsDue(InGameAssaultWeapon, stage: 3) && await TeachWhenFree(InGameAssaultWeapon))
            await Wait.Until(() => !Tutorials.IsPlayingTutorial, ended).Quietly();
    }

    /// <summary>A lesson doesn't break into a pause, an offer or another lesson.</summary>
    /// <returns>whether it has begun</returns>
    private async Task<bool> TeachWhenFree(
        TutorialType tutorial, Action<PopupTutorial, TutorialPhase>? onStep = null, Action? onFinish = null)
    {
        // False means that no step and no finish handler will run, so callers must undo themselves
        // what they have held back.
        if (!await WaitUntilPlayerIsFree())
            return false;
        BulletTime.Withdraw();
        return Tutorials.PlayTutorial(tutorial, onStep, onFinish);
    }

    /// <returns>false when the battle is over</returns>
    private async Task<bool> WaitUntilPlayerIsFree()
    {
        // The end of the battle also ends the wait, since the player may never become free after
        // it.
        if (!IsPlayerFree)
            await Wait.Until(() => IsOver || IsPlayerFree, SceneExitToken).Quietly();
        return !IsOver;
    }

    private void LetAllAct(bool canAct)
    {
        foreach (var actor in ActionActorContainer.GetAll())
            actor.SetCanAct(canAct, this, immediateCancelBt: false);
    }

    private void LockTroop(int troopId)
    {
        if (FindTroop(troopId) is { } troop)
            InGameInputMoveSystem?.AddTutorialLockUnit(troop);
    }

    private void FreeTroop(int troopId)
    {
        if (FindTroop(troopId) is { } troop)
            InGameInputMoveSystem?.RemoveTutorialLockUnit(troop);
        // Opens the move input even when the troop isn't found.
        SetInputActiveMove(true);
    }

    private void StopTime()
    {
        // Already held, as when two steps in a row ask for it: a second stop is not passed on.
        if (_holdsTime)
            return;
        _holdsTime = true;
        GameSystem.TimeScale.Stop(this);
    }

    private void RestartTime()
    {
        // Cleared so that the next StopTime takes effect again.
        _holdsTime = false;
        GameSystem.TimeScale.Restart(this);
    }
}
