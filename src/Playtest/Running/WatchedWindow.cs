using Quarnel.Desktop;
using Quarnel.Desktop.Interface;

namespace Quarnel.Playtest;

/// <summary>The game's real window with all that it draws, for whoever wants to watch a session.</summary>
public sealed class WatchedWindow : IDisposable
{
    private readonly InterfacePainter _painter;

    public WatchedWindow(float speed)
    {
        SoftwareDriver.ShareTheCores();
        Window = new GameWindow("Quarnel", 1280, 720) { Speed = speed };
        Window.Interface = _painter = new InterfacePainter();
    }

    public GameWindow Window { get; }

    public void Dispose()
    {
        _painter.Dispose();
        Window.Dispose();
    }
}
