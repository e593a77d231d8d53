namespace Quarnel;

/// <summary>Locked while anybody holds it. Equal keys count once.</summary>
public class ObjectLock
{
    // Each actor has several that are asked in every frame, and hardly any is ever held by two.
    private object? _key;
    private List<object>? _moreKeys;

    /// <summary>In a new set.</summary>
    public IReadOnlySet<object> LockedKeys => _key == null ? [] : (HashSet<object>)[_key, .. _moreKeys ?? []];

    public bool IsLock => _key != null;

    public void Lock(object key)
    {
        if (_key == null)
            _key = key;
        else if (!HasLock(key))
            (_moreKeys ??= []).Add(key);
    }

    public void Lock(InstanceKey key)
    {
        Lock((object)key);
        key.LockList.Add(this);
    }

    public void Unlock(object key)
    {
        if (!key.Equals(_key))
        {
            _moreKeys?.Remove(key);
            return;
        }
        _key = _moreKeys is [var next, ..] ? next : null;
        _moreKeys?.Remove(_key!);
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

    public bool HasLock(object key) => key.Equals(_key) || _moreKeys?.Contains(key) == true;

    public void Reset()
    {
        _key = null;
        _moreKeys?.Clear();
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
