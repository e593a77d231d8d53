namespace View;

/// <summary>A view that needs no data, with a step before and after each change that may take its time.</summary>
public abstract class View : BaseView
{
    public override async Task Show()
    {
        var number = BeginShow();
        OnAwakeShow();
        await OnBeforeShow();
        ThrowIfEnded(number);
        await base.Show();
        await OnAfterShow();
    }

    public override async Task Hide()
    {
        await OnBeforeHide();
        await base.Hide();
    }

    public override async Task Close()
    {
        EndShow();
        await OnBeforeClose();
        await Hide();
        await base.Close();
    }

    protected virtual Task OnBeforeShow() => Task.CompletedTask;

    protected virtual Task OnAfterShow() => Task.CompletedTask;

    protected virtual Task OnBeforeClose() => Task.CompletedTask;

    protected virtual Task OnBeforeHide() => Task.CompletedTask;
}
