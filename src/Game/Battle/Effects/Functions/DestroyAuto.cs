namespace InGame.Effect;

/// <summary>Ends its effect when nothing of it is left, or the stage is cleared.</summary>
public sealed class DestroyAuto : BaseEffectFunction
{
    private readonly Action<InGameEventType, object[]> _listener;

    public DestroyAuto() => _listener = (_, _) => Effect.Kill();

    // It listens only while it plays: hundreds wait in the pool.
    public override void OnPlay() => Effect.GameSystem.InGameEvent.AddListener(_listener, (int)InGameEventType.ClearStage);

    public override void OnStop() => Effect.GameSystem.InGameEvent.RemoveListener(_listener);

    public override void OnUpdate()
    {
        if (!Effect.Elements.Exists(static element => element.IsPlaying))
            Effect.Kill();
    }
}
