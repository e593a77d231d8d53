/*
 * Sends a skill order to the actor's tree and later tells from the skill's use count whether it
 * was carried out.
 */
namespace InGame.Actor.System;

/// <summary>Use that skill.</summary>
public class SkillCommand(UserSkillCommandData skillCommandData) : BaseActorCommand
{
    private readonly UserSkillCommandData _skillCommandData = skillCommandData;
    /// <summary>
    /// The highest value until the order is sent, so an unsent order never counts as having taken
    /// effect.
    /// </summary>
    private int _earlierUses = int.MaxValue;

    public override int Priority => 2;

    /// <summary>
    /// Without targets the order keeps its point, and one target that lives or has a negative id is
    /// enough to keep it.
    /// </summary>
    public override bool IsPointless =>
        _skillCommandData.Targets is { Count: > 0 } targets && targets.TrueForAll(static target => target is { Id: >= 0, IsDie: true });

    public override bool CanSendCommand(IActionActor actor) => IsHeardBy(actor);

    protected override void InternalSendCommand(IActionActor actor)
    {
        _earlierUses = CountUses(actor);
        actor.ActorBt?.SendEvent(CommandSystem.SkillEvent, _skillCommandData);
    }

    protected override bool HasTakenEffect(IActionActor actor) => CountUses(actor) > _earlierUses;

    private int CountUses(IActionActor actor) =>
        actor.ActorSystems.SkillSystem.GetSkillStatusById(_skillCommandData.SelectedSkillKey)?.SkillUseCount ?? 0;
}
