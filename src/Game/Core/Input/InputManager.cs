namespace Quarnel;

/// <summary>Knows the input bridges of the scene and acts on all that carry a tag.</summary>
public class InputManager : BaseSystem
{
    private readonly List<IInputBridge> _rentedBridges = [];

    public override Task Release()
    {
        ClearInputBridges();
        return base.Release();
    }

    public void AddInputBridge(IInputBridge bridge) => _rentedBridges.Add(bridge);

    public void RemoveInputBridge(IInputBridge bridge) => _rentedBridges.Remove(bridge);

    /// <summary>Those that carry at least one of the tags.</summary>
    public List<IInputBridge> GetInputBridges(params string[] tags) => _rentedBridges.FindAll(bridge => bridge.Tags.Overlaps(tags));

    public void KillInputBridges(params string[] tags)
    {
        var bridges = GetInputBridges(tags);
        for (var i = bridges.Count - 1; i >= 0; i--)
        {
            bridges[i].Kill();
            _rentedBridges.Remove(bridges[i]);
        }
    }

    public void CancelInputBridges(params string[] tags)
    {
        foreach (var bridge in GetInputBridges(tags))
            bridge.Cancel();
    }

    /// <summary>Pausing alone doesn't end a drag that is going on; cancelling first does.</summary>
    public void PauseInputBridges(string key, bool isCancel)
    {
        if (isCancel)
            CancelInputBridges(key);
        foreach (var bridge in GetInputBridges(key))
            bridge.Pause = true;
    }

    public void ResumeInputBridges(string key)
    {
        foreach (var bridge in GetInputBridges(key))
            bridge.Pause = false;
    }

    public void ClearInputBridges() => _rentedBridges.Clear();
}
