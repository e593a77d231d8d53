namespace Quarnel;

/// <summary>Locked while anybody holds it. Equal keys count once.</summary>
public class ObjectLock
{
    public HashSet<object> LockedKeys { get; } = [];

    public bool IsLock => LockedKeys.Count > 0;

    public void Lock(object key) => LockedKeys.Add(key);

    public void Lock(InstanceKey key)
    {
        LockedKeys.Add(key);
        key.LockList.Add(this);
    }

    public void Unlock(object key) => LockedKeys.Remove(key);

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

    public bool HasLock(object key) => LockedKeys.Contains(key);

    public void Reset() => LockedKeys.Clear();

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
