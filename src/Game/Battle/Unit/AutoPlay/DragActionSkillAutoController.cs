namespace InGame.Actor.System;

/// <summary>Aims a skill at a point of the ground.</summary>
public abstract class DragActionSkillAutoController(Unit actor, ActionSkillStatus actionSkill) : ActionSkillAutoController(actor,
    actionSkill)
{
    /// <summary>For a skill that stays with the unit only the direction counts.</summary>
    private const float AttachedDistance = 0.01f;

    protected override bool TryGetSkillCommandData(out UserSkillCommandData commandData)
    {
        commandData = default;
        using var enemies = Candidates.Rent();
        ActionActorContainer.Collect(Actor.Info.Team, isAlly: false, enemies);
        if (enemies.Count == 0 || GetTarget(enemies, ActionSkill.ATKRange) is not { } target)
            return false;

        var way = target.Position - Actor.Position;
        var distance = ActionSkill.Data.IsAttacehd ? AttachedDistance : way.Length();
        commandData = new UserSkillCommandData
        {
            SelectedSkillKey = ActionSkill.Data.Id,
            TouchPosition = Actor.Position + (way.Normalized() * distance),
            AimedFrom = ActionSkill.Data.IsAttacehd ? Actor.Position : null,
            LookDirection = way.X > 0f ? Direction.Right : Direction.Left,
        };
        return true;
    }

    /// <param name="enemies">all of them; the list may be changed</param>
    protected abstract Target? GetTarget(Candidates enemies, float atkRange);
}
