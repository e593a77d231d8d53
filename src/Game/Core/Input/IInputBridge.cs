namespace Quarnel;

/// <summary>An input source as the manager sees it.</summary>
public interface IInputBridge
{
    HashSet<string> Tags { get; }

    /// <summary>While paused, what the player does is dropped.</summary>
    bool Pause { get; set; }

    void AddTags(params string[] tags);

    void RemoveTags(params string[] tags);

    void Cancel();

    void Kill();
}

/// <summary>What an input source calls.</summary>
public interface IInputEvents<in TParam>
{
    void PointerClick(TParam param);

    void BeginDrag(TParam param);

    void Drag(TParam param);

    void EndDrag(TParam param);

    void PointerUp(TParam param);

    void PointerDown(TParam param);
}
