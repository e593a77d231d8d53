namespace View;

/// <summary>A view that the popup system may list while it is shown.</summary>
public interface IPopup
{
    /// <summary>The bool by which popups' animators open and close them.</summary>
    const string IsOpen = "IsOpen";

    /// <summary>Whether it asks to be listed.</summary>
    bool IsRegisterPopup { get; }

    /// <summary>Whether the back key may close it.</summary>
    bool IsPopupClose { get; }

    /// <summary>For a moment after each show clicks beside the content don't close it.</summary>
    bool IsBlockOnClose { get; }

    /// <summary>Asks it to close.</summary>
    void OnClose();
}
