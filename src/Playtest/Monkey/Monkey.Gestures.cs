/*
 * Carries out the monkey's single inputs, from a plain click to a button held while the focus is
 * lost. Each gesture picks its target and numbers by chance, writes them to the trail through
 * Note, and only then acts, so that the trail names the input even when the game fails on it. Most
 * then wait some frames, in which the game can respond.
 */
namespace Quarnel.Playtest;

// Each counts as one input, however many events it takes.
public sealed partial class Monkey
{
    /// <summary>
    /// Keys with a value below that of Escape are left out.
    /// </summary>
    private static readonly Key[] AllKeys = [.. Enum.GetValues<Key>().Where(static key => key >= Key.Escape)];

    /// <summary>
    /// The event goes a frame ahead of the pause, and likewise on the way back, so the game handles
    /// the change of focus before its paused state changes.
    /// </summary>
    private static async Task LoseFocus(float seconds)
    {
        Input.Post(InputEvent.Focus(false));
        await Wait.NextFrame();
        Application.SetPaused(true);
        await Wait.RealSeconds(seconds);
        Input.Post(InputEvent.Focus(true));
        await Wait.NextFrame();
        Application.SetPaused(false);
    }

    private void Note(string input) => trail.Note(_screen, input);

    private Task Click((string Name, Vector2 Point) target, Key button = Key.MouseLeft)
    {
        Note($"{button} on {target}");
        return Hand.Click(target.Point, button);
    }

    private async Task ClickFast((string Name, Vector2 Point) target)
    {
        // A double click in two of three cases, otherwise a burst of 3 to 8.
        var (clicks, frames) = (chance.OneIn(3) ? chance.Between(3, 8) : 2, chance.Between(1, 6));
        Note($"{clicks} clicks, {frames} frames apart, on {target}");
        for (var i = 0; i < clicks; i++)
        {
            Input.Click(target.Point);
            await Wait.Frames(frames);
        }
    }

    /// <summary>The second goes down in the frame in which the first comes up.</summary>
    private async Task ClickTwoAtOnce()
    {
        // Both are picked before either is clicked, so the second click may land on something that
        // the first has just closed or covered.
        var (first, second) = (PickControl(), PickControl());
        Note($"clicks on {first} and {second}");
        Input.Click(first.Point);
        Input.Click(second.Point);
        await Wait.Frames(3);
    }

    /// <summary>In the same frame, or the key just before.</summary>
    private async Task ClickWithBackKey()
    {
        var (target, isKeyFirst) = (PickControl(), chance.OneIn(2));
        Note($"Escape {(isKeyFirst ? "before" : "with")} a click on {target}");
        if (isKeyFirst)
            Input.Tap(Key.Escape);
        Input.Click(target.Point);
        if (!isKeyFirst)
            Input.Tap(Key.Escape);
        await Wait.Frames(3);
    }

    /// <summary>Things happen while the button is down.</summary>
    private async Task HoldThrough()
    {
        var target = PickControl();
        // Only the choice is made here; the chosen function runs later, between press and release.
        var (what, meanwhile) = chance.Of<(string, Func<Task>)>(
        [
            ("a while", static () => Wait.RealSeconds(2.5f).AsTask()),
            ("Escape", static () => Hand.Tap(Key.Escape)),
            ("the right button", static () => Hand.Tap(Key.MouseRight)),
            ("lost focus", static () => LoseFocus(0.3f)),
        ]);
        Note($"holding {target} through {what}");
        Input.Post(InputEvent.Move(target.Point));
        Input.Post(InputEvent.Press(Key.MouseLeft));
        await Wait.Frames(chance.Between(1, 12));
        // In one of three cases the pointer moves elsewhere first, so that the button comes up
        // over another place than it went down on.
        if (chance.OneIn(3))
            Input.Post(InputEvent.Move(PickPlace().Point));
        await meanwhile();
        await Wait.Frames(chance.Between(1, 12));
        Input.Post(InputEvent.Release(Key.MouseLeft));
    }

    private Task Drag(Vector2 from, Vector2 to)
    {
        Note($"drag from {from} to {to}");
        return Hand.Drag(from, to);
    }

    private async Task TurnWheel()
    {
        // The range leans to the negative side, so the wheel turns that way more often and
        // further.
        var (point, notches) = (PickAnything().Point, chance.Between(-12, 6));
        Note($"wheel by {notches} at {point}");
        Input.Post(InputEvent.Move(point));
        Input.Post(InputEvent.Scroll(notches));
        await Wait.NextFrame();
    }

    private async Task Hover()
    {
        var point = PickAnything().Point;
        Note($"resting at {point}");
        Input.Post(InputEvent.Move(point));
        await Wait.RealSeconds(0.8f);
    }

    private Task Press(Key key)
    {
        Note($"{key}");
        return Hand.Tap(key);
    }

    private async Task PressByKeyboard()
    {
        var (tabs, presses) = (chance.Between(1, 8), chance.Between(1, 3));
        Note($"Tab {tabs} times, Enter {presses} times");
        // All tabs come before the first Enter: with 3 and 2, rounds 0 to 2 press Tab and rounds 3
        // and 4 press Enter.
        for (var i = 0; i < tabs + presses; i++)
            await Hand.Tap(i < tabs ? Key.Tab : Key.Enter);
    }

    private Task LookAway()
    {
        Note("lost focus");
        // From 0 to 1 second in tenths; even at 0 LoseFocus still waits a frame after each change
        // of focus.
        return LoseFocus(chance.Between(0, 10) / 10f);
    }
}
