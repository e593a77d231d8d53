using View;

namespace UserData;

/// <summary>What the tutorial overlay is shown with.</summary>
/// <param name="NextCallback">As each step begins, with the overlay and the step's index.</param>
/// <param name="FinishCallback">When the overlay has closed.</param>
public readonly record struct TutorialArgument(
    TutorialType Type, Action<View<TutorialArgument>, int>? NextCallback = null, Action? FinishCallback = null);
