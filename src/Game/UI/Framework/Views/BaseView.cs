namespace View;

/// <summary>The pooled root of every screen element.</summary>
[Element]
public partial class BaseView : PoolableGameObject
{
    private int _closeCount;

    /// <summary>From a show until the next hide or close.</summary>
    public bool IsShown { get; private set; }

    /// <summary>False from a show until the next close; hiding doesn't change it.</summary>
    public bool IsClose { get; private set; } = true;

    /// <summary>Whether its last use ended with its destruction.</summary>
    public bool IsDestroy { get; private set; }

    /// <summary>A close is under way: it is as good as gone.</summary>
    public virtual bool IsClosing => false;

    /// <summary>Whether somebody has shown it, or begun to, since its last close.</summary>
    protected bool HasShowBegun { get; private set; }

    protected override bool IsUpdating => IsShown;

    public virtual Task Show()
    {
        HasShowBegun = true;
        Object.SetActive(true);
        IsShown = true;
        IsClose = false;
        return Task.CompletedTask;
    }

    public virtual Task Hide()
    {
        // Switched off before the flag falls: what reacts to the switch still sees a shown view.
        if (this.IsAlive())
            Object.SetActive(false);
        IsShown = false;
        return Task.CompletedTask;
    }

    /// <summary>Ends this use: the object goes back to the pool.</summary>
    public virtual Task Close()
    {
        EndShow();
        HasShowBegun = false;
        if (this is IPopup && GameSystem.IsCreated) // when the game quits, the systems may go first
            GameSystem.View.UnregisterPopup(this);
        StopListening();
        if (this.IsAlive())
            Object.SetActive(false);
        IsShown = false;
        IsClose = true;
        PoolService.PushToPool(this);
        return Task.CompletedTask;
    }

    /// <summary>
    /// From here on others know of it: a popup that asks for it is listed, and the buses reach any other view. A popup
    /// hears them only from its base's step before the show to that before the close.
    /// </summary>
    protected void OnAwakeShow()
    {
        if (this is IPopup { IsRegisterPopup: true })
            GameSystem.View.RegisterPopup(this);
        if (this is not IPopup)
            StartListening();
    }

    /// <summary>The first step of a show that takes its time. Its answer is for <see cref="HasEnded"/>.</summary>
    protected int BeginShow()
    {
        HasShowBegun = true;
        return _closeCount;
    }

    /// <summary>The first step of every close.</summary>
    protected void EndShow() => _closeCount++;

    /// <summary>
    /// To be asked after each wait of a show: a view that was closed meanwhile lies in the pool, or is somebody else's
    /// already. To go on would bring it back with nobody to close it.
    /// </summary>
    protected bool HasEnded(int show) => show != _closeCount || !this.IsAlive();

    /// <summary>Lets the show end as cancelled.</summary>
    protected void ThrowIfEnded(int show)
    {
        if (HasEnded(show))
            throw new OperationCanceledException($"{GetType().Name} was closed while it opened");
    }

    protected override void OnReleaseInPool(bool isDestroy)
    {
        base.OnReleaseInPool(isDestroy);
        IsDestroy = isDestroy;
    }

    protected override void OnDisable()
    {
        if (IsShown) // hidden, or gone with its scene
            StopListening();
        base.OnDisable();
    }
}
