namespace Quarnel;

public static class ExtensionCancellationTokenSource
{
    /// <summary>Cancels it, unless it is absent or cancelled already.</summary>
    public static void CancelSafe(this CancellationTokenSource? source)
    {
        if (source is { IsCancellationRequested: false })
            source.Cancel();
    }
}
