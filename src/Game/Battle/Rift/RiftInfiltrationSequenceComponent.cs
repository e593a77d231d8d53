/*
 * Supplies the rift's steps for the stage sequence. The lower edge of the screen fades out while a
 * stage is readied and in again when it starts; the other steps are short waits or nothing.
 */
namespace InGame;

/// <summary>Nobody marches in the rift: between stages only the lower edge of the screen changes.</summary>
public class RiftInfiltrationSequenceComponent : StageSequenceComponent
{
    private const float NextStageSeconds = 0.5f;
    private const float TakeOffSeconds = 2.5f;

    private InGameRiftInfiltrationScene? Scene => _scene as InGameRiftInfiltrationScene;

    protected override Task OnReadyStage(CancellationToken ended)
    {
        // The fade is started but not awaited, so this step is over at once. In another kind of
        // scene it is skipped.
        Scene?.View.OnBottomCanvasGroupFadeOut();
        return Task.CompletedTask;
    }

    protected override Task OnStartStage(CancellationToken ended)
    {
        Scene?.View.OnBottomCanvasGroupFadeIn();
        return Task.CompletedTask;
    }

    protected override Task OnNextStage(CancellationToken ended) => DelaySecondsTask(NextStageSeconds, isIgnoreTimeScale: false, ended);

    /// <summary>
    /// Keeps the results back while the machine takes off. The delay heeds the time scale, so
    /// slowed time stretches it.
    /// </summary>
    protected override Task OnGameOver(CancellationToken ended) => DelaySecondsTask(TakeOffSeconds, isIgnoreTimeScale: false, ended);

    protected override Task OnGameEnd(CancellationToken ended) => Task.CompletedTask;

    protected override Task OnReadyStageTutorialHeavyShielder(CancellationToken ended) => Task.CompletedTask;
}
