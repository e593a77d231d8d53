using Config;

namespace InGame;

/// <summary>Aims a troop's action skill and hands it the order.</summary>
public abstract class BaseActionSkillController : BaseUsingSkillController
{
    public ActionSkillStatus ActionSkillStatus { get; private set; } = null!;

    public Unit Actor { get; private set; } = null!;

    /// <summary>Not while the troop carries out another order of this kind.</summary>
    public bool CanActionSkill => !Actor.State.IsCommandSkill;

    /// <summary>An order for the skill that says nothing yet of where or whom.</summary>
    protected UserSkillCommandData PlainOrder => new() { SelectedSkillKey = ActionSkillStatus.Data.Id };

    /// <summary>The point of the screen that the pointer means when it picks somebody.</summary>
    protected static Vector2 Offset(Vector2 screenPoint) => screenPoint + new Vector2(0f, ConfigAsset.Instance.DragTargetingOffset);

    /// <summary>Anew for each troop that its card serves.</summary>
    public virtual void Initialize(Unit actor, ActionSkillStatus actionSkillStatus, InputBridge<PointerEvent?> inputBridge)
    {
        (Actor, ActionSkillStatus) = (actor, actionSkillStatus);
        SetInputBridge(inputBridge);
        GameSystem.ActorEvent.AddListener(HandleActorEvent);
    }

    /// <returns>false while the aim has found nothing that the skill could be used on</returns>
    public abstract bool TryGetSkillCommandData(out UserSkillCommandData commandData);

    public override void Release()
    {
        base.Release();
        GameSystem.ActorEvent.RemoveListener(HandleActorEvent);
    }

    protected override void RunSkillInternal()
    {
        if (!ActionSkillStatus.CanUseSkill() || !CanActionSkill)
            return;
        if (TryGetSkillCommandData(out var order) && Actor.ActorSystems.SkillSystem.CanUseActionSkill(order).CanUse)
            Actor.ActorSystems.CommandSystem.ReserveCommand(new SkillCommand(order) { IsPlayers = true });
        else
            GiveUp();
    }

    /// <summary>There is nobody to use it on.</summary>
    protected void GiveUp()
    {
        GameSystem.Toast.SetToastMessage(LocalizationManager.L("toast_notarget"), ToastMessageType.Overlap);
        OnCancelSkill();
    }

    protected virtual void OnStartSkill() { }

    protected virtual void OnCancelSkill() => SetBulletTime(false);

    protected override void OnBulletTimeStart() => AimSignals.Start(SkillUsingType.ActionSkill, Actor);

    protected override void OnBulletTimeEnd() => AimSignals.End();

    private void HandleActorEvent(ActorEventParam param, object[] args)
    {
        if (param.ActorId != Actor.Id)
            return;
        switch (param)
        {
            case ActorEventCommandSkill { State: ActorCommandSkillState.Start }:
                OnStartSkill();
                break;
            case ActorEventCommandSkill { State: ActorCommandSkillState.Cancel }:
            case ActorEventSetCanAct { CanAct: false }:
            case ActorEventCommand { Command: not (SkillCommand or StopCommand) }:
            case ActorEventDie:
                OnCancelSkill();
                break;
        }
    }
}

/// <summary>For skills that need no aim.</summary>
public class ClickActionSkillController : BaseActionSkillController
{
    public override bool TryGetSkillCommandData(out UserSkillCommandData commandData)
    {
        commandData = PlainOrder;
        return true;
    }
}
