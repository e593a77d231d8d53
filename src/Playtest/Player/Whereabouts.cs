namespace Quarnel.Playtest;

/// <summary>Where in the game the player is.</summary>
public static class Whereabouts
{
    /// <summary>The name of the uppermost popup, or else of the scene.</summary>
    public static string Screen => (Lesson ?? Popups.LastOrDefault() ?? (object?)Game.GetCurrentScene())?.GetType().Name ?? "no scene";

    /// <summary>Bottom first; also those that the popup system doesn't list.</summary>
    public static List<BaseView> Popups =>
        [.. ObjectTree.Current.FindAll<IPopup>().OfType<BaseView>().Where(static popup => popup.IsShown && popup is not PopupTutorial)];

    public static PopupTutorial? Lesson =>
        Game.UserData.Tutorial.PopupTutorial is { IsShown: true, IsAside: false } lesson && lesson.IsAlive() ? lesson : null;

    public static InGameModeStage? Battle => Game.Scene.IsChanging ? null : Game.InGameModeBase as InGameModeStage;

    public static bool IsInLobby => !Game.Scene.IsChanging && Game.GetCurrentScene<LobbyScene>() is { LobbyView.IsShown: true };

    private static GameSystem Game => GameSystem.Instance;
}
