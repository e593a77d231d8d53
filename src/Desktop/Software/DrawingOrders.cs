using Raylib_cs;

namespace Quarnel.Desktop;

/// <summary>
/// In software, other cores work through what was ordered so far. The driver keeps a mark (a fence) for each order and frees it as
/// soon as it reads "done", though the thread that has just written so may not have let go of it. On a busy machine that thread then
/// writes into freed memory, and the game dies in its next malloc. While we hold a mark too, it stays.
/// To see it die, let the driver's threads sleep for a millisecond in each pthread_cond_broadcast.
/// </summary>
internal static unsafe class DrawingOrders
{
    private const uint AllBefore = 0x9117;

    private static readonly delegate* unmanaged<uint, uint, nint> Hold = (delegate* unmanaged<uint, uint, nint>)OpenGl.Find("glFenceSync");
    private static readonly delegate* unmanaged<nint, void> Release = (delegate* unmanaged<nint, void>)OpenGl.Find("glDeleteSync");
    private static readonly bool IsNeeded = OpenGl.IsSoftware && Hold != null && Release != null;

    private static List<nint> _marks = [];
    private static List<nint> _lastMarks = [];

    /// <summary>Wherever the driver closes an order: before something else is drawn on, and where it shall begin with its work.</summary>
    public static void Close()
    {
        if (!IsNeeded)
            return;
        Rlgl.DrawRenderBatchActive();
        _marks.Add(Hold(AllBefore, 0));
    }

    /// <summary>Once a frame, when the screen has waited for all orders: only the last one's mark can still be in use.</summary>
    public static void Forget()
    {
        foreach (var mark in _lastMarks)
            Release(mark);
        _lastMarks.Clear();
        (_marks, _lastMarks) = (_lastMarks, _marks);
    }
}
