namespace Quarnel;

// A stage that drags on is sped up, twice.
public abstract partial class InGameModeStage
{
    private const float BurningSpeedUp = 0.5f;
    private const float BurningRampSeconds = 3f;
    private const float SecondsToSecondBurning = 10f;

    private Task _waveBurningTask = Task.CompletedTask;

    public bool CanStartWaveBurningTime() => _waveBurningTask.IsCompleted && _rule is { IsTimeOver: true };

    /// <summary>Lasts as long as it burns.</summary>
    protected virtual async Task StartWaveBurningTime(CancellationToken ended)
    {
        Log.Info(nameof(StartWaveBurningTime));
        using var main = LinkToStage(ended);
        Burn(main.Token);
        await BurnAfter(SecondsToSecondBurning, main.Token);
    }

    /// <summary>Ends with any of them, and when the stage is won or the scene is left.</summary>
    protected CancellationTokenSource LinkToStage(params CancellationToken[] ends) =>
        CancellationTokenSource.CreateLinkedTokenSource([CTSOnBeforeClearStage.Token, SceneExitToken, .. ends]);

    /// <summary>Lasts as long as it burns.</summary>
    protected async Task BurnAfter(float realSeconds, CancellationToken ended)
    {
        await Wait.RealSeconds(realSeconds, ended).Quietly();
        Burn(ended);
        await Wait.Until(static () => false, ended).Quietly();
    }

    private void Burn(CancellationToken ended) => BurningTime.StartBurningTime(BurningSpeedUp, BurningRampSeconds, ended);
}
