namespace Quarnel.Playtest;

/// <summary>
/// Watches the monkey for the faults that log no error. A dead end is a state from which the game doesn't get on, however much
/// still opens and closes in it. It gets on with a new scene, a stage, a hit, and a way from the bare lobby into one of its screens.
/// </summary>
public sealed class Keeper
{
    private const int InputsUntilWorried = 150;
    private const int InputsUntilGivingUp = 450;

    private readonly Chronicle _chronicle = new();
    private (IScene? Scene, int Stage, int Hits, int Visits) _course;
    private int _visits;
    private bool _wasHome;
    private int _idleInputs;

    /// <summary>For as long as the session lasts.</summary>
    public Keeper()
    {
        _chronicle.Close(); // its sums will do
        _chronicle.Follow().Forget();
    }

    /// <summary>It is time for the monkey to show that there is a way on.</summary>
    public bool IsWorried => _idleInputs >= InputsUntilWorried;

    public bool HasGivenUp => _idleInputs >= InputsUntilGivingUp;

    private static GameSystem Game => GameSystem.Instance;

    /// <summary>After each input.</summary>
    public void Look()
    {
        CheckCourse();
        CheckCounts();
        CheckElements();
        CheckPopups();
        Referee.CheckNumbers(_chronicle);
    }

    private static void CheckCounts()
    {
        var owned = Game.UserData.InventorySystem.UserDataControllers.SelectMany(static inventory => inventory.InventoryItemList);
        foreach (var item in owned.Where(static it => it.Count < 0))
            Log.ErrorOnce($"Below 0: {item.ItemTable.Key}");
    }

    private static void CheckElements()
    {
        foreach (var element in InterfaceSystem.Current.Elements)
        {
            var graphic = element.Graphic;
            if (graphic is Label { Text: var text } && (text.Contains("NaN") || text.Contains("Infinity") || text.Contains("{0")))
                Log.ErrorOnce($"No number: the text of {Curiosity.NameOf(graphic.Object)}");
            if (!float.IsFinite(graphic.Rect.Position.LengthSquared() + graphic.Rect.Size.LengthSquared() + element.Alpha))
                Log.ErrorOnce($"No number: place, size or fading of {Curiosity.NameOf(graphic.Object)}");
        }
    }

    /// <summary>What a double click leaves behind when nobody has thought of it. Alerts may tell different things.</summary>
    private static void CheckPopups()
    {
        var open = Whereabouts.Popups.Where(static popup => !popup.IsClosing && popup is not PopupAlert);
        foreach (var (sort, _) in open.CountBy(static popup => popup.GetType()).Where(static sort => sort.Value > 1))
            Log.ErrorOnce($"Open twice: {sort.Name}");
    }

    private void CheckCourse()
    {
        // The back key asks whether to quit even where nothing else works.
        var scene = Game.GetCurrentScene();
        var isHome = scene is LobbyScene && Whereabouts.Popups.TrueForAll(static popup => popup is PopupAlert);
        if (_wasHome && !isHome)
            _visits++;
        _wasHome = isHome;

        var course = (scene, _chronicle.Stage, _chronicle.HitCount, _visits);
        (_course, _idleInputs) = (course, course == _course ? _idleInputs + 1 : 0);
        if (!HasGivenUp)
            return;
        var reachable = Sight.FindClickables(static _ => true).Select(static it => it.Object.Name).Distinct();
        var lesson = Whereabouts.Lesson is { } shown ? $"Row {shown.CurrentTutorialTable.Id} of the tutorials is shown. " : "";
        Log.Error($"Dead end: {Referee.Describe()}\n{lesson}Within reach: [{string.Join(", ", reachable)}]");
    }
}
