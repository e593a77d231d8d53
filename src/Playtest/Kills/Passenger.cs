/*
 * Plays the game from inside its own process to bring about the itinerary's goal, and reports in
 * JSON lines on standard output, by which Victim decides when to kill. Board sets it all up once:
 * the listening thread, the shifted clock, the error sink, the ledger, then BeginFrame for each
 * frame and the loop in Play. Play hands over to Fight or ActInLobby by what is on the screen.
 * Both call Report, as does the ledger for what it sees bought or collected. With the frame loop
 * the listening thread shares only _isAsked.
 */
using System.Diagnostics;
using System.Text.Json;
using Quarnel.Desktop;
using View.Lobby;

namespace Quarnel.Playtest;

/// <summary>Rides in the real program: steers it towards his goal, keeps the <see cref="Ledger"/>, and tells what he sees.</summary>
public sealed class Passenger(Itinerary itinerary, GameWindow window)
{
    private const float LobbySpeed = 8f;
    private const float FightSpeed = 24f;

    /// <summary>Near the goal, so that the kill falls into its moments and not far behind them.</summary>
    private const float CarefulSpeed = 2f;

    /// <summary>Of the game's real seconds: the rift has no end.</summary>
    private const int LongestFight = 400;

    private readonly Chance _chance = new(itinerary.Seed);
    /// <summary>
    /// Set on the listening thread and cleared in BeginFrame, hence volatile.
    /// </summary>
    private volatile bool _isAsked;
    /// <summary>
    /// Set when changed books close at a frame's end. The disk hears of them after that, so the
    /// next frame's start can report them as written.
    /// </summary>
    private bool _isWriting;
    private double _carefulUntil;

    private static GameSystem Game => GameSystem.Instance;

    private static bool IsLearning => !Game.UserData.Tutorial.IsClearedTutorial(TutorialType.TutorialInGameAll);

    /// <summary>
    /// The order matters: the sink stands before the ledger, so that its first complaints are heard
    /// too, and Found is told before any Closed, because Victim drops its list of possible records
    /// when Found comes.
    /// </summary>
    public void Board()
    {
        new Thread(HearKiller) { IsBackground = true }.Start();
        Clock.Use(() => DateTime.UtcNow.AddHours(itinerary.Hours));
        Log.Sink += static (level, message) =>
        {
            if (level == LogLevel.Error)
                Tell(MessageKind.Fault, message);
        };
        var ledger = new Ledger();
        Tell(MessageKind.Found, ledger.Books.Fingerprint);
        if (PlayerServices.Preferences.IsRestored)
            Log.Error("The player's file is damaged");
        ledger.Happened += Report;
        ledger.Closed += books =>
        {
            Tell(MessageKind.Closed, books.Fingerprint);
            _isWriting = true;
        };
        FrameLoop.Current.Streams.EveryFrame.Subscribe(BeginFrame);
        Play().Forget();
    }

    /// <summary>
    /// One object to a line, since Victim reads line by line and skips what isn't enclosed in
    /// braces. Line breaks within the text are escaped by the serializer.
    /// </summary>
    private static void Tell(MessageKind kind, string text) => Console.WriteLine(JsonSerializer.Serialize(new Message(kind, text)));

    /// <summary>He asks what holds the game up. One who was killed himself can't end it any more, but the line to him breaks.</summary>
    private void HearKiller()
    {
        while (Console.ReadLine() != null)
            _isAsked = true;
        Process.GetCurrentProcess().Kill();
    }

    /// <summary>
    /// Swallows only a Standstill or a Distraction, so that a failed errand ends there and the next
    /// round looks at the screen afresh. Other exceptions pass through.
    /// </summary>
    private static async Task Try(Func<Task> act)
    {
        try
        {
            await act();
        }
        catch (Exception failure) when (failure is Standstill or Distraction)
        {
            // The monkey leaves him in odd places.
        }
    }

    private static Task Click(Func<GameObject, bool> isWanted) =>
        Sight.FindClickable(isWanted) is { } found ? Hand.Click(found.Point) : Task.CompletedTask;

    /// <summary>
    /// The moment's name must come first in the text, because Victim compares its start with the
    /// goal; the mode only follows in brackets. Fight and Lobby are reported again and again, so
    /// slowing down for them would keep the game slow all the time.
    /// </summary>
    private void Report(Moment moment)
    {
        var mode = Game.UserData.RiftModeSetting.IsPlaying ? ModeType.Rift : Whereabouts.Battle?.ModeType;
        Tell(MessageKind.Happened, $"{moment}{(mode == ModeType.Rift ? " (rift)" : IsLearning ? " (tutorial)" : "")}");
        if (moment == itinerary.Goal && moment is not (Moment.Fight or Moment.Lobby))
            _carefulUntil = Time.RealNow + 2;
    }

    private void BeginFrame()
    {
        if (_isWriting)
            Tell(MessageKind.Written, "");
        _isWriting = false;
        // The answer comes from a frame and not from the listening thread, so it also proves that
        // frames still come. Without it Victim turns to the stacks of the threads.
        if (_isAsked)
            Tell(MessageKind.Stuck, Referee.Describe());
        _isAsked = false;
        var isFighting = GameSystem.IsCreated && Game.IsInitialized && Whereabouts.Battle is { IsPlay: true };
        // Nearness to the goal goes before everything else, even in a fight.
        window.Speed = Time.RealNow < _carefulUntil ? CarefulSpeed : isFighting ? FightSpeed : LobbySpeed;
    }

    private async Task Play()
    {
        await Wait.Until(static () => GameSystem.IsCreated && Game.IsInitialized);
        var monkey = new Monkey(_chance, new Trail());
        while (!Application.IsQuitting)
        {
            await Wait.RealSeconds(0.2f);
            if (Whereabouts.Battle is { } battle)
                await Fight(battle);
            else if (Whereabouts.IsInLobby)
                await ActInLobby(monkey);
        }
    }

