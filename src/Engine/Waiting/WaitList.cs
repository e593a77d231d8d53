namespace Quarnel.Engine.Waiting;

/// <summary>All pending waits, in the order in which they began.</summary>
internal sealed class WaitList
{
    private List<FrameWait> _waits = [];
    private List<FrameWait> _walked = [];
    private List<FrameWait> _endOfFrame = [];
    private List<FrameWait> _walkedAtEnd = [];

    public void Add(FrameWait wait, bool isAtEndOfFrame) => (isAtEndOfFrame ? _endOfFrame : _waits).Add(wait);

    public void RunDue() => Run(ref _waits, ref _walked, onlyCancelled: false);

    public void RunEndOfFrame()
    {
        // First those cancelled late in the frame: a scene that ends may count on their being over.
        Run(ref _waits, ref _walked, onlyCancelled: true);
        Run(ref _endOfFrame, ref _walkedAtEnd, onlyCancelled: false);
    }

    // Whoever goes on may wait again at once: new waits go into the other list and are not asked in this walk.
    private static void Run(ref List<FrameWait> waits, ref List<FrameWait> walked, bool onlyCancelled)
    {
        (waits, walked) = (walked, waits);
        var begun = waits;
        foreach (var wait in walked)
        {
            if (!EndGuarded(wait, onlyCancelled))
                begun.Add(wait);
        }
        walked.Clear();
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
