/*
 * Each pointer method hands its own handler to one shared gate, which reads the pause flag at that
 * moment and either calls the handler or logs and drops the event. Cancelling and killing go round
 * that gate, so they reach the owner even while paused.
 */
namespace Quarnel;

/// <summary>
/// Stands between a source of input and its owner's handlers, so that whole groups can be silenced by tag.
/// </summary>
public class InputBridge<TParam> : IInputBridge, IInputEvents<TParam>
{
    public virtual HashSet<string> Tags { get; } = [];

    /// <summary>
    /// One flag, not a count: if InputManager pauses a bridge through two of its tags, resuming
    /// either one lets input through again.
    /// </summary>
    public virtual bool Pause { get; set; }

    public Action<TParam>? OnPointerClickEvent { get; set; }

    public Action<TParam>? OnBeginDragEvent { get; set; }

    public Action<TParam>? OnDragEvent { get; set; }

    public Action<TParam>? OnEndDragEvent { get; set; }

    public Action<TParam>? OnPointerUpEvent { get; set; }

    public Action<TParam>? OnPointerDownEvent { get; set; }

    public Action<InputBridge<TParam>>? OnCancelEvent { get; set; }

    public Action<InputBridge<TParam>>? OnKillEvent { get; set; }

    public virtual void AddTags(params string[] tags) => Tags.UnionWith(tags);

    public virtual void RemoveTags(params string[] tags) => Tags.ExceptWith(tags);

    /// <summary>Breaks off what is going on, paused or not.</summary>
    public virtual void Cancel() => OnCancelEvent?.Invoke(this);

    /// <summary>
    /// Cancel runs first, so the owner can break off a drag before its kill handler runs. The
    /// handlers stay set afterwards.
    /// </summary>
    public virtual void Kill()
    {
        Cancel();
        OnKillEvent?.Invoke(this);
    }

    public virtual void PointerClick(TParam param) => Pass(OnPointerClickEvent, param);

    public virtual void BeginDrag(TParam param) => Pass(OnBeginDragEvent, param);

    public virtual void Drag(TParam param) => Pass(OnDragEvent, param);

    public virtual void EndDrag(TParam param) => Pass(OnEndDragEvent, param);

    public virtual void PointerUp(TParam param) => Pass(OnPointerUpEvent, param);

    public virtual void PointerDown(TParam param) => Pass(OnPointerDownEvent, param);

    /// <summary>
    /// Dropped events aren't replayed: a drag begun before the pause and released during it never
    /// reaches OnEndDragEvent.
    /// </summary>
    private void Pass(Action<TParam>? handler, TParam param)
    {
        if (Pause)
            Log.Info($"Intput Bridge is Paused, Tags {string.Join(", ", Tags)}");
        else
            handler?.Invoke(param);
    }
}
