namespace Quarnel;

// A stage that drags on is sped up, twice; and at last it is forced to an end.
public abstract partial class InGameModeStage
{
    private const float BurningSpeedUp = 0.5f;
    private const float BurningRampSeconds = 3f;
    private const float SecondsToSecondBurning = 10f;
    private const float SecondsToRage = 180f;
    private const float SecondsPerRageStep = 30f;
    private const float DamagePercentPerRageStep = 50f;

    private Task _waveBurningTask = Task.CompletedTask;

    public bool CanStartWaveBurningTime() => _waveBurningTask.IsCompleted && _rule is { IsTimeOver: true };

    /// <summary>Lasts as long as it burns.</summary>
    protected virtual async Task StartWaveBurningTime(CancellationToken ended)
    {
        Log.Info(nameof(StartWaveBurningTime));
        using var main = LinkToStage(ended);
        Burn(main.Token);
        await Task.WhenAll(BurnAfter(SecondsToSecondBurning, main.Token), Enrage(main.Token));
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

    /// <summary>Both sides can heal more than the other hurts them. Such a draw must end, so the enemy hits ever harder.</summary>
    private async Task Enrage(CancellationToken ended)
    {
        for (var step = 1; !await Wait.Seconds(step == 1 ? SecondsToRage : SecondsPerRageStep, ended).Quietly(); step++)
        {
            var percent = step * DamagePercentPerRageStep;
            var rage = BuffInfoFactory.ATKDamageUp(percent, SecondsPerRageStep, id: nameof(Enrage));
            foreach (var enemy in ActionActorContainer.GetAll().Where(IsEnemyUnit).ToList())
                enemy.ActorSystems.BuffSystem.AddBuff(enemy.Id, rage);
            GameSystem.InGameEvent.DispatchEvent(InGameEventType.EnemiesEnraged, percent);
            BattleSound.Play("warning");
        }
    }

    private void Burn(CancellationToken ended) => BurningTime.StartBurningTime(BurningSpeedUp, BurningRampSeconds, ended);
}
