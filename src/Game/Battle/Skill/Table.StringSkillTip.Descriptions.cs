/*
 * Looks up a skill's tip row by its prefixed id and returns the localized text, or logs a warning
 * and returns an empty string without one.
 */
namespace Quarnel.Generated;

public static partial class Table
{
    public sealed partial class StringSkillTip
    {
        public static string GetActionSkillDesc(IActionActor? actor, string skillId, int level)
        {
            var key = "tip_" + skillId;
            if (ItemMap.TryGetValue(key, out var row))
                return LocalizationManager.L(row.DescStringKey);

            Log.Warning($"StringSkillTip {key} not found");
            return "";
        }
    }
}
