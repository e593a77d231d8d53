/*
 * Queues posted calls from whatever thread until the frame loop calls RunPosted, which runs them
 * in order on its own thread; Send runs its call at once on the caller's.
 */
using System.Collections.Concurrent;

namespace Quarnel.Engine;

/// <summary>Brings whatever finishes elsewhere (files, the network) back into the frame.</summary>
internal sealed class FrameContext : SynchronizationContext
{
    private readonly ConcurrentQueue<(SendOrPostCallback Call, object? State)> _posted = new();

    public override void Post(SendOrPostCallback d, object? state) => _posted.Enqueue((d, state));

    public override void Send(SendOrPostCallback d, object? state) => d(state);

    public override SynchronizationContext CreateCopy() => this;

    public void RunPosted()
    {
        // What these calls post themselves still runs in this pass.
        while (_posted.TryDequeue(out var next))
            Guard.Run(next, static it => it.Call(it.State));
    }
}
