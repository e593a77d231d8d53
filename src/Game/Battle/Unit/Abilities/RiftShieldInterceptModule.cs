namespace InGame.Actor;

/// <summary>In the rift, every buff for a troop, good or bad, goes to the barrier around the squad while that stands.</summary>
public class RiftShieldInterceptModule : IActorModule, IRemoveBuffType
{
    public void Start(ModuleSystem system, bool isReconnect) { }

    public void Update() { }

    public void Pause(bool isPause) { }

    public void Kill() { }

    public bool CheckAddBuff(BuffInfo buffInfo, int casterId, int targetId)
    {
        var actors = GameSystem.Instance.ActionActorContainer;
        if (GameSystem.Instance.InGameModeBase is not { ModeType: ModeType.Rift }
            || actors.GetAll<MiningMachineBarrier>().FirstOrDefault(static barrier => !barrier.IsDie) is not { } barrier
            || actors.Get(targetId)?.OwnerPlayerId != barrier.OwnerPlayerId)
            return true;
        barrier.ActorSystems.BuffSystem.AddBuff(casterId, buffInfo, 0);
        return false;
    }
}
