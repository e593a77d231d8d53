using Quarnel.Engine.Space;

namespace InGame.Actor.System;

public partial class ActorPhysicsSystem
{
    private CancellationTokenSource? navSizeCts;

    /// <summary>Changes over a while how much room it takes among others. A new change breaks off the last one.</summary>
    /// <param name="isForce">doesn't wait until it stands on the ground</param>
    /// <param name="onComplete">only for changes that take their time, also when they are broken off</param>
    public async Task SetNavmeshSize(float size, float duration, bool isForce = false, Action? onComplete = null)
    {
        if (Actor.IsDie)
            return;
        EndSizeChange();
        size = MathF.Max(size, NavAgent.SmallestRadius);
        if (size == Agent.Radius)
            return;
        navSizeCts = new CancellationTokenSource();
        var ended = navSizeCts.Token;
        if (!isForce && !Agent.IsOnGround)
            await Wait.Until(() => Agent.IsOnGround, ended);
        if (duration <= 0f)
        {
            Agent.Radius = size;
            return;
        }

        var start = Agent.Radius;
        for (var elapsed = Time.Delta; !ended.IsCancellationRequested; elapsed += Time.Delta)
        {
            var share = Math.Clamp(elapsed / duration, 0f, 1f);
            Agent.Radius = start + ((size - start) * share);
            if (share >= 1f || await Wait.NextFrame(ended).Quietly())
                break;
        }
        onComplete?.Invoke();
    }

    private void EndSizeChange()
    {
        navSizeCts.CancelSafe();
        navSizeCts = null;
    }
}
