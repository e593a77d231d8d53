namespace InGame.Actor;

/// <summary>Nothing stuns its bearer, holds it or drives it away.</summary>
public class UnstoppableBuffType(BuffTypeModuleInfo info) : BuffTypeModule(info), IRemoveBuffType
{
    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId) => !buffInfo.BuffTypeTableData.IsCC;

    protected override void OnStart() => Actor.ActorSystems.BuffSystem.RemoveCC();
}
