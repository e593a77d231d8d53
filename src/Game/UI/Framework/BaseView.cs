using Quarnel.Engine;

namespace View;

/// <summary>The pooled root of every screen element.</summary>
[Element]
public class BaseView : PoolableGameObject
{
    private int _showNumber;

    /// <summary>From a show until the next hide or close.</summary>
    public bool IsShown { get; private set; }

    /// <summary>False from a show until the next close; hiding doesn't change it.</summary>
    public bool IsClose { get; private set; } = true;

    /// <summary>Whether its last use ended with its destruction.</summary>
    public bool IsDestroy { get; private set; }

    public virtual Task Show()
    {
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
        if (this is IPopup)
            GameSystem.View.UnregisterPopup(this);
        if (this.IsAlive())
            Object.SetActive(false);
        IsShown = false;
        IsClose = true;
        PoolService.PushToPool(this);
        return Task.CompletedTask;
    }

    /// <summary>Lists a popup that asks for it: the first step of every show.</summary>
    protected void OnAwakeShow()
    {
        if (this is IPopup { IsRegisterPopup: true })
            GameSystem.View.RegisterPopup(this);
    }

    /// <summary>Numbers a show that takes its time, for <see cref="ThrowIfEnded"/>.</summary>
    protected int BeginShow() => ++_showNumber;

    /// <summary>The first step of every close.</summary>
    protected void EndShow() => _showNumber++;

    /// <summary>
    /// After each wait of a show. A view that was closed meanwhile lies in the pool, or is somebody else's already: the
    /// show ends as cancelled, instead of bringing it back with nobody to close it.
    /// </summary>
    protected void ThrowIfEnded(int showNumber)
    {
        if (showNumber != _showNumber || !this.IsAlive())
            throw new OperationCanceledException($"{GetType().Name} was closed while it opened");
    }

    protected override void OnReleaseInPool(bool isDestroy)
    {
        base.OnReleaseInPool(isDestroy);
        IsDestroy = isDestroy;
    }
}
