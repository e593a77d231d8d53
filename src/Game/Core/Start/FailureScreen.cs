using System.Numerics;
using Quarnel.Engine;

namespace Bootstrap;

/// <summary>
/// Tells the player that the game can't go on. It counts on nothing that may be what failed: no tables, no texts in his
/// language, no scene.
/// </summary>
public sealed class FailureScreen : Component, IPointerClick
{
    private const int TopOrder = 1000;

    public static void Show(Exception failure)
    {
        var screen = new GameObject(nameof(FailureScreen), isElement: true);
        screen.Add(new Canvas { Order = TopOrder });
        screen.Add(new Image { Color = Color.FromHex(0x060A09, 0.92f) });
        AddText(screen, new Vector2(0f, 150f), 40f, TextFace.Bold, "Quarnel can't go on");
        AddText(screen, new Vector2(0f, 10f), 24f, TextFace.Regular, $"{failure.Message}\n\nYour progress is safe. Starting the game again may help.");

        var quit = new GameObject("Quit", screen, isElement: true);
        (quit.Rect.AnchoredPosition, quit.Rect.Size) = (new Vector2(0f, -170f), new Vector2(240f, 72f));
        quit.Add(new Image { Sprite = Sprite.Find("kit_button_red") });
        quit.Add<FailureScreen>();
        AddText(quit, Vector2.Zero, 28f, TextFace.Bold, "Quit");
    }

    void IPointerClick.OnPointerClick(PointerEvent? pointer) => Application.Quit();

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Escape))
            Application.Quit();
    }

    private static void AddText(GameObject parent, Vector2 at, float size, TextFace face, string text)
    {
        var label = new GameObject("Text", parent, isElement: true);
        (label.Rect.AnchoredPosition, label.Rect.Size) = (at, new Vector2(1200f, size * 6f));
        label.Add(new Label { Text = text, FontSize = size, Face = face, Align = TextAlign.Middle, Wraps = true, Color = Color.FromHex(0xF2EEDF) });
    }
}
