/*
 * Answers the calls of a battle mode, from starting and pausing to the win and loss checks, by
 * throwing a NotSupportedException made in one shared place. The overrides that return a Task
 * aren't async, so they throw at the call itself and hand back no faulted task.
 */
namespace Quarnel;

/// <summary>A battle between players. The game has none: all that would run one is refused.</summary>
public class InGameModePvp : InGameModeBase
{
    public override Task OnStartGame() => throw Refusal();

    public override Task OnEndGame() => throw Refusal();

    public override void OnPauseGame(bool isPause, float duration) => throw Refusal();

    public override bool CanGameClear() => throw Refusal();

    public override bool CanGameOver() => throw Refusal();

    protected override Task InitComponents() => throw Refusal();

    protected override void OnInitPlayerInfos(BaseModePlayerState myPlayerState) => throw Refusal();

    protected override void OnDieActionActor(IActionActor actor) => throw Refusal();

    protected override void OnDestroyActionActor(IActionActor actor) => throw Refusal();

    private static NotSupportedException Refusal() => new("There are no battles between players");
}
