namespace Quarnel.Playtest;

/// <summary>
/// Plays with mouse and keys only. He reads the game's state in place of its picture, but changes nothing except by input,
/// so he finds what a player would: a button that can't be reached is as much a standstill as a rule that never ends.
/// </summary>
public sealed partial class ScriptedPlayer(Manner manner, Chance chance)
{
    private const int LooksPerFidget = 150;

    private readonly NoticedWarnings _warnings = new(manner.Senses, chance);

    /// <summary>Asked at each look: whether he gives the battle up.</summary>
    public Func<bool> HasHadEnough { get; init; } = static () => false;

    private static GameSystem Game => GameSystem.Instance;

    /// <summary>Through its revivals and its result, until he is back in the lobby.</summary>
    public async Task PlayBattle(Func<bool>? mustLeave = null)
    {
        while (Game.GetCurrentScene() is IInGameScene or LoadingScene || Game.Scene.IsChanging)
        {
            if (mustLeave?.Invoke() == true)
                return;
            if (!Game.Scene.IsChanging)
                await Act();
            await Rest();
        }
    }

    /// <summary>One look at the battle, and what he does about it.</summary>
    public Task Act()
    {
        if (Pupil.IsTaught)
            return Pupil.Obey();
        if (Game.Popup.GetPopupCount() > 0)
            return AnswerPopup();
        if (Game.InGameModeBase is not InGameModeStage { IsOver: false } mode)
            return Task.CompletedTask;
        if (mode.IsPlay && HasHadEnough())
            return Click(static it => it.Name == "PauseButton");
        if (manner.Fidgets && chance.OneIn(LooksPerFidget))
            return Fidget();
        if (manner.SpeedStep is { } step && step != Game.UserData.GameSettings.FastForwardStep
            && Sight.FindClickable(static it => it.GetInParents<FastForwardButtonView>() != null) is { } speed)
            return Hand.Click(speed.Point);
        if (mode.View.DeplyingForWaveView.IsOpen)
            return Deploy(mode);
        return TryExcavate(mode) ?? (mode.IsPlay && manner.Fights ? Fight(mode) : Task.CompletedTask);
    }

    /// <summary>Until his next look.</summary>
    private async Task Rest()
    {
        for (var end = Time.RealNow + manner.Senses.SecondsBetweenLooks; Time.RealNow < end; await Wait.NextFrame())
            _warnings.Watch();
    }

    private async Task Fidget()
    {
        switch (chance.Between(0, 3))
        {
            case 0:
                await Hand.Tap(Key.Escape);
                break;
            case 1:
                await Click(static it => it.Name == "PauseButton");
                break;
            case 2:
                await Click(static it => it.GetInParents<FastForwardButtonView>() != null);
                break;
            default:
                Application.SetPaused(true);
                await Wait.RealSeconds(1f);
                Application.SetPaused(false);
                break;
        }
    }

    /// <summary>Any one of those that can be reached, if there is one.</summary>
    private Task Click(Func<GameObject, bool> isWanted) =>
        Sight.FindClickables(isWanted) is { Count: > 0 } found ? Hand.Click(chance.Of(found).Point) : Task.CompletedTask;
}
