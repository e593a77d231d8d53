namespace Quarnel;

/// <summary>
/// Base of everything that comes and goes in play. Each use begins with one <see cref="OnInitializeInPool"/> and ends
/// with one pair of releases, whether the object is new, reused, pooled or destroyed.
/// </summary>
public abstract class PoolableGameObject : GameSystemSerializedComponent, IPoolObject
{
    private bool _isInitialized;
    private CancellationTokenSource? _use;

    public string? ObjectKey { get; set; }

    /// <summary>Counts its uses: who comes back after a wait can tell whether it still meets the same life.</summary>
    public int LifeNumber { get; private set; }

    /// <summary>False while it waits in the pool.</summary>
    public bool IsInUse => _isInitialized;

    /// <summary>Ends with this use: a wait that carries it never wakes in the next one.</summary>
    public CancellationToken UseToken
    {
        get
        {
            if (!_isInitialized)
                return new CancellationToken(canceled: true);
            _use ??= new CancellationTokenSource();
            return _use.Token;
        }
    }

    GameObject IPoolObject.gameObject => Object;

    public virtual void InitializeInPool()
    {
        if (_isInitialized)
            return;
        _isInitialized = true;
        LifeNumber++;
        OnInitializeInPool();
    }

    public virtual void ReleaseInPool(bool isDestroy)
    {
        if (!_isInitialized)
            return;
        _isInitialized = false;
        _use.CancelSafe();
        _use = null;
        OnReleaseInPool();
        OnReleaseInPool(isDestroy);
    }

    protected override void OnCreate() => InitializeInPool();

    protected override void OnDestroy() => ReleaseInPool(isDestroy: true);

    /// <summary>A use begins. On a new object it may come before <see cref="ObjectKey"/> is known.</summary>
    protected virtual void OnInitializeInPool() { }

    /// <summary>A use ends.</summary>
    protected virtual void OnReleaseInPool() { }

    /// <inheritdoc cref="OnReleaseInPool()"/>
    protected virtual void OnReleaseInPool(bool isDestroy) { }
}
