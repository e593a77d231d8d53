namespace UserData;

/// <summary>The three moments of each row of a tutorial.</summary>
public enum TutorialPhase
{
    Begun = 0,
    BeforeLine = 1,

    /// <summary>Its line stands, and the player may act.</summary>
    Shown = 2,
}

/// <summary>What the tutorial overlay is shown with.</summary>
/// <param name="NextCallback">Called at each phase of each row.</param>
/// <param name="FinishCallback">Called when the overlay closes; not when it is closed with all other popups.</param>
public readonly record struct TutorialArgument(
    TutorialType Type, Action<PopupTutorial, TutorialPhase>? NextCallback = null, Action? FinishCallback = null);
