namespace Quarnel.Engine.Waiting;

/// <summary>All pending waits, in the order in which they began.</summary>
internal sealed class WaitList
{
    private readonly List<FrameWait> _waits = [];
    private readonly List<FrameWait> _endOfFrame = [];

    public int Count => _waits.Count + _endOfFrame.Count;

    public void Add(FrameWait wait, bool isAtEndOfFrame) => (isAtEndOfFrame ? _endOfFrame : _waits).Add(wait);

    public void RunDue() => Run(_waits, onlyCancelled: false);

    public void RunEndOfFrame()
    {
        // First those cancelled late in the frame: a scene that ends may count on their being over.
        Run(_waits, onlyCancelled: true);
        Run(_endOfFrame, onlyCancelled: false);
    }

    private static void Run(List<FrameWait> waits, bool onlyCancelled)
    {
        var count = waits.Count; // whoever goes on may wait again at once: new waits are not asked in this walk
        var kept = 0;
        for (var i = 0; i < count; i++)
        {
            if (!EndGuarded(waits[i], onlyCancelled))
                waits[kept++] = waits[i];
        }
        waits.RemoveRange(kept, count - kept);
    }

    private static bool EndGuarded(FrameWait wait, bool onlyCancelled)
    {
        try
        {
            return wait.TryEnd(onlyCancelled);
        }
        catch (Exception failure)
        {
            Log.Error(failure);
            return true;
        }
    }
}
