/*
 * Runs a stage of talk: OnBeforeReady spawns the field actors and collects those that can be met,
 * then Update watches them and reports success once none is waited for.
 */
namespace InGame;

/// <summary>A meeting on the road. It can't be lost, and is over when all who speak first have spoken.</summary>
public class DefenseRuleMeet(InGameModeDefense mode, ModeDefenseMeetStageData stageData) : RuleBase(mode, stageData)
{
    private readonly ModeDefenseMeetStageData _meetStageData = stageData;

    private List<MeetObject> _meetObject = [];

    public override int TotalActorCount => 0;

    public override void Update(float deltaTime)
    {
        if (!IsPlaying)
            return;
        base.Update(deltaTime);
        // If no object has to be waited for, the list gives false at once and the first update in
        // play ends the stage.
        if (!_meetObject.Exists(IsWaitedFor))
            SetState(RulueState.Success).Forget();
    }

    protected override async Task OnBeforeReady()
    {
        await OnSpawnFieldActorGroupAsync(_meetStageData.ObjectMeetEventActorGroupData, SceneExitToken);
        _meetObject = [.. _fieldActors.OfType<MeetObject>()];
    }

    /// <summary>
    /// A dead one counts as finished, so it can't hold up the stage.
    /// </summary>
    private static bool IsWaitedFor(MeetObject met) => met is { IsDialogueOver: false, IsDie: false }
        && met.Info.MeetEventData.InteractionType is Table.InteractionType.StageStart or Table.InteractionType.ObjectDie;
}
