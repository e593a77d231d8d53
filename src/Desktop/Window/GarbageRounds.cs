namespace Quarnel.Desktop;

/// <summary>
/// Left to itself the runtime collects in the frame that makes the most garbage, and that one is the longest already: a popup
/// opens, a battle is booked. This comes first, after a frame that had little to do.
/// </summary>
internal sealed class GarbageRounds
{
    /// <summary>Little enough to be collected quickly, and well below the runtime's own limit (Directory.Build.props).</summary>
    private const long BytesPerRound = 768 << 10;

    /// <summary>The share that one frame has in what counts as usual.</summary>
    private const double Weight = 0.02;

    private double _usualMilliseconds;
    private long _bytesAtLastRound;
    private int _rounds;

    /// <param name="milliseconds">that this thread has worked on the frame</param>
    public void EndFrame(double milliseconds)
    {
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        if (_rounds != GC.CollectionCount(0))
            (_rounds, _bytesAtLastRound) = (GC.CollectionCount(0), bytes);
        if (bytes - _bytesAtLastRound > BytesPerRound && milliseconds < _usualMilliseconds)
            GC.Collect(0);
        _usualMilliseconds += (Math.Min(milliseconds, (2 * _usualMilliseconds) + 1) - _usualMilliseconds) * Weight; // loading isn't usual
    }
}
