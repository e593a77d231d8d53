/*
 * Runs a person who talks to the player at the start or the clearing of a stage and may offer
 * rewards. OnInGameEvent decides when the talk is due and starts ShowDialogue, which waits for the
 * player, fills a popup from GetPopupDialogueArg and hands the chosen offer to Give. Two flags
 * keep the talk from being started twice by events: _isTalking while it runs and IsDialogueOver
 * afterwards. Both are cleared at each initialization.
 */
namespace InGame.Actor;

/// <summary>Somebody on the road, who talks once and may have something to give.</summary>
public class MeetObject : ActionActor<MeetObjectInfo, MeetObjectSystems>
{
    private bool _isTalking;

    public bool IsDialogueOver { get; private set; }

    /// <summary>The player has never met this one before.</summary>
    public bool IsFirstActor { get; private set; }

    /// <summary>Ends when the popup is closed. Whatever goes wrong, the stage that waits for it goes on.</summary>
    public async Task ShowDialogue(int groupId)
    {
        // Taken before the first await and compared at the end, so that a talk which outlasts this
        // life can't mark the next one as over.
        var life = LifeNumber;
        _isTalking = true;
        Show("talk");
        try
        {
            if (GameSystem.GetInGameMode<InGameModeStage>() is { } mode)
            {
                await mode.WaitForPlayer();
                // Leaving here still runs the finally block, so the talk counts as over although
                // no popup was shown.
                if (mode.IsOver)
                    return;
            }
            var arg = GetPopupDialogueArg(groupId);
            var popup = GameSystem.Popup.Spawn<PopupDialogue>() ?? throw new InvalidOperationException("There is no popup for dialogues");
            popup.SetRewardCallback(offer => Give(offer, popup));
            await popup.Show(arg);
        }
        finally
        {
            if (life == LifeNumber && IsInUse)
            {
                (IsDialogueOver, _isTalking) = (true, false);
                Show("idle");
            }
        }
    }

    public PopupDialogue.Argument GetPopupDialogueArg(int groupId)
    {
        // Null and an empty list are treated alike: the popup gets an argument without lines or
        // rewards.
        if (Table.Dialogue.GetDialogue(groupId, IsFirstActor) is not { Count: > 0 } lines)
            return new PopupDialogue.Argument("", "", [], []);
        var mode = GameSystem.InGameModeBase!;
        var modules = mode.MySquadModuleSystem!.EquippedSquadModuleInfos.Values.ToList();
        // Only a stage can judge whether a reward is of use; in other modes the filter is null.
        Func<Table.SupplyRewards, bool>? isOfUse = mode is InGameModeStage stage ? stage.Reward.IsOfUse : null;
        // Only lines with a StageEventInfoGroupId of 1 or more get an entry in supplyRewards,
        // keyed by the line's Id. Two such lines with the same Id would make ToDictionary throw.
        return new PopupDialogue.Argument
        {
            ActorName = Info.TableData.NameKey.ToLowerInvariant(),
            PortName = Info.TableData.PortraitName,
            dialogueData = lines,
            supplyRewards = lines.Where(static line => line.StageEventInfoGroupId >= 1).ToDictionary(
                static line => line.Id,
                line => Table.StageEventInfo.GetBySupplyRewards(line.StageEventInfoGroupId, mode.HasDieMyUnit, modules, isOfUse)),
        };
    }

    protected override MeetObjectInfo MakeInfo(Table.Actors tableData, int level, GradeType gradeType, int teamNumber)
    {
        // Asked once, while the info is made, and kept: it later decides which lines GetDialogue
        // returns.
        IsFirstActor = !GameSystem.UserData.Observed.HasActorTableId(tableData.Id);
        return new MeetObjectInfo(this, tableData, level, gradeType, teamNumber);
    }

    protected override Task OnAfterInitialize(ActorSpawnInfo spawnInfo)
    {
        IsDialogueOver = _isTalking = false;
        SetCanBeTarget(false, this);
        ActorHelper.Action.LookDirection(this, -Vector3.UnitX); // the squad comes from the left
        return Task.CompletedTask;
    }

    protected override void OnInGameEvent(InGameEventType type, object[] args)
    {
        var meeting = Info.MeetEventData;
        // Event and interaction type must match as a pair. A person set to StageClear stays silent
        // at StartStage.
        var isDue = (type, meeting.InteractionType)
            is (InGameEventType.StartStage, Table.InteractionType.StageStart)
            or (InGameEventType.ClearStage, Table.InteractionType.StageClear);
        // ShowDialogue sets _isTalking before its first await, so an event that comes during the
        // talk finds it set.
        if (isDue && !IsDialogueOver && !_isTalking)
            ShowDialogue(meeting.DialogueId).Forget();
    }

    [Template("Quartermaster")]
    [Template("FieldMedic")]
    [Template("Smuggler")]
    [Template("Straggler")]
    [Template("Peddler")]
    private static void BuildPerson(GameObject made)
    {
        // The template's name in lower case is also the model's, so Peddler wears "peddler".
        var person = made.Add<MeetObject>();
        person.view = made.Add<ActorView>().Wear(made.Name.ToLowerInvariant(), ModelLight.Squad);
        person._collider = FixedBody.AddTo(person.view);
    }

    private void Give(Table.SupplyRewards chosen, PopupDialogue popup)
    {
        var offer = Table.SupplyRewards.GetData(chosen.Id)!; // a surprise shows only now what it is
        var reward = new InGameRewardData.Data(offer.RewardType, 0, offer.Count, offer.Value);
        GameSystem.GetInGameMode<InGameModeStage>()!.Reward.OnGiveReward(reward, _ =>
        {
            if (StageRewardComponent.IsBoost(offer.RewardType))
            {
                var boost = $"{LocalizationManager.L(offer.Name)} · {LocalizationManager.L(offer.Desc)}";
                GameSystem.Toast.SetToastMessage(boost, ToastMessageType.Overlap);
            }
            // Called from the reward's callback, so the popup hears of the reward only when the
            // giving reports back.
            popup.SetReward();
        });
    }

    private void Show(string clip) => View.ActorAnimationPlayer!.Animator.CrossFade(clip, 0.1f);
}

public class MeetObjectInfo(IActionActor actor, Table.Actors tableData, int level, GradeType grade, int team)
    : ActionActorInfo(actor, tableData, level, grade, team)
{
    public Table.MeetEvent MeetEventData { get; } = Table.MeetEvent.ItemMap[tableData.Id];
}

public class MeetObjectSystems : ActorSystems<MeetObject>;
