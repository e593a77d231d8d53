using System.Runtime.InteropServices;

namespace Quarnel.Desktop;

/// <summary>Looks on as the window library hears from the screen, for what the library passes over.</summary>
internal sealed unsafe partial class LinuxEvents : IPresses
{
    private const int ButtonPress = 4;
    private const int FocusIn = 9;
    private const int FocusOut = 10;

    private const int Usual = 0;
    private const int KeyboardTaken = 1;
    private const int KeyboardBack = 2;

    private const int AnyButton = 0x1F00;

    private static readonly int[] Presses = new int[6];
    private static readonly int[] Waiting = new int[Presses.Length];
    private static readonly delegate* unmanaged<nint, Happened*, byte*, int>[] Readers =
        new delegate* unmanaged<nint, Happened*, byte*, int>[FocusOut + 1];

    private static nint _screen;

    /// <summary>Only with an open window.</summary>
    public LinuxEvents()
    {
        var ask = (delegate* unmanaged<nint>)OpenGl.Find("glXGetCurrentDisplay");
        _screen = ask == null ? 0 : ask();
        if (_screen == 0)
            return;
        foreach (var kind in (ReadOnlySpan<int>)[ButtonPress, FocusIn, FocusOut])
            Readers[kind] = XESetWireToEvent(_screen, kind, &Read);
    }

    /// <summary>The window has lost no more than the keyboard: to a shortcut, to whoever drags the window, or to a locked screen.</summary>
    public static bool IsKeyboardTaken { get; private set; }

    /// <summary>By the game's player: then nobody can lock the screen, and a shortcut must not end what he drags.</summary>
    public static bool IsButtonHeld { get; set; }

    /// <summary>Whether a key or a mouse button is held anywhere on the screen.</summary>
    public static bool IsAnythingHeld()
    {
        var keys = stackalloc byte[32];
        _ = XQueryKeymap(_screen, keys);
        _ = XQueryPointer(_screen, XDefaultRootWindow(_screen), out _, out _, out _, out _, out _, out _, out var buttons);
        return (buttons & AnyButton) != 0 || new Span<byte>(keys, 32).ContainsAnyExcept((byte)0);
    }

    /// <summary>Those that the library has taken. What came in a moment later it tells next time, and that must not count twice.</summary>
    public void Count(int[] presses)
    {
        if (_screen == 0)
            return;
        Array.Clear(Waiting);
        _ = XCheckIfEvent(_screen, null, &CountWaiting, 0);
        for (var button = 0; button < presses.Length; button++)
            presses[button] += Presses[button] - Waiting[button];
        Waiting.CopyTo(Presses, 0);
    }

    /// <summary>Sees each that still waits for the library, and picks none.</summary>
    [UnmanagedCallersOnly]
    private static int CountWaiting(nint screen, Happened* happened, nint nothing)
    {
        if (happened->Kind == ButtonPress && happened->Button < Waiting.Length)
            Waiting[happened->Button]++;
        return 0;
    }

    /// <summary>Runs in the middle of a call to the screen: here nothing may be asked of it.</summary>
    [UnmanagedCallersOnly]
    private static int Read(nint screen, Happened* happened, byte* message)
    {
        var kind = message[0] & 0x7F;
        var isEvent = Readers[kind](screen, happened, message);
        switch (kind)
        {
            case ButtonPress when message[1] < Presses.Length:
                Presses[message[1]]++;
                break;
            case FocusOut when happened->FocusMode != KeyboardBack: // with that the focus only passes by on its way home
                IsKeyboardTaken = happened->FocusMode == KeyboardTaken;
                // The library would pass over this, and never hear that a held key is let go meanwhile.
                if (IsKeyboardTaken && !IsButtonHeld)
                    happened->FocusMode = Usual;
                break;
            case FocusIn when happened->FocusMode == KeyboardBack:
                happened->FocusMode = Usual;
                break;
        }
        return isEvent;
    }

    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged<nint, Happened*, byte*, int> XESetWireToEvent(
        nint screen, int kind, delegate* unmanaged<nint, Happened*, byte*, int> reader);

    [LibraryImport("libX11.so.6")]
    private static partial int XCheckIfEvent(nint screen, Happened* found, delegate* unmanaged<nint, Happened*, nint, int> test, nint nothing);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryKeymap(nint screen, byte* keys);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint screen);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryPointer(nint screen, nint window, out nint root, out nint child,
        out int rootX, out int rootY, out int x, out int y, out int buttons);

    // What Xlib makes of a message, on 64 bits.
    [StructLayout(LayoutKind.Explicit)]
    private struct Happened
    {
        [FieldOffset(0)]
        public int Kind;

        [FieldOffset(40)]
        public int FocusMode;

        [FieldOffset(84)]
        public int Button;
    }
}
