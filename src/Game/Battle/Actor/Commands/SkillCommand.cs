namespace InGame.Actor.System;

/// <summary>Use that skill.</summary>
public class SkillCommand(UserSkillCommandData skillCommandData) : BaseActorCommand
{
    private readonly UserSkillCommandData _skillCommandData = skillCommandData;

    public override int Priority => 2;

    public override bool CanSendCommand(IActionActor actor) => !actor.State.IsCommandSkill;

    protected override void InternalSendCommand(IActionActor actor) =>
        actor.ActorBt?.SendEvent(CommandSystem.SkillEvent, _skillCommandData);
}
