namespace Quarnel;

/// <summary>What the pool needs of the component that makes an object reusable.</summary>
public interface IPoolObject
{
    GameObject gameObject { get; }

    /// <summary>The address that it was made from, and under which it waits for its next use.</summary>
    string? ObjectKey { get; set; }

    void InitializeInPool();

    void ReleaseInPool(bool isDestroy);
}
