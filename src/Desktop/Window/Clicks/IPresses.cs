namespace Quarnel.Desktop;

/// <summary>What the system itself knows of the mouse buttons, whatever the window library has noticed.</summary>
public interface IPresses
{
    /// <summary>
    /// Adds how often each went down since the last time: 1 left, 2 middle, 3 right. Where notches of the wheel are presses, too:
    /// 4 up, 5 down.
    /// </summary>
    void Count(int[] presses);
}
