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
        var system = GameSystem.Instance;
        if (system.InGameModeBase is not InGameModeRiftInfiltration { MiningMachine.Barrier: { IsDie: false } barrier }
            || system.ActionActorContainer.Get(targetId)?.OwnerPlayerId != barrier.OwnerPlayerId)
            return true;
        barrier.ActorSystems.BuffSystem.AddBuff(casterId, buffInfo, 0);
        return false;
    }
}
