namespace View;

/// <summary>A view that answers: whoever shows it waits until it is closed, and learns how.</summary>
public abstract class View<TParam, TResult> : HookedView
{
    private TaskCompletionSource<TResult>? _waitResultCompletion;

    protected TParam CachedData { get; private set; } = default!;

    protected bool ExistCachedData { get; private set; }

    /// <summary>Once more with the same argument, for whoever still waits; it lasts until the view is closed.</summary>
    public override Task Show() => ExistCachedData ? ShowAndWait(CachedData) : base.Show();

    /// <summary>Ends when the view is closed: whether that was with a result, and which.</summary>
    public Task<(bool HasResult, TResult? Result)> Show(TParam arg)
    {
        // Another question: who waits for the answer to the last one must not take this one's for it.
        Answer(default, isCancel: true);
        return ShowAndWait(arg);
    }

    /// <summary>Without a result.</summary>
    public override Task Close() => Close(default, isCancel: true);

    public Task Close(TResult result) => Close(result, isCancel: false);

    public async Task Close(TResult? result, bool isCancel)
    {
        // Only one close answers. When a second one ends, the next question may be open already.
        var isFirst = !IsClosing;
        try
        {
            await base.Close();
        }
        finally
        {
            // A close that fails leaves the view to the player. If there is none to be seen, nobody else could end the wait.
            if (isFirst && !IsShown)
                Answer(result, isCancel);
        }
    }

    protected virtual Task OnBeforeShow(TParam arg) => Task.CompletedTask;

    protected virtual Task OnAfterShow(TParam arg) => Task.CompletedTask;

    protected override void OnReleaseInPool(bool isDestroy)
    {
        base.OnReleaseInPool(isDestroy);

        // Closing the window is no answer: taken for a "no", it would give up a battle or a revival.
        if (isDestroy && !Application.IsQuitting)
            Answer(default, isCancel: true);
    }

    private async Task<(bool HasResult, TResult? Result)> ShowAndWait(TParam arg)
    {
        // Made first: a close may come while the view still opens.
        var completion = _waitResultCompletion ??= new TaskCompletionSource<TResult>();
        var show = BeginShow();
        CachedData = arg;
        OnAwakeShow();
        await OnBeforeShow(arg);
        if (!HasEnded(show))
        {
            await base.Show();
            await OnAfterShow(arg);
            ExistCachedData = true;
        }
        var (isCancelled, result) = await completion.Task.Quietly();
        return (!isCancelled, result);
    }

    private void Answer(TResult? result, bool isCancel)
    {
        var completion = _waitResultCompletion;
        _waitResultCompletion = null;
        if (isCancel)
            completion?.TrySetCanceled();
        else
            completion?.TrySetResult(result!);
    }
}
