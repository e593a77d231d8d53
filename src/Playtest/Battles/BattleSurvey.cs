/*
 * Plays battles from consecutive seeds and reports how each ended and what went wrong. The options
 * fill one BattleWishes that all plans share, so they must be read before Prepare checks them and
 * says how many battles there are. Play then makes the plan for its number, has it played unseen
 * or in the window, and turns the battle's chronicle and faults into a Verdict. Repeat gives the
 * options that bring back one such battle, and Sum counts the outcomes.
 */
using Quarnel.Desktop;

namespace Quarnel.Playtest;

public sealed class BattleSurvey : Survey
{
    /// <summary>
    /// Plans keep a reference to it and still read it while they outfit a player, so it must not
    /// change once battles run.
    /// </summary>
    private readonly BattleWishes _wishes = new();
    private int _count = 1;
    private int _firstSeed = 1;
    private int _speed = 1;
    /// <summary>
    /// Null lets each battle run to its own end.
    /// </summary>
    private int? _seconds;
    private string? _picture;
    private string? _sounds;
    private bool _hasWindow;
    private bool _hasFigures;
    private bool _playsTwice;

    public BattleSurvey()
    {
        Options.Add("--count N", "how many, 1 unless given", text => _count = Options.Number(text));
        Options.Add("--seed S", "of the first; each further one has the next", text => _firstSeed = Options.Number(text));
        Options.Add("--rift", "runs in the rift", () => _wishes.IsRift = true);
        Options.Add("--world N", "only in that world", text => _wishes.World = Options.Number(text));
        Options.Add("--region N", "only in that region; 0 is the main one", text => _wishes.Region = Options.Number(text));
        Options.Add("--troop NAME", "always in the squad", text => _wishes.Troop = text);
        Options.Add("--squad A,B", "exactly these troops", text => _wishes.Squad = text.Split(','));
        Options.Add("--level N", "theirs and the rover's", text => _wishes.Level = Options.Number(text));
        Options.Add("--modules A,B", "always held, with what they need", text => _wishes.Modules = Options.Names<SquadModuleType>(text));
        Options.Add("--kinds A,B", $"brought along: {string.Join(", ", Enum.GetNames<UpgradeKind>())}",
            text => _wishes.Kinds = Options.Names<UpgradeKind>(text));
        Options.Add("--watch", "the player neither moves nor aims", () => _wishes.OnlyWatches = true);
        Options.Add("--steady", "no pauses, closings, revivals or odd frame rates", () => _wishes.IsSteady = true);
        Options.Add("--twice", "a battle that goes otherwise the second time is a fault", () => _playsTwice = true);
        Options.Add("--seconds N", "leave each battle after N seconds", text => _seconds = Options.Number(text));
        Options.Add("--window", "one battle in the real window", () => _hasWindow = true);
        Options.Add("--speed N", "of the window", text => _speed = Options.Number(text));
        Options.Add("--figures", "what the window's frames cost, from the first of the battle to its last", () => _hasFigures = true);
        Options.Add("--sounds FILE", "notes for art/sound/listen.py: who sounds in one battle", text => _sounds = text);
        Options.Add("--picture FILE", "of the window, just before leaving", text => _picture = text);
    }

    public override string Name => "battles";

    protected override string Purpose =>
        "whole battles. Faults: logged errors, standstills, values that are no numbers, litter, what outlives the scene.";

    /// <summary>
    /// The window is opened by Play itself.
    /// </summary>
    protected override bool NeedsThisProcess => _hasWindow;

    protected override int Prepare()
    {
        // Has to come before the trial plan, which draws one of these regions.
        if (_wishes.Regions.Count == 0)
            throw new FormatException("There is no such region");
        _ = new BattlePlan(_firstSeed, _wishes); // wrong names are told once, not by each worker
        // In the window there is one battle, whatever --count says.
        return _hasWindow ? 1 : _count;
    }

    protected override Verdict Play(int number)
    {
        // Numbers count from 0: with --seed 10, number 3 plays seed 13.
        var plan = new BattlePlan(_firstSeed + number, _wishes);
        var battle = _hasWindow ? PlayInWindow(plan) : PlayUnseen(plan);
        var told = battle.Chronicle;
        // The second run is unseen even if the first had the window, and only its chronicle is
        // used. It is the one that is walked through, so a difference shows as soon as it tells
        // something else, or more, than the first.
        if (_playsTwice && PlayUnseen(plan).Chronicle.FindDifference(told) is { } difference)
            battle.Faults.Add($"The same seed gives another battle: {difference}");
        // Whether it is decided is asked first, or a battle that was left early would count as
        // lost.
        var outcome = !told.IsDecided ? "unfinished" : told.IsWon ? "won" : "lost";
        var story = $"{plan}: {outcome} in stage {told.Stage} after {told.PlaySeconds:0} s, "
            + $"took {told.DamageTaken:0}, dealt {told.DamageDealt:0}";
        return new Verdict(outcome, story, battle.Faults);
    }

    /// <summary>
    /// Leaves out --count as well, so that the default of 1 repeats this battle alone.
    /// </summary>
    protected override string Repeat(int number) => $"--seed {_firstSeed + number}{Options.GivenBut("--seed", "--count", "--jobs")}";

    protected override string Sum(IReadOnlyList<Verdict> verdicts) =>
        string.Join(", ", verdicts.CountBy(static it => it.Outcome).Select(static it => $"{it.Value} {it.Key}"))
        + $"\n{verdicts.Count} battles, {verdicts.Sum(static it => it.Faults.Count)} faults";

    private Battle PlayUnseen(BattlePlan plan)
    {
        // A new Battle for each run, since its chronicle and faults only grow.
        var battle = new Battle(plan) { Seconds = _seconds, Sounds = _sounds };
        battle.Play();
        return battle;
    }

    private Battle PlayInWindow(BattlePlan plan)
    {
        using var watched = new WatchedWindow(_speed);
        var window = watched.Window;
        // Must be set before the battle is played: with a meter, the session first waits until the
        // window has finished preparing, so that this doesn't weigh on the figures.
        window.Meter = _hasFigures ? new FrameMeter(FindBattle, TellMoment) : null;
        window.PrepareAhead = static () =>
            EarlyCompiler.Run(UserData.RecordRehearsal.Run, typeof(GameSystem).Assembly, typeof(Battle).Assembly);
        // Asked for beforehand, because Play returns only when the battle has been left.
        if (_picture != null)
            window.TakeLastPicture(_picture);
        var battle = new Battle(plan) { Seconds = _seconds, Sounds = _sounds, Window = window };
        battle.Play();
        if (_hasFigures)
            Console.WriteLine(window.Meter);
        return battle;
    }

    private static string TellMoment()
    {
        var mode = GameSystem.Instance.InGameModeBase as InGameModeStage;
        // Outside a stage the mode is null, and its number and state are simply left blank.
        return $"Stage {mode?.CurrentStageNum}, {mode?.State}, {GameSystem.Instance.Popup.Top?.Object.Name ?? "no popup"}";
    }

    /// <summary>
    /// Null while the game is starting, while scenes change and in scenes without a battle, which
    /// tells the meter that there is no battle at the moment.
    /// </summary>
    private static object? FindBattle() =>
        GameSystem.Instance is { IsInitialized: true, Scene.IsChanging: false } game ? game.GetCurrentScene() as IInGameScene : null;
}
