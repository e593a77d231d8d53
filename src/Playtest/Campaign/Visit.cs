using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>From the logo until he closes the game: whatever can be collected or bought, then a battle, and so on.</summary>
public sealed class Visit(Campaign campaign, Session session, Chance chance) : Visitor
{
    /// <summary>With less time left he begins no battle.</summary>
    private const double ShortestBattleSeconds = 120;

    /// <summary>The rift has no end, and a squad with a well-fed corpse eater can hold out for many hours.</summary>
    private const double LongestOvertimeSeconds = 15 * 60;

    private const float LongestLoadingSeconds = 60f;

    private readonly Chronicle _chronicle = new();
    private readonly Expeditions _expeditions = new(campaign);
    private readonly Wishes _wishes = new(campaign.Screens);

    public required double Seconds { get; init; }

    public bool IsPunctual { get; init; }

    /// <summary>He has left of his own accord.</summary>
    public bool IsOver { get; private set; }

    private double SecondsLeft => Seconds - Time.RealNow;

    private static bool IsInBattle => Game.InGameScene != null;

    public async Task Play()
    {
        _chronicle.Close(); // he needs its counts, not its story
        _chronicle.Follow().Forget();
        campaign.Diary.Follow().Forget();
        campaign.Screens.Follow().Forget();
        while (!IsOver)
        {
            await Expect("the lobby or a battle", static () => Whereabouts.IsInLobby || IsInBattle, LongestLoadingSeconds);
            try
            {
                IsOver = !await (IsInBattle ? Fight() : UseLobby());
            }
            catch (Distraction)
            {
                // A tutorial has led him elsewhere: he thinks again.
            }
        }
    }

    private async Task<bool> UseLobby()
    {
        await ReadNews();
        if (Game.Popup.Has<PopupReconnect>())
            await Press<PopupReconnect>("Ok");
        else if (!campaign.OnlyObeys && await _wishes.FulfilOne(isLeaving: false))
            return true;
        else if (SecondsLeft < (IsPunctual ? 0 : ShortestBattleSeconds) || !await _expeditions.SetOut())
            return await WaitForRegion() || (!campaign.OnlyObeys && await _wishes.FulfilOne(isLeaving: true));
        await Expect("the battle", static () => IsInBattle, LongestLoadingSeconds);
        return true;
    }

    /// <returns>false when none opens in time</returns>
    private async Task<bool> WaitForRegion()
    {
        if (Expeditions.SecondsUntilNext is not { } seconds || seconds > SecondsLeft - ShortestBattleSeconds)
            return false;
        await GoHome();
        await session.Idle((float)seconds);
        return true;
    }

    /// <returns>false when he was called away</returns>
    private async Task<bool> Fight()
    {
        await Expect("the field", static () => Game.InGameModeBase != null && !Game.Scene.IsChanging, LongestLoadingSeconds);
        var (outing, began, defeats) = (Outing.Current(), Time.RealNow, _chronicle.DefeatCount);
        using var over = new CancellationTokenSource();
        Referee.Watch(_chronicle, over.Token).Forget();
        var manner = new Manner { Senses = Senses.Ordinary, Revives = true, SpeedStep = campaign.Courage.ChooseSpeedStep(outing) };
        var player = new ScriptedPlayer(manner, chance)
        {
            HasHadEnough = () => GivesUp(outing),
        };
        await player.PlayBattle(mustLeave: () => IsPunctual && SecondsLeft < 0 && Game.InGameModeBase is { IsPlay: true });
        over.Cancel();
        if (IsInBattle)
        {
            if (Sight.FindClickable(static it => it.Name == "PauseButton") is { } pause)
                await Hand.Click(pause.Point);
            return false;
        }

        campaign.Diary.Note(outing, _chronicle);
        campaign.Courage.Note(outing, _chronicle.IsWon);
        var end = _chronicle.IsWon && outing.Region != null ? "won" : $"over in stage {_chronicle.Stage}";
        if (_chronicle.DefeatCount > defeats)
            end += " (beaten before)";
        campaign.Tell?.Invoke($"  {outing}: {end}, {_chronicle.PlaySeconds:0} s of fighting in {Time.RealNow - began:0} s");
        return true;
    }

    /// <summary>Who has never lost tries once what that is like, where nothing depends on it.</summary>
    private bool GivesUp(Outing outing) => outing.Region == null
        ? SecondsLeft < -LongestOvertimeSeconds
        : outing.IsRoutine && !campaign.Screens.Contains(typeof(View.PopupGameOver));
}
