/*
 * Turns the tutorial's current guide into one mouse gesture: a drag if it has a second point, else
 * a click on its first, or on a fixed spot without a guide.
 */
namespace Quarnel.Playtest;

/// <summary>Does what a tutorial points at.</summary>
public static class Pupil
{
    private static readonly Vector2 Anywhere = new(960f, 700f);

    public static bool IsTaught => Overlay is { IsAside: false };

    private static PopupTutorial? Overlay => GameSystem.Instance.UserData.Tutorial.PopupTutorial;

    /// <summary>One gesture.</summary>
    public static Task Obey() => Overlay?.Guide switch
    {
        { To: { } to } drag => Hand.Drag(drag.From, to),
        { } click => Hand.Click(click.From),
        null => Hand.Click(Anywhere),
    };
}
