/*
 * Lets someone try scene changes, popups, toasts and the waiting screen by hand. OnUpdate polls
 * the keys and starts the matching action without awaiting it, so the scene keeps updating
 * meanwhile. The two scenes differ only in their title and in ChangeScene, where each names the
 * other, so pressing N goes back and forth. Popups place themselves by the number that are open,
 * which makes a stack visible.
 */
namespace Quarnel.Gallery;

/// <summary>A scene to try what all scenes share: changes, popups, toasts, the waiting screen. The other one looks the same.</summary>
[Template]
public class ShellTrial : Scene<NullSceneData>
{
    private const float WaitSeconds = 2f;

    /// <summary>
    /// Shared by both kinds of toast and raised before use: a plain toast says 1, a stacked one
    /// after it 2.
    /// </summary>
    private int _toasts;

    protected virtual string Title => "Shell trial";

    protected override void Build()
    {
        BuildRoots();
        Caption.Add(UIRoot_1, Title, new Vector2(ScreenSpace.Width / 2f, 900f), 40f);
        Caption.Add(UIRoot_1, "N  next scene     P  popup     T  toast     O  stacked toast     W  waiting screen     Esc  back",
            new Vector2(ScreenSpace.Width / 2f, 120f), 24f);
    }

    protected override Task OnLoadScene(NullSceneData? sceneData) => Task.CompletedTask;

    protected override Task OnEnterScene() => Task.CompletedTask;

    protected override Task OnExitScene() => Task.CompletedTask;

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.N))
            ChangeScene().Forget();
        // Spawn may give null, in which case nothing is shown.
        if (Input.WentDown(Key.P))
            GameSystem.Popup.Spawn<ShellTrialPopup>()?.Show().Forget();
        if (Input.WentDown(Key.T))
            GameSystem.Toast.SetToastMessage($"Toast {++_toasts}");
        if (Input.WentDown(Key.O))
            GameSystem.Toast.SetToastMessage($"Stacked toast {++_toasts}", ToastMessageType.Overlap);
        if (Input.WentDown(Key.W))
            ShowWaiting().Forget();
    }

    protected virtual Task ChangeScene() => GameSystem.Scene.ChangeScene<ShellTrialOther>();

    private async Task ShowWaiting()
    {
        GameSystem.GameSystemEvent.DispatchEvent(GameSystemEventType.ShowWaitingScreen, this);
        // The exit token ends the wait when the scene is left before the time is up.
        await Wait.RealSeconds(WaitSeconds, CTSOnExit!.Token);
        GameSystem.GameSystemEvent.DispatchEvent(GameSystemEventType.HideWaitingScreen, this);
    }
}

[Template]
public sealed class ShellTrialOther : ShellTrial
{
    protected override string Title => "The other scene";

    protected override Task ChangeScene() => GameSystem.Scene.ChangeScene<ShellTrial>();
}

/// <summary>A popup that says how many are open.</summary>
[Template]
public sealed class ShellTrialPopup : CommonPopupView
{
    /// <summary>
    /// Filled by Build, which must have run before OnBeforeShow writes to it.
    /// </summary>
    private Label _text = null!;

    protected override void Build()
    {
        Rect.Size = new Vector2(600f, 300f);
        Object.Add(new Image { Sprite = Sprite.Find("kit_plate_26") });
        _text = new GameObject("Text", Object, isElement: true).Add(new Label { FontSize = 28f, Align = TextAlign.Middle });
        _text.Rect.Stretch();
    }

    protected override async Task OnBeforeShow()
    {
        await base.OnBeforeShow();
        var count = GameSystem.Popup.GetPopupCount();
        _text.Text = $"Popup {count}";
        // Each further popup is shifted right and down: with a count of 1 it stays at the centre
        // offset (0, 0), with 3 it sits at (80, -80).
        Rect.AnchoredPosition = new Vector2(40f, -40f) * (count - 1);
    }
}
