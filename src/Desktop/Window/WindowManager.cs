using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>The program that gives windows their frame and place on a Linux screen, asked about the game's own window.</summary>
internal sealed unsafe partial class WindowManager
{
    private const string States = "_NET_WM_STATE";
    private const string FullScreen = "_NET_WM_STATE_FULLSCREEN";
    private const string Frame = "_NET_FRAME_EXTENTS";
    private const int MostValues = 4096;
    private const int ClientMessage = 33;
    private const nint ForManagers = 0x180000;

    // A program's things on the screen have numbers that differ only below this.
    private const nint NumbersOfProgram = 1 << 18;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    // Kept, because later the screen may let nobody new in: after a change of the machine's name, say.
    private static readonly LinuxScreen Connection = new();

    private readonly nint _root;
    private readonly nint _window;

    private WindowManager(TimeSpan patience)
    {
        _root = XDefaultRootWindow(Screen);
        if (!Offers(FullScreen))
            return;
        var window = (nint)0;
        SpinWait.SpinUntil(() => (window = FindWindow()) != 0, patience);
        _window = window;
    }

    public bool IsFullScreen
    {
        get => Read(_window, States).Contains(Name(FullScreen));
        set
        {
            var message = new Message
            {
                Type = ClientMessage,
                Window = _window,
                Kind = Name(States),
                Format = 32,
                Change = value ? 1 : 0,
                State = Name(FullScreen),
                IsFromProgram = 1,
            };
            _ = XSendEvent(Screen, _root, 0, ForManagers, &message);
            _ = XFlush(Screen);
        }
    }

    private static nint Screen => Connection.Handle;

    /// <summary>Null where there is none, or one that can't fill the screen with a window.</summary>
    public static WindowManager? Find() => Find(TimeSpan.Zero);

    /// <summary>For a new window, which it has yet to take in.</summary>
    public static WindowManager? Await() => Find(Patience);

    private static WindowManager? Find(TimeSpan patience)
    {
        if (!OperatingSystem.IsLinux())
            return null;
        var manager = new WindowManager(patience);
        return manager._window != 0 ? manager : null;
    }

    /// <summary>What panels and the window's frame leave of its monitor.</summary>
    public Rectangle FindRoom()
    {
        var screen = Raylib.GetCurrentMonitor();
        var room = new Rectangle(Raylib.GetMonitorPosition(screen), Raylib.GetMonitorWidth(screen), Raylib.GetMonitorHeight(screen));
        if (Read(_root, "_NET_WORKAREA") is [var x, var y, > 0 and var width, > 0 and var height, ..])
        {
            // One area for all monitors: a panel between two of them can take a whole one out.
            var free = Raylib.GetCollisionRec(room, new Rectangle(x, y, width, height));
            if (free.Width > room.Width / 2f && free.Height > room.Height / 2f)
                room = free;
        }
        nint[] frame = [];
        if (Offers(Frame)) // a new window gets it a moment later
            SpinWait.SpinUntil(() => (frame = Read(_window, Frame)).Length == 4, Patience);
        return frame is [var left, var right, var top, var bottom]
            ? new Rectangle(room.X + left, room.Y + top, room.Width - left - right, room.Height - top - bottom)
            : room;
    }

    /// <summary>By its number: another program's window can't be asked, since the game would end if it closed meanwhile.</summary>
    private nint FindWindow()
    {
        var ask = (delegate* unmanaged<nint>)OpenGl.Find("glXGetCurrentDrawable");
        var picture = ask == null ? 0 : ask();
        return Read(_root, "_NET_CLIENT_LIST").FirstOrDefault(it => (it ^ picture) < NumbersOfProgram);
    }

    private bool Offers(string name) => Read(_root, "_NET_SUPPORTED").Contains(Name(name));

    private static nint Name(string text) => XInternAtom(Screen, text, 0);

    private static nint[] Read(nint window, string property)
    {
        var name = Name(property);
        _ = XGetWindowProperty(Screen, window, name, 0, MostValues, 0, 0, out _, out _, out var count, out _, out var values);
        if (values == null)
            return [];
        var read = new Span<nint>(values, (int)count).ToArray();
        _ = XFree(values);
        return read;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint screen);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint screen, string name, int onlyIfKnown);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetWindowProperty(nint screen, nint window, nint property, nint from, nint most, int isDeleted, nint wantedKind,
        out nint kind, out int format, out nuint count, out nuint left, out void* values);

    [LibraryImport("libX11.so.6")]
    private static partial int XFree(void* values);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint screen, nint window, int isPassedOn, nint receivers, Message* message);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint screen);

    [StructLayout(LayoutKind.Sequential, Size = 192)]
    private struct Message
    {
        public int Type;
        public nuint Serial;
        public int WasSent;
        public nint Screen;
        public nint Window;
        public nint Kind;
        public int Format;
        public nint Change;
        public nint State;
        public nint OtherState;
        public nint IsFromProgram;
    }
}
