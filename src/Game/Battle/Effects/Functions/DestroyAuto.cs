namespace InGame.Effect;

/// <summary>Ends its effect when nothing of it is left, or the stage is cleared.</summary>
public sealed class DestroyAuto : BaseEffectFunction
{
    private readonly Action<InGameEventType, object[]> _listener;

    public DestroyAuto() => _listener = OnInGameEvent;

    // It listens only while it plays: hundreds that wait in the pool would hear every event of the battle.
    public override void OnPlay()
    {
        OnStop();
        Effect.GameSystem.InGameEvent.AddListener(_listener);
    }

    public override void OnStop() => Effect.GameSystem.InGameEvent.RemoveListener(_listener);

    public override void OnUpdate()
    {
        if (!Effect.Elements.Exists(static element => element.IsPlaying))
            Effect.Kill();
    }

    private void OnInGameEvent(InGameEventType type, object[] args)
    {
        if (type == InGameEventType.ClearStage)
            Effect.Kill();
    }
}
