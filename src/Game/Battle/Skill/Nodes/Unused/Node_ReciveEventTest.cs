namespace Quarnel;

/// <summary>For trying out events: tells the log what kind of thing came with one.</summary>
public sealed class Node_ReciveEventTest : ActionNode
{
    public SharedVariable? SharedObject { get; init; }

    public SharedVariable? SharedObject2 { get; init; }

    public SharedVariable? SharedObject3 { get; init; }

    protected override void OnStart()
    {
        if (SharedObject?.Boxed is { } thing)
            Log.Info(thing.GetType().Name);
    }
}
