namespace Quarnel;

// Deep in the rift both sides can heal more than the other hurts them. Such a draw must end, so the enemy hits ever harder.
public partial class InGameModeRiftInfiltration
{
    private const float SecondsToRage = 120f;
    private const float SecondsPerRageStep = 30f;
    private const float DamagePercentPerRageStep = 50f;

    protected override async Task StartWaveBurningTime(CancellationToken ended)
    {
        using var overtime = LinkToStage(ended);
        await Task.WhenAll(base.StartWaveBurningTime(ended), Enrage(overtime.Token));
    }

    private async Task Enrage(CancellationToken ended)
    {
        for (var step = 1; !await Wait.Seconds(step == 1 ? SecondsToRage : SecondsPerRageStep, ended).Quietly(); step++)
        {
            var rage = BuffInfoFactory.ATKDamageUp(step * DamagePercentPerRageStep, SecondsPerRageStep, id: nameof(Enrage));
            foreach (var enemy in ActionActorContainer.GetAll().Where(IsEnemyUnit).ToList())
                enemy.ActorSystems.BuffSystem.AddBuff(enemy.Id, rage);
        }
    }
}
