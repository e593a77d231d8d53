/*
 * Spawns the actor that the summon info describes, for the same owning player as the acting one,
 * and then enters the acting one as its parent in the family system.
 */
namespace Quarnel;

/// <summary>Calls another actor into the battle, as this one's child.</summary>
public sealed class UnitNode_Summon : UnitNode_Base
{
    public required SharedSummonInfo SharedSummonInfo { get; init; }

    protected override NodeStatus OnUpdate()
    {
        var summon = SharedSummonInfo.Value;
        var spawnInfo = new ActorSpawnInfo(Actor.OwnerPlayerId, summon.UnitId, summon.Level, summon.TeamNum, null);
        System.InGameModeBase!.SpawnActor(spawnInfo, summon.SpawnPosition).ActorSystems.FamilySystem.SetParent(Actor);
        return NodeStatus.Success;
    }
}
