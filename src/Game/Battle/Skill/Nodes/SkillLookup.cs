using System.Diagnostics.CodeAnalysis;

namespace Quarnel;

/// <summary>How tasks find the skills of their actor.</summary>
public static class SkillLookup
{
    /// <summary>By its key, or else by its id: a tree knows only the id of its skill, which a weapon may have filed under a key.</summary>
    public static ISkillStatus? FindSkill(this IActionActor actor, string? key) => key == null
        ? null
        : actor.ActorSystems.SkillSystem.GetSkillStatusByKey(key) ?? actor.ActorSystems.SkillSystem.GetSkillStatusById(key);

    /// <summary>One that the actor lacks is reported.</summary>
    public static bool TryGetSkill(this IActionActor actor, string? key, [NotNullWhen(true)] out ISkillStatus? skill)
    {
        skill = actor.FindSkill(key);
        if (skill == null)
            Log.ErrorOnce($"Actor {actor.DataId} has no skill '{key}'");
        return skill != null;
    }
}
