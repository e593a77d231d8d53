namespace InGame.Actor;

/// <summary>Washes off what clings to its bearer, and keeps it off.</summary>
public class CleanseBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info), IRemoveBuffType
{
    /// <summary>Taken off although they are no status effects.</summary>
    private static readonly IReadOnlyList<string> ExceptBuffTypeIds = [GlobalNames.BuffTypeNames.Stun, GlobalNames.BuffTypeNames.Slow];

    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId) =>
        !ExceptBuffTypeIds.Contains(buffInfo.BuffTypeId) && !buffInfo.BuffTypeTableData.IsNegativeEffect;

    protected override void OnStart()
    {
        var buffs = Actor.ActorSystems.BuffSystem;
        buffs.RemoveStatusEffect(isDebuff: true);
        foreach (var id in ExceptBuffTypeIds)
        {
            if (buffs.HasBuffType(id))
                buffs.RemoveBuffType(id);
        }
    }
}