    /// <summary>
    /// One step for each call, chosen by priority: the offer to resume a battle, the tutorial, the
    /// cloud, then errands or the way into battle. Play calls it again after a short rest, so each
    /// step may leave the lobby in any state.
    /// </summary>
    private async Task ActInLobby(Monkey monkey)
    {
        var top = Whereabouts.Popups.LastOrDefault();
        if (Game.Popup.Has<PopupReconnect>())
        {
            // An alert on top has to be confirmed first. Beneath it, one who needs a battle takes
            // the offer, and others take or refuse it by the toss of a coin.
            var answer = top is PopupAlert ? "confirmButton" : itinerary.NeedsBattle || _chance.OneIn(2) ? "Ok" : "GiveUp";
            await Click(it => it.Name == answer);
            return;
        }
        if (top is PopupConnectionLocalData)
            Log.ErrorOnce("The game takes its own progress in the cloud for another machine's");
        Report(Moment.Lobby);
        if (Pupil.IsTaught)
            await Pupil.Obey();
        else if (itinerary.Goal == Moment.Exchange && top == null && _chance.OneIn(3))
            await Exchange();
        else if (!itinerary.NeedsBattle)
            await (_chance.OneIn(2) ? monkey.Act() : RunErrand());
        else if (top is TeamSelectPageView)
            await Click(static it => it.Name == "confirmButton");
        else if (top != null)
            await monkey.Act(isEarnest: true);
        else
            await SetOut();
    }

    /// <summary>As the buttons of the settings do.</summary>
    private async Task Exchange()
    {
        // Told before the transfer starts, so that the kill can fall into it.
        Report(Moment.Exchange);
        if (_chance.OneIn(2))
            await Game.UserData.SaveToNetAllForce();
        else if (await Game.UserData.LoadToNetAllForce())
            await LobbyScene.Open();
        await Try(Visitor.ReadNews); // a new lobby brings gifts, which an errand would take for change
    }

    private async Task RunErrand()
    {
        if (Game.Popup.Has<PopupSponsorBroadcast>())
            await Try(Visitor.ReadNews); // what it pays would pass for change
        // When the goal is Collecting only wishes without a cost will do, for the ledger reports a
        // Purchase as soon as anything was paid.
        var wishes = Wishes.Errands.Where(static it => it.IsOpen).SelectMany(static it => it.ListWishes())
            .Where(it => it.IsAffordable && (itinerary.Goal != Moment.Collecting || it.Cost.Length == 0)).ToList();
        if (wishes.Count > 0)
            await Try(_chance.Of(wishes).Obtain);
    }

    /// <summary>As the buttons of the map do.</summary>
    private async Task SetOut()
    {
        var (entry, records) = (Game.EnterInGame, Game.UserData);
        if (records.DefenseModeSetting.IsPlaying || records.RiftModeSetting.IsPlaying)
            return; // its offer is on its way, or he never reaches his goal
        // When the rift doesn't let him in, he goes on to an ordinary battle below.
        if (itinerary.IsRift && await entry.RiftInfiltration.EnterInGame(Table.RiftInfiltration.Items[0].Id, isFade: true))
            return;
        entry.Defense.EnterInGame(_chance.Between(0, 3), TryInGameType.Exploration);
    }

    /// <summary>
    /// Lasts until the scene changes. Each round he reports the fight, then answers the offer of a
    /// revival, forces a defeat, or lets the scripted player go on.
    /// </summary>
    private async Task Fight(InGameModeStage battle)
    {
        var (scene, began) = (Game.GetCurrentScene(), Time.RealNow);
        var wantsDefeat = itinerary.Goal is Moment.Defeat or Moment.Revival && battle.ModeType == ModeType.Defense;
        // In real seconds. A goal within the fight gets the full 400; for Result one fight in four
        // is cut short after 10 to 100, and for other goals 5 to 20 will do.
        var patience = itinerary.Goal switch
        {
            Moment.Fight or Moment.NextStage or Moment.Spin => LongestFight,
            Moment.Result => _chance.OneIn(4) ? _chance.Between(10, 100) : LongestFight,
            _ => _chance.Between(5, 20),
        };
        // Where a defeat is wanted the player never has enough of it: when the time is up, the
        // loop below ends the battle itself.
        var player = new ScriptedPlayer(new Manner { Revives = true }, _chance) { HasHadEnough = () => IsDone() && !wantsDefeat };
        while (Game.GetCurrentScene() == scene && !Game.Scene.IsChanging)
        {
            if (battle.IsPlay)
                Report(Moment.Fight);
            // Only with Revival as the goal does he answer the offer here, and not while a
            // sponsor's broadcast is open.
            if (Game.Popup.Has<PopupInGameRevival>() && !Game.Popup.Has<PopupSponsorBroadcast>() && itinerary.Goal == Moment.Revival)
                await Click(it => Sight.Says(it, _chance.OneIn(3) ? "free" : "revival_pay") && it.Get<CustomButton>() != null);
            else if (wantsDefeat && battle.IsPlay && IsDone())
                battle.OnGameOver(isCheckRevival: true).Forget(); // a strong squad would take all day to lose
            else
            {
                var looks = 0;
                await player.PlayBattle(mustLeave: () => ++looks > 1); // with the rest after a look, in which he notices warnings
                continue;
            }
            // Reached only after a click or a forced defeat, to give the game time to answer
            // before the next look.
            await Wait.RealSeconds(0.3f);
        }

        // The first battle's tutorial is never cut short, however long it takes.
        bool IsDone() => Time.RealNow - began > patience && !IsLearning;
    }
}
