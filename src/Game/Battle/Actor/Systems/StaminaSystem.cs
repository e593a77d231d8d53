namespace InGame.Actor.System;

/// <summary>How far a troop can still be sent: a unit of the way costs a point, and standing brings them back.</summary>
public class StaminaSystem : GameSystemClass
{
    private const float StaminaRecoveryTime = 1f;
    private const float StaminaRecoveryPercentAmount = 5f;

    private IActionActor? _actor;
    private IDisposable? _disposable;
    private Action? _step;

    private IActionActor Actor => _actor ?? throw new InvalidOperationException("The actor has not begun its life");

    public void Initialize(IActionActor actor)
    {
        Release();
        _actor = actor;
        _disposable = FrameLoop.Current.Streams.EveryFrame.Subscribe(_step ??= Update);
    }

    public void Release()
    {
        _disposable?.Dispose();
        _disposable = null;
    }

    public void Reset() => SetStamina(Actor.Info.MaxStamina);

    public void Update()
    {
        if (GameSystem.InGameModeBase is { IsPlay: true })
            UpdateRecoveryStamina();
    }

    public void UpdateRecoveryStamina()
    {
        if (Actor.State.CurrentState == ActorStateType.Move)
            return;
        var max = Actor.Info.MaxStamina;
        var gain = max / 100f * StaminaRecoveryPercentAmount * Time.Delta / StaminaRecoveryTime;
        SetStamina(MathF.Min(Actor.Info.Stamina + gain, max));
    }

    /// <summary>Only what brings it nearer to its goal costs anything.</summary>
    public void DecreaseStaminaByDistance(Vector2 from, Vector2 to, Vector2 current, Vector2 old)
    {
        var progress = Vector2.Dot(current - old, (to - from).Normalized());
        if (progress > 0f)
            SetStamina(MathF.Max(Actor.Info.Stamina - progress, 0f));
    }

    public void SetStamina(float value) => Actor.Info.Stamina = value;

    public float GetMovableDistance() => Actor.Info.Stamina;
}
