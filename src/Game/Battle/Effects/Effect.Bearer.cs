namespace InGame.Effect;

/// <summary>An effect that is attached to an actor. Left there, it would play again in the actor's next life.</summary>
public partial class Effect
{
    private CancellationTokenRegistration _bearerEnd;

    internal void EndWith(PoolableGameObject bearer) =>
        _bearerEnd = bearer.UseToken.Register(static effect => ((Effect)effect!).KillAtEndOfFrame().Forget(), this);

    /// <summary>What lasts is seen again when its hidden bearer is; a flash would come a second time.</summary>
    protected override void OnDisable()
    {
        if (IsOneShot && IsInUse && ObjectKey != null)
            KillAtEndOfFrame().Forget();
    }

    private void Detach()
    {
        _bearerEnd.Dispose();
        Object.SetParent(PoolService.SceneRoot);
    }

    /// <summary>Not at once: its bearer may be in the middle of being destroyed, together with it.</summary>
    private async Task KillAtEndOfFrame()
    {
        var life = LifeNumber;
        await Wait.EndOfFrame();
        if (this.IsAlive() && IsInUse && life == LifeNumber)
            Kill();
    }
}
