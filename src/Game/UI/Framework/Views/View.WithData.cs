namespace View;

/// <summary>A view of one thing: a troop, a number, a screen's argument. It keeps it to be shown again.</summary>
public abstract class View<TParam> : HookedView
{
    /// <summary>What it was last shown with, also across its uses from the pool.</summary>
    protected TParam CachedData { get; private set; } = default!;

    protected bool ExistCachedData { get; private set; }

    /// <summary>Once more with the same data; a view that never had any just appears.</summary>
    public override Task Show() => ExistCachedData ? Show(CachedData) : base.Show();

    public async Task Show(TParam param)
    {
        var show = BeginShow();
        await OnBeforeInit(param);
        ThrowIfEnded(show);
        (CachedData, ExistCachedData) = (param, true);
        OnAwakeShow();
        await OnBeforeShow(param);
        ThrowIfEnded(show);
        await base.Show();
        await OnAfterShow(param);
    }

    /// <summary>Before the view takes the data over.</summary>
    protected virtual Task OnBeforeInit(TParam arg) => Task.CompletedTask;

    protected virtual Task OnBeforeShow(TParam arg) => Task.CompletedTask;

    protected virtual Task OnAfterShow(TParam param) => Task.CompletedTask;

    /// <summary>What was never shown stays where its layout put it.</summary>
    protected override Task EndUse() => HasShowBegun ? base.EndUse() : Task.CompletedTask;
}
