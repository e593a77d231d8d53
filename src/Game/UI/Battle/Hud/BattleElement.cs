namespace View;

/// <summary>A fixed part of the battle's screen that hears the battle's bus for as long as it exists.</summary>
[Element]
public abstract class BattleElement : GameSystemComponent
{
    protected abstract void HandleEvent(InGameEventType type, object[] args);

    protected override void OnCreate() => GameSystem.InGameEvent.AddListener(HandleEvent);

    protected override void OnDestroy()
    {
        if (GameSystem.IsCreated) // at the end of the run it goes before the scene
            GameSystem.InGameEvent.RemoveListener(HandleEvent);
    }
}
