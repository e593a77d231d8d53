/*
 * Ties the columns of cyberware, mutations, modules, weapons and the workshop to the rows, texts
 * and assets they name. Some cells hold an enum name, which ToStatKey and GetSubIcon first turn
 * into the key or icon that is then looked for. The three kinds declared here take hold of their
 * maps when NameRules is initialized, so the tables must be loaded before the class is first used.
 */
namespace Quarnel;

public static partial class NameRules
{
    /// <summary>
    /// Merged in NameRules lists this kind, so its two rules are left out while isMerged is false.
    /// ContainsKey is bound to the map that exists at initialization: a map put in its place later
    /// would not be asked.
    /// </summary>
    private static readonly NameKind StatText = new("row in StringStat", Table.StringStat.StatStringMakerMap.ContainsKey);

    /// <summary>
    /// Serves both directions: a tip and a skill of type ActionSkill each need a row in
    /// UnitActionSkills.
    /// </summary>
    private static readonly NameKind ActionSkill = new("row in UnitActionSkills", Table.UnitActionSkills.ItemMap.ContainsKey);

    private static readonly NameKind RcrWeapon = new("weapon of the rover", Table.RcrWeapons.ItemMap.ContainsKey);

    /// <summary>
    /// Ids are often put in lower case or given a prefix before the lookup: the technology "Abc"
    /// needs the texts "abc", "abc_desc" and "abc_stat" and the sprite "icon_tech_abc". For skill
    /// tips it goes the other way, and "tip_Abc" is looked up as "Abc".
    /// </summary>
    private static IEnumerable<NameRule> Upgrades =>
    [
        new("CyberWare", "StatType", StatText) { Name = ToStatKey },
        new("CyberWare", "Type", NameKind.Text) { Name = part => "parts_" + Lower(part) },
        new("CyberWare", "Type", NameKind.Sprite) { Name = part => "icon_info_cyberware_" + Lower(part) },
        new("Expansions", "IconName", NameKind.Sprite),
        new("LabMutationBuffs", "StatType", StatText) { Name = ToStatKey },
        new("LabMutationBuffs", "Id", NameKind.Text) { Name = Lower },
        new("Mutation", "ID", NameKind.Sprite) { Name = mutation => $"icon_mutation_{Lower(mutation)}_1" },
        new("Mutation", "SubType", NameKind.Sprite) { Name = subType => GetSubIcon(subType) },
        new("Mutation", "SubType2", NameKind.Sprite) { Name = subType => GetSubIcon(subType) },
        new("Mutation", "SubType3", NameKind.Sprite) { Name = subType => GetSubIcon(subType) },
        new("SquadModuleGuide", "TroopId", NameKind.Actor),
        new("SquadModules", "IconName", NameKind.Sprite),
        new("StringRcrWeapon", "Id", RcrWeapon),
        new("StringSkillTip", "Id", ActionSkill) { Name = tip => tip.Replace("tip_", "") },
        new("TacticalWeapons", "PartsName", NameKind.Template),
        new("TacticalWeapons", "Id", NameKind.Sprite) { Name = weapon => "icon_tw_" + Lower(weapon) },
        new("TacticalWeapons", "Id", NameKind.Template) { Name = weapon => Lower(weapon) + "InfoView" },
        new("UnitActionSkills", "Id", NameKind.Skill),
        new("UnitActionSkills", "Id", NameKind.Text) { Name = skill => "tip_" + skill },
        new("UnitActionSkills", "SkillSlotPrefabName", NameKind.Template),
        new("UnitSkills", "Id", ActionSkill) { When = row => row["SkillType"] == nameof(SkillType.ActionSkill) },
        new("Weapons", "IconName|SmallIconName", NameKind.Sprite),
        new("Weapons", "CanEquipTroopId", NameKind.Actor),
        new("Weapons", "SkillIds|ViewSkillId", NameKind.Skill),
        new("Workshop", "RewardItemId", NameKind.Item),
        new("WorkshopTechnologies", "Id", NameKind.Text) { Name = Lower },
        new("WorkshopTechnologies", "Id", NameKind.Text) { Name = technology => Lower(technology) + "_desc" },
        new("WorkshopTechnologies", "Id", NameKind.Text) { Name = technology => Lower(technology) + "_stat" },
        new("WorkshopTechnologies", "Id", NameKind.Sprite) { Name = technology => "icon_tech_" + Lower(technology) },
    ];

    /// <summary>
    /// The cell must be a name in ExternalStatType, with the same case; Enum.Parse throws for
    /// another word, which ends the check instead of giving a finding.
    /// </summary>
    private static string ToStatKey(string stat) => Table.StringStat.GetKey(Enum.Parse<ExternalStatType>(stat));

    /// <summary>
    /// The icon's name isn't in the cell: the sub type leads to its mutation, and that row gives
    /// the name.
    /// </summary>
    private static string GetSubIcon(string subType)
    {
        var id = Enum.Parse<MutationSubType>(subType);
        // Relies on some mutation having this sub type; the "!" only quiets the compiler and
        // checks nothing.
        return Table.Mutation.GetMutationTable(id)!.GetSubIconName(id);
    }
}
