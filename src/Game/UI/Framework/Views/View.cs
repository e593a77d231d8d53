/*
 * Runs the steps of a show in order and checks, after waiting for OnBeforeShow, that this show
 * hasn't ended meanwhile.
 */
namespace View;

/// <summary>A view that needs no data.</summary>
public abstract class View : HookedView
{
    public override async Task Show()
    {
        var show = BeginShow();
        OnAwakeShow();
        await OnBeforeShow();
        ThrowIfEnded(show);
        await base.Show();
        await OnAfterShow();
    }

    protected virtual Task OnBeforeShow() => Task.CompletedTask;

    protected virtual Task OnAfterShow() => Task.CompletedTask;
}
