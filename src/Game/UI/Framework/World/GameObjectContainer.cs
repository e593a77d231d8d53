namespace Quarnel;

/// <summary>Shows as many copies of its first child as are asked for. What isn't needed now waits, switched off.</summary>
public sealed class GameObjectContainer : Component
{
    private readonly List<GameObject> _goList = [];
    private readonly List<GameObject> _goPoolList = [];

    private GameObject? _baseGameObjectInstance;

    public IReadOnlyList<GameObject> List => _goList;

    public void SetCount(int count)
    {
        SyncCount(count);
        foreach (var shown in _goList)
            shown.SetActive(true);
    }

    /// <summary>The oldest go first.</summary>
    public void SyncCount(int count)
    {
        TakeChildren();
        while (_goList.Count < count)
            _goList.Add(TakeSpare() ?? _baseGameObjectInstance!.Clone(Object));
        while (_goList.Count > Math.Max(0, count))
        {
            _goList[0].SetActive(false);
            _goPoolList.Add(_goList[0]);
            _goList.RemoveAt(0);
        }
    }

    protected override void OnCreate() => TakeChildren();

    /// <summary>Once; a screen may ask for copies before it is first switched on.</summary>
    private void TakeChildren()
    {
        if (_baseGameObjectInstance != null)
            return;
        foreach (var child in Object.Children)
        {
            child.SetActive(false);
            _goPoolList.Add(child);
        }
        _baseGameObjectInstance = _goPoolList.Count > 0
            ? _goPoolList[0]
            : throw new InvalidOperationException($"'{Object.Name}' has no child to copy");
    }

    private GameObject? TakeSpare()
    {
        if (_goPoolList.Count == 0)
            return null;
        var spare = _goPoolList[0];
        _goPoolList.RemoveAt(0);
        spare.SetActive(true);
        return spare;
    }
}
