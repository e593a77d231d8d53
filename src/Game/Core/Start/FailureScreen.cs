using System.Text;
using static Quarnel.Kit;

namespace Bootstrap;

/// <summary>
/// Tells the player that something is broken and lets him leave. It counts on nothing that may be what failed: no tables, no
/// texts in his language, no scene.
/// </summary>
public sealed class FailureScreen : Component
{
    private const int TopOrder = 1000;

    private bool _canGoOn;

    /// <summary>While it stands the back key is meant for it alone.</summary>
    public static bool IsShown => ObjectTree.Current.Find<FailureScreen>() != null;

    /// <param name="canGoOn">Whether a scene is there to go back to.</param>
    public static void Show(Exception failure, bool canGoOn = false) => Show(
        canGoOn ? "Something went wrong" : "Quarnel can't go on", Describe(failure),
        "Your progress is safe. Starting the game again may help.", "Quit", canGoOn);

    public static void Show(string title, string message, string advice, string quit, bool canGoOn = false)
    {
        if (IsShown)
            return; // the first failure says more than those it caused

        var screen = new GameObject(nameof(FailureScreen), isElement: true);
        screen.Add(new Canvas { Order = TopOrder });
        screen.Add(new FailureScreen { _canGoOn = canGoOn });
        var choices = Row(RedButton(Plain(quit, 24f, TextFace.Bold)).With(new PlainButton { Clicked = Application.Quit }))
            .Gather(LayoutAlign.Middle);
        if (canGoOn)
            SteelButton(Plain("Try to go on", 24f, TextFace.Bold)).With(new PlainButton { Clicked = screen.Destroy }).AddTo(choices.Object);

        Dim(0.9f).AddTo(screen);
        Plate(
            Plain(title, 38f, TextFace.Bold),
            Plain(message).Wrapped(),
            Plain(advice).Color(Ink.Second).Wrapped(),
            choices).Gap(24f).Padding(40f).Width(900f).On(Pin.Middle).AddTo(screen);
    }

    protected override void OnUpdate()
    {
        if (!Input.WentDown(Key.Escape))
            return;
        if (_canGoOn)
            Object.Destroy();
        else
            Application.Quit();
    }

    private static string Describe(Exception failure)
    {
        if (failure is not TableException wrong)
            return failure.Message;

        // The tables' reader complains in Korean, which is for the log.
        var cause = wrong.InnerException?.Message.Split('\n')[0] ?? "";
        return $"Line {wrong.Line} of the table {wrong.Table} is wrong. {(Ascii.IsValid(cause) ? cause : "The log tells more.")}";
    }
}
