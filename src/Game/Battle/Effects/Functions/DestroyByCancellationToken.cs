namespace InGame.Effect;

/// <summary>Ends its effect together with something else: a skill, an actor's life, a stage.</summary>
public sealed class DestroyByCancellationToken : BaseEffectFunction
{
    private Action? _onDestroy;
    private bool _smoothDestroy;
    private CancellationTokenRegistration _registration;

#pragma warning disable CA1068 // the token is what this is about, not a way to break the call off
    public void Set(CancellationToken cancellationToken, bool smoothDestroy = false, Action? onDestroy = null)
#pragma warning restore CA1068
    {
        _registration.Dispose();
        (_smoothDestroy, _onDestroy) = (smoothDestroy, onDestroy);
        _registration = cancellationToken.Register(static function => ((DestroyByCancellationToken)function!).OnCancel(), this);
    }

    /// <summary>The token may outlive this use by far, and would then end somebody else's effect.</summary>
    public override void OnStop()
    {
        _registration.Dispose();
        _onDestroy = null;
    }

    private void OnCancel()
    {
        var life = Effect.LifeNumber;
        _onDestroy?.Invoke();
        if (Effect.IsInUse && Effect.LifeNumber == life)
            KillEffect(_smoothDestroy);
    }
}
