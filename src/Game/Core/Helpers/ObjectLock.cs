namespace Quarnel;

/// <summary>Locked while anybody holds it. Equal keys count once.</summary>
public class ObjectLock
{
    // Most are never locked.
    private HashSet<object>? _keys;

    public IReadOnlySet<object> LockedKeys => _keys ??= [];

    /// <summary>Kept apart from the keys: each actor has several locks that are asked in every frame.</summary>
    public bool IsLock { get; private set; }

    public void Lock(object key)
    {
        (_keys ??= []).Add(key);
        IsLock = true;
    }

    public void Lock(InstanceKey key)
    {
        Lock((object)key);
        key.LockList.Add(this);
    }

    public void Unlock(object key)
    {
        _keys?.Remove(key);
        IsLock = _keys?.Count > 0;
    }

    public void SetLock(object key, bool isLocked)
    {
        if (isLocked)
            Lock(key);
        else
            Unlock(key);
    }

    public void SetLock(InstanceKey key, bool isLocked)
    {
        if (isLocked)
            Lock(key);
        else
            Unlock(key);
    }

    public bool HasLock(object key) => IsLock && _keys!.Contains(key);

    public void Reset()
    {
        _keys?.Clear();
        IsLock = false;
    }

    /// <summary>A key that remembers every lock it took, to give them back together.</summary>
    public sealed class InstanceKey : IDisposable
    {
        public HashSet<ObjectLock> LockList { get; } = [];

        /// <summary>Waits in game time; locks taken meanwhile are given back too.</summary>
        public async Task AllUnlock(float delay)
        {
            await Wait.Seconds(delay);
            foreach (var taken in LockList.ToArray())
                taken.Unlock(this);
            LockList.Clear();
        }

        public void AllUnlock() => AllUnlock(0f).Forget();

        public void Dispose() => AllUnlock();
    }
}
