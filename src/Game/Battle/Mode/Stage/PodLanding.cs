namespace InGame;

/// <summary>A troop's arrival by drop pod. Until the pod opens it is there, but hidden and unable to act.</summary>
public static class PodLanding
{
    private const float SecondsToImpact = 0.7f;
    private const float SecondsToOpen = 1.8f;
    private const float SecondsToVanish = 2.5f;

    /// <param name="key">of the lock that holds the troop</param>
    /// <param name="sceneExit">The rest is left out then: pod and troop have gone with their scene.</param>
    public static async Task Play(IActionActor troop, object key, Action? onImpact, CancellationToken sceneExit)
    {
        troop.SetCanAct(false, key, immediateCancelBt: false);
        SetHidden(troop, true);
        var pod = PoolService.SpawnGameObject<Effect.DropPod>(troop.Info.TableData.DropPodName, troop.Position);
        pod?.TrPassengerRoot.Object.SetActive(true);

        await Wait.Seconds(SecondsToImpact, sceneExit);
        onImpact?.Invoke();

        await Wait.Seconds(SecondsToOpen, sceneExit);
        pod?.TrPassengerRoot.Object.SetActive(false);
        troop.SetCanAct(true, key, immediateCancelBt: false);
        SetHidden(troop, false);
        foreach (var child in troop.ActorSystems.FamilySystem.GetChildren())
            child.Transform.Position = troop.Position;

        await Wait.Seconds(SecondsToVanish, sceneExit);
        PoolService.PushToPool(pod);
    }

    private static void SetHidden(IActionActor troop, bool isHidden)
    {
        troop.View.SetHide(isHidden || troop.IsDie);
        foreach (var child in troop.ActorSystems.FamilySystem.GetChildren())
            child.View.SetHide(isHidden);
    }
}
