/*
 * Polls a running battle about once per real second until it is told to stop or the battle stands
 * still. Each round of Watch lets CheckNumbers look for NaN and infinity, lets Litter look for
 * leftover effects, and compares the Chronicle's hit count and stage with those of the last
 * change. When nothing has moved for too long, Watch logs the text from Describe and quits the
 * application. CheckNumbers and Describe keep no state, so they can also be called on their own.
 */
namespace Quarnel.Playtest;

/// <summary>Watches a battle for the faults that log no error: a standstill, values that are no numbers, and litter.</summary>
public static class Referee
{
    private const float SecondsPerLook = 1f;

    /// <summary>Real seconds without a hit or a new stage.</summary>
    private const float LongestLull = 180f;

    /// <summary>
    /// Compared with Time.RealNow itself and not with the time since the watch began, so whatever
    /// the clock counted before that uses up the limit too.
    /// </summary>
    public const float LongestBattle = 2 * 3600f;

    private static GameSystem Game => GameSystem.Instance;

    /// <summary>It ends a session that would go on for ever.</summary>
    public static async Task Watch(Chronicle chronicle, CancellationToken over = default)
    {
        var (course, since) = ((Hits: 0, Stage: 0), Time.RealNow);
        var litter = new Litter();
        while (Time.RealNow - since < LongestLull && Time.RealNow < LongestBattle)
        {
            // A true answer means that the wait was broken off: the watch then ends with neither
            // an error nor a quit.
            if (await Wait.RealSeconds(SecondsPerLook, over).Quietly())
                return;
            CheckNumbers(chronicle);
            litter.Look();
            if (course != (chronicle.HitCount, chronicle.Stage))
                (course, since) = ((chronicle.HitCount, chronicle.Stage), Time.RealNow);
        }
        Log.Error($"It doesn't end: {Describe()}");
        Application.Quit();
    }

    public static void CheckNumbers(Chronicle chronicle)
    {
        // One check covers both terms, because a sum with a NaN or an infinity in it can't be
        // finite.
        Check("the damage dealt or taken", chronicle.DamageDealt + chronicle.DamageTaken);
        Check("the speed of time", Time.Scale);
        if (Game.InGameModeBase is InGameModeStage mode)
            Check("what was collected", mode.Currency.DropItems.Values.Sum());
        foreach (var actor in Game.ActionActorContainer.GetAll())
        {
            // Adding the values up needs only one test for each actor: if Hp is NaN, the whole sum
            // is NaN. The message therefore names the candidates and not the culprit.
            var info = actor.Info;
            if (!float.IsFinite(actor.Position.LengthSquared() + info.Hp + info.MaxHp + info.Damage + info.MoveSpeed + info.Stamina))
                Log.ErrorOnce($"No number: place, HP, damage, speed or stamina of a {info.TableData.NameKey}");
        }
    }

    private static void Check(string what, double value)
    {
        if (!double.IsFinite(value))
            Log.ErrorOnce($"No number: {what}");
    }

    public static string Describe()
    {
        // Null outside a stage mode; the parts of the text that come from it then stay blank.
        var mode = Game.InGameModeBase as InGameModeStage;
        var actors = Game.ActionActorContainer.GetAll().Take(20).Select(static actor =>
            $"{actor.Info.TableData.NameKey} ({actor.Position.X:0.0}, {actor.Position.Z:0.0}) {actor.Info.Hp:0} HP");
        return $"{Game.GetCurrentScene()?.GetType().Name}{(Game.Scene.IsChanging ? " on its way" : "")}, stage {mode?.CurrentStageNum} "
            + $"({mode?.Rule?.GetType().Name}, {mode?.Rule?.State}), {mode?.State}, time at {Time.Scale:0.##}"
            + $"{(Application.IsPaused ? ", in another window" : "")}, popups [{string.Join(", ", DescribePopups())}]\n{string.Join(", ", actors)}";
    }

    /// <summary>
    /// A closing popup is marked only as closing, even when Game.Popup no longer has it.
    /// </summary>
    private static IEnumerable<string> DescribePopups() =>
        from popup in ObjectTree.Current.FindAll<View.IPopup>().OfType<BaseView>()
        let isListed = Game.Popup.Has<BaseView>(it => it == popup)
        select popup.GetType().Name
            + (popup.IsClosing ? " (closing)" : !popup.IsShown ? " (hidden)" : "") + (isListed || popup.IsClosing ? "" : " (not listed)");
}
