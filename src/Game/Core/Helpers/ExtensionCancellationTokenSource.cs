namespace Quarnel;

public static class ExtensionCancellationTokenSource
{
    /// <summary>
    /// Cancels it, unless it is absent or cancelled already. Whoever fails to take the news is logged: what else belongs to
    /// an end, an actor's death for one, still has to happen.
    /// </summary>
    public static void CancelSafe(this CancellationTokenSource? source)
    {
        if (source is { IsCancellationRequested: false })
            Guard.Run(source, static it => it.Cancel());
    }
}
