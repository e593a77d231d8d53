/*
 * Weapon modules that spawn a barrier as they start, with the machine's owner and team and a
 * little in front of it, and hand it to the machine. The two sealed kinds differ only in the actor
 * id that they pass on.
 */
namespace InGame.Actor;

/// <summary>Raises a barrier, which is an actor of its own.</summary>
public abstract class MiningMachineBarrierMainModule(MiningMachineWeaponMainModuleInfo info, int dataId)
    : MiningMachineWeaponMainModule(info)
{
    private const float BeforeTheMachine = 0.5f;

    public Vector3 SpawnPos => Actor.Position - (Vector3.UnitZ * BeforeTheMachine);

    protected override void OnStart(bool isReconnect) => Actor.Barrier = SpawnBarrier();

    /// <summary>
    /// Gives null if the spawned actor is no barrier.
    /// </summary>
    private MiningMachineBarrier? SpawnBarrier() =>
        GameSystem.Instance.InGameModeBase!.SpawnActor(new ActorSpawnInfo(Actor.OwnerPlayerId, dataId, 0, Actor.Info.Team, null), SpawnPos)
            as MiningMachineBarrier;
}

public sealed class FlameBarrierSpawner(MiningMachineWeaponMainModuleInfo info) : MiningMachineBarrierMainModule(info, ActorDataId.FlameBarrier);

public sealed class RepulsiveBarrierSpawner(MiningMachineWeaponMainModuleInfo info)
    : MiningMachineBarrierMainModule(info, ActorDataId.RepulsiveBarrier);
