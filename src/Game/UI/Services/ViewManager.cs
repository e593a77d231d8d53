namespace InGame.System;

/// <summary>Spawns screens and their elements through the pool. They come back inactive: the caller shows them.</summary>
public class ViewManager : BaseSystem
{
    private readonly Dictionary<string, List<IPositionSortingView>> _sortingViewGroups = [];

    public override Task Release()
    {
        _sortingViewGroups.Clear(); // views that go with their scene are never hidden
        return base.Release();
    }

    public BaseView? Spawn(string assetName, GameObject? parent)
        => PoolService.SpawnGameObject(assetName, parent: parent) is { } spawned ? SetView(spawned) : null;

    /// <summary>Spawns what is named like the type.</summary>
    public T? Spawn<T>(GameObject? parent) where T : class => Spawn<T>(typeof(T).Name, parent);

    public T? Spawn<T>(string assetName, GameObject? parent) where T : class => Spawn(assetName, parent) as T;

    public async Task<BaseView?> SpawnAsync(string assetName, GameObject? parent)
        => await PoolService.SpawnGameObjectAsync(assetName, parent: parent) is { } spawned ? SetView(spawned) : null;

    public async Task<T?> SpawnAsync<T>(GameObject? parent) where T : class => await SpawnAsync(typeof(T).Name, parent) as T;

    public AddressableHolder SpawnGameObjectWithHolder(string assetName, GameObject? parent, Action<GameObject>? afterSpawn)
        => PoolService.SpawnGameObjectWithHolder(assetName, parent: parent, afterSpawn: spawned =>
        {
            SetView(spawned);
            afterSpawn?.Invoke(spawned);
        });

    /// <summary>Puts a spawned view into its neutral place, switched off.</summary>
    public BaseView? SetView(GameObject spawned)
    {
        Utility.ResetLocalTransform(spawned.Transform);
        spawned.SetActive(false);
        return spawned.Get<BaseView>();
    }

    public void RegisterPopup(BaseView view) => GameSystem.Popup.RegisterPopup(view);

    public void UnregisterPopup(BaseView view) => GameSystem.Popup.UnregisterPopup(view);

    /// <summary>Moves the view below the object of its group, which is made when it is missing.</summary>
    public void RegistSortingView(IPositionSortingView view)
    {
        var moved = ((Component)view).Object;
        var group = moved.Parent is { } parent && parent.Name == view.GroupName ? parent : GetGroup(view.GroupName, moved.Parent);
        moved.SetParent(group);

        if (!_sortingViewGroups.TryGetValue(view.GroupName, out var members))
            _sortingViewGroups[view.GroupName] = members = [];
        if (!members.Contains(view)) // shown again without being hidden
            members.Add(view);
    }

    public void UnregistSortingView(IPositionSortingView view)
    {
        if (_sortingViewGroups.TryGetValue(view.GroupName, out var members))
            members.Remove(view);
    }

    /// <summary>Views may be named like their group. Groups lie in the order of their names, below everything else.</summary>
    private GameObject GetGroup(string name, GameObject? parent)
    {
        if (parent?.Children.FirstOrDefault(child => child.Name == name && child.Get<BaseView>() == null) is { } known)
            return known;

        var group = new GameObject(name, parent, isElement: true);
        if (parent != null)
            group.SiblingIndex = _sortingViewGroups.Keys.Count(other => string.CompareOrdinal(other, name) < 0);
        return group;
    }
}
