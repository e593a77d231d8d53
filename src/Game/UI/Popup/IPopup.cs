namespace View;

/// <summary>A view that the popup system may list while it is shown.</summary>
public interface IPopup
{
    /// <summary>The bool by which popups' animators open and close them.</summary>
    const string IsOpen = "IsOpen";

    /// <summary>Whether it asks to be listed.</summary>
    bool IsRegisterPopup { get; }

    /// <summary>
    /// Whether it may go without an answer, by the back key or a click beside it. Never while that would cost the player anything.
    /// </summary>
    bool IsPopupClose { get; }

    /// <summary>For a moment after each show nothing that the player does closes it.</summary>
    bool IsBlockOnClose { get; }

    /// <summary>Asks it to close.</summary>
    void OnClose();
}

/// <summary>A popup that shows what the player got, one thing after the other.</summary>
public interface IPresentation : IPopup
{
    /// <summary>Brings the rest at once. False when there was none: then it may be left.</summary>
    bool Hurry();
}
