using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>
/// The window library only compares how the buttons stand from frame to frame: a click that begins and ends in between is
/// lost to it. Slow machines, touchpads and scripts click like that. On Linux the screen itself is asked for such clicks.
/// </summary>
internal sealed unsafe partial class QuickClicks : IDisposable
{
    private const int AllPointers = 1;
    private const int Pressed = 15;
    private const int GenericEvent = 35;
    private const int EventSize = 192;
    private const int EventKindAt = 36;
    private const int ButtonAt = 56;

    private readonly LinuxScreen _connection = new();
    private readonly int _extension;

    // By button: those of the frame before are judged, since the window library may hear of the newest only later.
    private readonly bool[] _wasPressed = new bool[4];
    private readonly bool[] _wasReported = new bool[4];
    private readonly bool[] _isPressed = new bool[4];

    public QuickClicks()
    {
        if (Screen == 0)
            return;
        try
        {
            if (XQueryExtension(Screen, "XInputExtension", out _extension, out _, out _) == 0)
                return;
            var (major, minor) = (2, 1); // the first version that also tells of a click while another button is held
            _ = XIQueryVersion(Screen, ref major, ref minor);
            var bits = stackalloc byte[4];
            bits[Pressed / 8] = 1 << (Pressed % 8);
            var mask = new Mask { Device = AllPointers, Length = 4, Bits = bits };
            _ = XISelectEvents(Screen, XDefaultRootWindow(Screen), &mask, 1);
            _ = XFlush(Screen);
        }
        catch (DllNotFoundException)
        {
            _extension = 0; // a screen without it
        }
    }

    private nint Screen => _connection.Handle;

    /// <summary>Reads what has happened; once a frame, before <see cref="WasMissed"/>.</summary>
    public void Read()
    {
        if (_extension == 0)
            return;
        _isPressed.CopyTo(_wasPressed, 0);
        Array.Clear(_isPressed);
        var happened = stackalloc byte[EventSize];
        while (XPending(Screen) > 0)
        {
            _ = XNextEvent(Screen, happened);
            var cookie = (Cookie*)happened;
            if (cookie->Type != GenericEvent || cookie->Extension != _extension || XGetEventData(Screen, cookie) == 0)
                continue;
            var button = *(int*)(cookie->Data + ButtonAt);
            if (*(int*)(cookie->Data + EventKindAt) == Pressed && button < _isPressed.Length)
                _isPressed[button] = true;
            XFreeEventData(Screen, cookie);
        }
    }

    /// <param name="button">1 left, 2 middle, 3 right.</param>
    /// <param name="isReported">Whether the window library has told of a press in this frame.</param>
    public bool WasMissed(int button, bool isReported)
    {
        var isMissed = _wasPressed[button] && !_wasReported[button] && !isReported;
        _wasReported[button] = isReported;
        return isMissed;
    }

    public void Dispose() => _connection.Dispose();

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint screen, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XPending(nint screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XNextEvent(nint screen, byte* happened);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetEventData(nint screen, Cookie* cookie);

    [LibraryImport("libX11.so.6")]
    private static partial void XFreeEventData(nint screen, Cookie* cookie);

    [LibraryImport("libXi.so.6")]
    private static partial int XIQueryVersion(nint screen, ref int major, ref int minor);

    [LibraryImport("libXi.so.6")]
    private static partial int XISelectEvents(nint screen, nint window, Mask* masks, int count);

    [StructLayout(LayoutKind.Sequential)]
    private struct Mask
    {
        public int Device;
        public int Length;
        public byte* Bits;
    }

    [StructLayout(LayoutKind.Sequential)]
    private struct Cookie
    {
        public int Type;
        public nuint Serial;
        public int WasSent;
        public nint Screen;
        public int Extension;
        public int Kind;
        public uint Number;
        public byte* Data;
    }
}
