namespace Quarnel.Engine;

/// <summary>How objects are switched and destroyed, and how their components hear of it.</summary>
public sealed partial class GameObject
{
    private bool _isEnding;
    private int _partsVersion; // grows when children or components come, go or change places

    /// <summary>Whether it is on as far as it depends on itself.</summary>
    private bool IsAwake => _activeSelf && !_isBuilding && !_isEnding;

    public void SetActive(bool isActive)
    {
        if (_activeSelf == isActive || _isEnding)
            return;
        _activeSelf = isActive;
        AskForLayout();
        RefreshActive();
    }

    /// <summary>Destroys it at the end of the frame; until then it is there as before.</summary>
    public void Destroy() => ObjectTree.Current.DestroyLater(this);

    public void DestroyNow()
    {
        if (IsDestroyed)
            return;
        _isEnding = true; // from here on nothing can wake it
        RefreshActive();
        do
        {
            while (_children.Count > 0)
                _children[0].DestroyNow();
            while (_components.FindLast(static it => !it.IsDestroyed) is { } last)
                last.Destroy();
        }
        while (_children.Count > 0); // last words can put something new below it
        IsDestroyed = true;
        Siblings.RemoveSame(this);
        Transform.LeaveParent();
        NoteChange(_parent);
        if (_destroyed != null)
            Guard.Run(_destroyed, static it => it.Cancel());
    }

    public void DestroyChildren()
    {
        foreach (var child in _children)
            child.Destroy();
    }

    /// <summary>While a template builds an object, its components sleep: creation hooks must find all fields filled.</summary>
    internal void BeginBuilding()
    {
        _isBuilding = true;
        RefreshActive();
    }

    internal void EndBuilding()
    {
        _isBuilding = false;
        RefreshActive();
    }

    /// <param name="hasMoved">It may have left a branch whose hooks are still being called, and that won't reach it now.</param>
    private void RefreshActive(bool hasMoved = false)
    {
        var isActive = IsAwake && (_parent?.IsActive ?? true);
        if (isActive != IsActive)
            Mark(isActive);
        else if (!hasMoved)
            return;
        if (isActive)
            CreateAll();
        RefreshAll();
    }

    private void Mark(bool isActive)
    {
        IsActive = isActive;
        if (Transform is ElementRect)
            ObjectTree.Current.OrderVersion++;
        foreach (var child in _children)
        {
            if (child.IsAwake && child.IsActive != isActive)
                child.Mark(isActive);
        }
    }

    // Hooks may add, remove, move or switch objects while these walk over them. A list that has changed is walked
    // anew, and every step asks for the present state, so that nothing runs twice or is left out.
    private void CreateAll()
    {
        var version = _partsVersion;
        for (var i = 0; i < _components.Count && IsActive; i = Next(i, ref version))
            _components[i].Create();
        for (var i = 0; i < _children.Count && IsActive; i = Next(i, ref version))
        {
            if (_children[i].IsActive)
                _children[i].CreateAll();
        }
    }

    private void RefreshAll()
    {
        var version = _partsVersion;
        for (var i = 0; i < _components.Count; i = Next(i, ref version))
            _components[i].RefreshOn();
        for (var i = 0; i < _children.Count; i = Next(i, ref version))
            _children[i].RefreshAll();
    }

    private int Next(int index, ref int version)
    {
        if (version == _partsVersion)
            return index + 1;
        version = _partsVersion;
        return 0;
    }
}
