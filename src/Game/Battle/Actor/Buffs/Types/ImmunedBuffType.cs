namespace InGame.Actor;

/// <summary>No bleeding, poison or fire can touch its bearer.</summary>
public class ImmunedBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info), IRemoveBuffType
{
    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId) => !buffInfo.BuffTypeTableData.IsNegativeEffect;

    protected override void OnStart() => Actor.ActorSystems.BuffSystem.RemoveStatusEffect(isDebuff: true);
}
