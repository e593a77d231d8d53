namespace Quarnel.Desktop;

/// <summary>What the system itself knows of the mouse buttons, whatever the window library has noticed.</summary>
internal interface IPresses
{
    /// <summary>Marks those that went down since the last time: 1 left, 2 middle, 3 right.</summary>
    void Note(bool[] isPressed);
}
