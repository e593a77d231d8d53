/*
 * Keeps squad modules as integer ids in two lists, found and registered, and saves locally after
 * each addition. The lists belong to the ArchiveUserDataController's data, so a change made here
 * shows there at once. RegisterForReward is the path that also pays, by the module's grade.
 */
namespace UserData;

public sealed class ArchiveSquadModuleController(ArchiveUserDataController controller, GameSystem gameSystem)
    : ArchiveController<SquadModuleType>(controller, gameSystem)
{
    public SquadModuleArchiveData OriginData => Controller.OriginData.SquadModuleArchiveData;

    public SquadModuleArchiveData CopyData => OriginData.Copy();

    public override void Find(SquadModuleType id)
    {
        if (IsFound(id))
            return;
        // Reached only for a new id, so the list holds no duplicates and the red dot is raised
        // once per module.
        OriginData.FoundSquadModuleIds.Add((int)id);
        SaveToLocal().Forget();
        GameSystem.UserData.RedDot.AddRedDot(RedDotType.Archive);
    }

    public override void Register(SquadModuleType id)
    {
        // Keeps each registered module among the found ones, even when Register is called
        // directly.
        Find(id);
        if (IsRegistered(id))
            return;
        OriginData.RegisteredSquadModuleIds.Add((int)id);
        SaveToLocal().Forget();
    }

    /// <summary>Registers what was found and gives its crystals. null when there was nothing to register.</summary>
    public List<InventoryItem>? RegisterForReward(SquadModuleType id)
    {
        if (!CanRegister(id))
            return null;
        // Registered before paying, so a second call gets null and no second reward.
        Register(id);
        var crystals = Table.Config.ArchiveRewardsCrystal[Table.SquadModules.ItemMap[id].Grade];
        return GameSystem.Reward.OnRewardItem(new ItemData(Table.Items.GetItem(Currency.Crystal)!.Id, crystals));
    }

    public override bool IsFound(SquadModuleType id) => OriginData.FoundSquadModuleIds.Contains((int)id);

    public override bool IsRegistered(SquadModuleType id) => OriginData.RegisteredSquadModuleIds.Contains((int)id);

    public override List<SquadModuleType> GetCanRegisterIds() => OriginData.CanRegisterSquadModuleIds;
}
