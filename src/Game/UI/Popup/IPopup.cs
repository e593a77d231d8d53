namespace View;

/// <summary>A view that the popup system may list while it is shown.</summary>
public interface IPopup
{
    /// <summary>Whether it asks to be listed.</summary>
    bool IsRegisterPopup { get; }

    /// <summary>Whether the back key may close it.</summary>
    bool IsPopupClose { get; }
}
