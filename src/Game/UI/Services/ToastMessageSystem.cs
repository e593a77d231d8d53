/*
 * Shows short messages as pooled views, in one of two ways chosen in ToastMessage. A default toast
 * replaces the one held in a field, while overlapping toasts gather in a list capped at
 * MaxOverlapCount; neither kind displaces the other. The callback handed to OnShow takes a toast
 * out of that field or list again.
 */
namespace InGame.System;

public enum ToastMessageType
{
    /// <summary>Takes the place of the toast on screen.</summary>
    Default = 0,

    /// <summary>Joins the stack.</summary>
    Overlap = 1,
}

/// <summary>Short messages that go by themselves.</summary>
public class ToastMessageSystem : BaseSystem
{
    private const float DurationSeconds = 2f;

    /// <summary>Oldest first.</summary>
    private readonly List<ToastMessageOverlapView> _toastMessageOverlapView = [];

    private ToastMessageView? _toastMessageView;

    /// <summary>How many stacked toasts may stand at once.</summary>
    public int MaxOverlapCount => 3;

    public GameObject? ToastMessageRoot => GameSystem.GetCurrentScene()?.PopupRoot_4;

    public override Task Initialize(GameSystem gameSystem)
    {
        // Loops over a copy, since closing a toast may run the callback that removes it from the
        // list.
        foreach (var toast in _toastMessageOverlapView.ToArray())
        {
            if (toast.IsAlive())
                toast.Close();
        }
        _toastMessageOverlapView.Clear();
        return base.Initialize(gameSystem);
    }

    public void SetToastMessage(string? message, ToastMessageType type = ToastMessageType.Default)
    {
        // Null or empty text gives neither toast nor sound; ToastMessage itself doesn't check.
        if (!string.IsNullOrEmpty(message))
            ToastMessage(message, DurationSeconds, type);
    }

    public void ToastMessage(string message, float duration, ToastMessageType type)
    {
        SoundPlayerManger.Instance.PlayOneShotSFX("toast");
        switch (type)
        {
            case ToastMessageType.Default:
                ShowAlone(message, duration);
                break;
            case ToastMessageType.Overlap:
                ShowStacked(message, duration);
                break;
        }
    }

    private void ShowAlone(string message, float duration)
    {
        // The old toast goes straight to the pool, without Close, before its successor is spawned.
        if (_toastMessageView.IsAlive())
            PoolService.PushToPool(_toastMessageView.Object);

        _toastMessageView = Spawn<ToastMessageView>();
        _toastMessageView?.OnShow(message, duration, () => _toastMessageView = null);
    }

    private void ShowStacked(string message, float duration)
    {
        // Spawned before anything is evicted: if that yields nothing, the standing toasts stay.
        if (Spawn<ToastMessageOverlapView>() is not { } toast)
            return;

        // Toasts go with their scene without a word.
        _toastMessageOverlapView.RemoveAll(static old => !old.IsAlive());
        while (_toastMessageOverlapView.Count >= MaxOverlapCount)
        {
            var oldest = _toastMessageOverlapView[0];
            oldest.Close();
            // Doesn't rely on the callback having run: the count must fall or the loop wouldn't
            // end. Removing a toast that is already gone does nothing.
            _toastMessageOverlapView.Remove(oldest);
        }

        _toastMessageOverlapView.Add(toast);
        toast.OnShow(message, duration, () => _toastMessageOverlapView.Remove(toast));
        // Counts from the newest: with a, b and c standing, d pushes out a, then d gets 0, c 1 and
        // b 2.
        for (var i = 0; i < _toastMessageOverlapView.Count; i++)
            _toastMessageOverlapView[^(i + 1)].SetOverlap(i);
    }

    private T? Spawn<T>() where T : ToastMessageView
    {
        var toast = PoolService.SpawnGameObject<T>(parent: ToastMessageRoot);
        if (toast != null)
            Utility.RefreshRectTransform(toast.Transform);
        return toast;
    }
}
