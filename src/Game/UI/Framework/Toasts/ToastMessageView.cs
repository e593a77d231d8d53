/*
 * Showing starts a routine that fades the toast in, waits and then starts the closing routine,
 * which fades it out and ends in the callback and the return to the pool.
 */
namespace View;

/// <summary>A short message that goes by itself.</summary>
[Element]
public partial class ToastMessageView : Component
{
    private const string IsOpen = "IsOpen";
    /// <summary>
    /// Length of the fade-out and also of the wait before the toast goes to the pool, so the two
    /// stay in step.
    /// </summary>
    private const float CloseSeconds = 0.5f;

    private string _message = "";
    private float _duration;
    private Routine? _coStart;
    private Routine? _coClose;
    private Action? _closeCallback;

    /// <summary>Stays for so many real seconds; then the callback runs and the toast is gone.</summary>
    public void OnShow(string message, float duration, Action? closeCallback)
    {
        (_message, _duration, _closeCallback) = (message, duration, closeCallback);
        // A second show restarts the waiting time instead of letting the first one cut it short.
        _coStart?.Stop();
        _coStart = StartRoutine(CoStart());
    }

    public void OnClose()
    {
        _coClose?.Stop();
        _coClose = StartRoutine(CoClose());
    }

    /// <summary>At once, without its farewell.</summary>
    public void Close()
    {
        _closeCallback?.Invoke();
        PoolService.PushToPool(Object);
    }

    private IEnumerator<RoutineStep> CoStart()
    {
        _messageText.Text = _message;
        _animator.SetBool(IsOpen, true);
        // The new text is laid out one frame later, before the duration begins to count.
        yield return RoutineStep.NextFrame;
        Utility.RefreshLayout(this);
        yield return RoutineStep.RealSeconds(_duration);
        // Cleared first, as this routine is about to end by itself.
        _coStart = null;
        OnClose();
    }

    private IEnumerator<RoutineStep> CoClose()
    {
        (_duration, _message) = (0f, "");
        _animator.SetBool(IsOpen, false);
        yield return RoutineStep.RealSeconds(CloseSeconds);
        _coClose = null;
        Close();
    }
}
