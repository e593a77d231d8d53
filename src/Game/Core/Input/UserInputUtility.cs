namespace Quarnel;

/// <summary>Questions about the first finger, or the left mouse button.</summary>
public static class UserInputUtility
{
    public static bool IsTouching() => Input.Touch != null;

    /// <summary>All zero while nothing touches the screen: ask <see cref="IsTouching"/> first.</summary>
    public static Touch GetTouch() => Input.Touch.GetValueOrDefault();

    /// <summary>Whether the touch begins in this frame; also true without any touch.</summary>
    public static bool IsPointerDown() => GetTouch().Phase == TouchPhase.Began;

    public static Vector3 GetTouchPosition() => new(GetTouch().Position, 0f);
}
