namespace Quarnel.Generated;

public static partial class TableList
{
    /// <summary>What makes a squad stronger, and the texts that say so.</summary>
    private static TableEntry[] Upgrades =>
    [
        Of<Table.CostCyberWare>(),
        Of<Table.CostLab>(),
        Of<Table.CyberWare>(),
        Of<Table.Expansions>(),
        Of<Table.ItemUpgradeChips>(),
        Of<Table.LabActiveNode>(),
        Of<Table.LabMutationBuffs>(),
        Of<Table.LabStepInfo>(),
        Of<Table.Mutation>(),
        Of<Table.SquadModuleGuide>(),
        Of<Table.SquadModules>(),
        Of<Table.StringExpansions>(),
        Of<Table.StringMutation>(),
        Of<Table.StringMutationSub>(),
        Of<Table.StringName>(),
        Of<Table.StringRcrWeapon>(),
        Of<Table.StringSkillTip>(),
        Of<Table.StringSquadModule>(),
        Of<Table.StringStat>(),
        Of<Table.StringUpgradeChip>(),
        Of<Table.StringWeapon>(),
        Of<Table.TacticalWeapons>(),
        Of<Table.UnitActionSkills>(),
        Of<Table.UpgradeChips>(),
        Of<Table.Weapons>(),
        Of<Table.Workshop>(),
        Of<Table.WorkshopTechnologies>(),
    ];
}
