namespace InGame.Actor.System;

/// <summary>Use that skill.</summary>
public class SkillCommand(UserSkillCommandData skillCommandData) : BaseActorCommand
{
    private readonly UserSkillCommandData _skillCommandData = skillCommandData;

    public override int Priority => 2;

    public override bool CanSendCommand(IActionActor actor) => IsFree(actor);

    /// <summary>As long as nothing has come of it, it is still charged.</summary>
    public override bool IsToBeFinished(IActionActor actor) =>
        actor.ActorSystems.SkillSystem.GetSkillStatusById(_skillCommandData.SelectedSkillKey) is ActionSkillStatus skill
        && skill.CanUseSkill();

    public override void GiveUp(Unit unit) => unit.ShowRefusal();

    protected override void InternalSendCommand(IActionActor actor) =>
        actor.ActorBt?.SendEvent(CommandSystem.SkillEvent, _skillCommandData);
}
