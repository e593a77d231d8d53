using System.Numerics;

namespace Quarnel.Engine;

public enum InputKind
{
    Move,
    Press,
    Release,
    Scroll,
    Type,
    Focus,
    Blur,
}

/// <summary>One thing that the player did. Points are in canvas units (<see cref="ScreenSpace"/>).</summary>
public readonly record struct InputEvent(InputKind Kind, Key Key = Key.None, Vector2 Point = default, char Letter = default)
{
    public static InputEvent Move(Vector2 to) => new(InputKind.Move, Point: to);

    public static InputEvent Press(Key key) => new(InputKind.Press, key);

    public static InputEvent Release(Key key) => new(InputKind.Release, key);

    /// <summary>Notches of the wheel, away from the player is positive.</summary>
    public static InputEvent Scroll(float notches) => new(InputKind.Scroll, Point: new Vector2(0f, notches));

    public static InputEvent Type(char letter) => new(InputKind.Type, Letter: letter);

    public static InputEvent Focus(bool hasFocus) => new(hasFocus ? InputKind.Focus : InputKind.Blur);
}
