/*
 * Spends and restores the stamina kept in Actor.Info. Each frame in play refills it unless the
 * actor is in the Move state, and DecreaseStaminaByDistance takes off the way covered. Initialize
 * has to come first; Release ends the frame step but keeps the actor.
 */
namespace InGame.Actor.System;

/// <summary>How far a troop can still be sent: a unit of the way costs a point, and standing brings them back.</summary>
public class StaminaSystem : GameSystemClass
{
    private const float StaminaRecoveryTime = 1f;
    /// <summary>
    /// Percent of the maximum for each StaminaRecoveryTime: from empty to full takes 20 seconds.
    /// </summary>
    private const float StaminaRecoveryPercentAmount = 5f;

    private IActionActor? _actor;
    private FrameSubscription _frames;
    private Action? _step;

    private IActionActor Actor => _actor ?? throw new InvalidOperationException("The actor has not begun its life");

    public void Initialize(IActionActor actor)
    {
        // Ends the subscription of the life before, which would otherwise go on refilling beside
        // the new one.
        Release();
        _actor = actor;
        var hasAny = actor.Info.MaxStamina > 0f; // bonuses only multiply it
        _frames = FrameLoop.Current.Streams.EveryFrame.Subscribe(_step ??= Update, isAwake: hasAny);
    }

    public void Release() => _frames.Dispose();

    public void Reset() => SetStamina(Actor.Info.MaxStamina);

    public void Update()
    {
        if (GameSystem.InGameModeBase is { IsPlay: true })
            UpdateRecoveryStamina();
    }

    public void UpdateRecoveryStamina()
    {
        var info = Actor.Info;
        var (stamina, max) = (info.Stamina, info.MaxStamina);
        if (stamina == max || Actor.State.CurrentState == ActorStateType.Move)
            return;
        // With a maximum of 200 and a frame of 0.02 seconds this is 0.2 points.
        var gain = max / 100f * StaminaRecoveryPercentAmount * Time.Delta / StaminaRecoveryTime;
        SetStamina(MathF.Min(stamina + gain, max));
    }

    /// <summary>Only what brings it nearer to its goal costs anything.</summary>
    public void DecreaseStaminaByDistance(Vector2 from, Vector2 to, Vector2 current, Vector2 old)
    {
        // The step's share along the straight line to the goal: heading for (10, 0) from (0, 0), a
        // step of (3, 4) costs 3.
        var progress = Vector2.Dot(current - old, (to - from).Normalized());
        if (progress > 0f)
            SetStamina(MathF.Max(Actor.Info.Stamina - progress, 0f));
    }

    public void SetStamina(float value) => Actor.Info.Stamina = value;

    public float GetMovableDistance() => Actor.Info.Stamina;
}
