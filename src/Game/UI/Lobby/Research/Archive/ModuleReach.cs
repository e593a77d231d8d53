/*
 * Sorts out the squad modules whose target, technologies or weapons the player lacks.
 * GetAllUnknownIds runs each table row through CanGet, which also walks the module's tree of needs
 * for weapons. The troop types are gathered once on construction, so a new instance is needed
 * after the troops change.
 */
namespace View.Lobby;

/// <summary>Tells which squad modules no battle can offer the player yet, for want of a troop, a technology or a weapon.</summary>
public sealed class ModuleReach(UserDataSystem records)
{
    /// <summary>A troop's own target type is its id plus this.</summary>
    private const int TargetOffset = 10000;

    private readonly HashSet<TroopType?> _classes
        = [.. records.Troops.TroopDataList.Select(static it => Table.Actors.ItemMap[it.TroopId].TroopType)];

    /// <summary>
    /// The two troop targets are turned into a troop id by subtracting the offset, so a value of
    /// 10007 would ask for troop 7. Targets not listed here count as met.
    /// </summary>
    public bool HasTarget(SquadModuleTargetType target) => target switch
    {
        SquadModuleTargetType.DronePilot or SquadModuleTargetType.FangTracker => records.Troops.HasTroop((int)target - TargetOffset),
        SquadModuleTargetType.Fighter => _classes.Contains(TroopType.Fighter),
        SquadModuleTargetType.Tanker => _classes.Contains(TroopType.Tanker),
        SquadModuleTargetType.Jammer => _classes.Contains(TroopType.Jammer),
        SquadModuleTargetType.Sniper => _classes.Contains(TroopType.Sniper),
        _ => true,
    };

    public List<SquadModuleType> GetAllUnknownIds()
        => [.. Table.SquadModules.Items.Where(row => !CanGet(row)).Select(static row => row.Id).Order()];

    /// <summary>
    /// Target and technologies are checked for this row only, weapons for each module in its tree,
    /// which includes the row itself.
    /// </summary>
    private bool CanGet(Table.SquadModules row)
        => HasTarget(row.TargetType)
        && row.NeedTechnologies.All(records.Workshop.HasLearnTechCount)
        && SquadModuleTreeMaker.GetSquadModuleTree(row.Id).GetAllItems().All(node => HasWeaponsFor(Table.SquadModules.ItemMap[node.Id]));

    private bool HasWeaponsFor(Table.SquadModules row)
    {
        var weapons = records.InventorySystem.Weapon;
        // A weapon the player doesn't own gives a null level, and comparing null with >= is false,
        // so the need counts as unmet.
        return (!row.IsLinkedWeapon || weapons.HasItem(row.LinkedWeapon))
            && row.NeedWeapons.All(need => weapons.GetItem(need.Weapon)?.Level >= need.Level);
    }
}
