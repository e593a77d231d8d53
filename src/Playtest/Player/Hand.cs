namespace Quarnel.Playtest;

/// <summary>The mouse. Each gesture takes the frames that it needs, and ends when the game has seen it.</summary>
public static class Hand
{
    private const int StepsOfADrag = 4;

    public static async Task Click(Vector2 point, Key button = Key.MouseLeft)
    {
        Input.Post(InputEvent.Move(point));
        await Tap(button);
    }

    public static async Task Tap(Key key)
    {
        Input.Tap(key);
        await Wait.Frames(2);
    }

    public static async Task Drag(Vector2 from, Vector2 to)
    {
        Input.Post(InputEvent.Move(from));
        Input.Post(InputEvent.Press(Key.MouseLeft));
        for (var step = 1; step <= StepsOfADrag; step++)
        {
            await Wait.NextFrame();
            Input.Post(InputEvent.Move(Vector2.Lerp(from, to, step / (float)StepsOfADrag)));
        }
        await Wait.Frames(2);
        Input.Post(InputEvent.Release(Key.MouseLeft));
        await Wait.NextFrame();
    }
}
