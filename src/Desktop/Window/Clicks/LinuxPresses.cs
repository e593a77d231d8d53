/*
 * Counts mouse presses through the X input extension, on a connection that this object owns. The
 * constructor selects the events on the root window, Xlib queues them, and Count drains the queue
 * without waiting. An _extension of 0 means that nothing was selected, and Count then adds
 * nothing.
 */
using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>Hears of each press from the screen, beside the window library.</summary>
internal sealed unsafe partial class LinuxPresses : IPresses, IDisposable
{
    private const int AllPointers = 1;
    private const int Pressed = 15;
    private const int GenericEvent = 35;
    /// <summary>
    /// The size of Xlib's XEvent on 64 bits, 24 longs. XNextEvent may fill all of it, so a smaller
    /// buffer would be overrun.
    /// </summary>
    private const int EventSize = 192;
    /// <summary>
    /// This and the next are byte offsets into a cookie's data, and hold only where longs and
    /// pointers take 8 bytes.
    /// </summary>
    private const int EventKindAt = 36;
    private const int ButtonAt = 56;

    private readonly LinuxScreen _connection = new();
    private readonly int _extension;

    public LinuxPresses()
    {
        try
        {
            if (XQueryExtension(Screen, "XInputExtension", out _extension, out _, out _) == 0)
                return;
            var (major, minor) = (2, 1); // the first version that also tells of a click while another button is held
            _ = XIQueryVersion(Screen, ref major, ref minor);
            var bits = stackalloc byte[4];
            // One bit for each kind of event: 15 is bit 7 of byte 1, so that byte becomes 128.
            bits[Pressed / 8] = 1 << (Pressed % 8);
            var mask = new Mask { Device = AllPointers, Length = 4, Bits = bits };
            _ = XISelectEvents(Screen, XDefaultRootWindow(Screen), &mask, 1);
            // Requests wait in Xlib's buffer. Unflushed, this one might not go out before the
            // first Count, and earlier presses would be lost.
            _ = XFlush(Screen);
        }
        catch (DllNotFoundException)
        {
            // The extension may have been found before libXi failed to load, so the field has to
            // be reset.
            _extension = 0; // a screen without it
        }
    }

    private nint Screen => _connection.Handle;

    public void Count(int[] presses)
    {
        if (_extension == 0)
            return;
        var happened = stackalloc byte[EventSize];
        // XNextEvent blocks on an empty queue, hence the question first.
        while (XPending(Screen) > 0)
        {
            _ = XNextEvent(Screen, happened);
            var cookie = (Cookie*)happened;
            // The data is fetched last, for this extension's events only. Once fetched it must be
            // freed below; a failed fetch leaves nothing to free.
            if (cookie->Type != GenericEvent || cookie->Extension != _extension || XGetEventData(Screen, cookie) == 0)
                continue;
            var button = *(int*)(cookie->Data + ButtonAt);
            if (*(int*)(cookie->Data + EventKindAt) == Pressed && button < presses.Length)
                presses[button]++;
            XFreeEventData(Screen, cookie);
        }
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
        /// <summary>
        /// In bytes, not bits.
        /// </summary>
        public int Length;
        public byte* Bits;
    }

    /// <summary>
    /// Laid over the raw event, so order and types must match Xlib's XGenericEventCookie. Data can
    /// be read only between XGetEventData and XFreeEventData.
    /// </summary>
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
