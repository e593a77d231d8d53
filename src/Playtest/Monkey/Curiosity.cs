namespace Quarnel.Playtest;

/// <summary>
/// Chooses among what can be clicked: rather what was seldom tried, or has led to a place where something still is untried.
/// By chance alone the monkey would hardly get three popups deep. A place is known by the controls within its reach.
/// </summary>
public sealed class Curiosity(Chance chance)
{
    /// <summary>How much of a place's appeal rubs off on a control that leads there.</summary>
    private const float ShareOfWhatLiesBehind = 0.8f;

    /// <summary>Their few controls are soon tried, but no two battles are alike.</summary>
    private const float AppealOfBattles = 1f;

    private readonly Dictionary<string, Control> _controls = [];
    private readonly Dictionary<string, float> _appealOfPlaces = [];
    private (Control Control, string Place)? _last;

    /// <summary>The same for all cells of a list, and in each start of the game.</summary>
    public static string NameOf(GameObject thing)
    {
        var name = string.Concat(thing.Name.Where(static letter => !char.IsDigit(letter)));
        for (var at = thing; at.Parent != null && at.Get<IPopup>() == null; at = at.Parent)
        {
            if (at.Parent.Get<BaseView>() is { } view)
                name = $"{view.GetType().Name}/{name}";
        }
        return name;
    }

    public Clickable Choose(List<Clickable> clickables)
    {
        var kinds = clickables.GroupBy(static it => NameOf(it.Object)).ToList();
        var place = string.Join(' ', kinds.Select(static kind => kind.Key));
        if (_last is var (before, placeBefore))
            before.LeadsTo = place == placeBefore ? null : place;

        var appeals = kinds.ConvertAll(kind => GetAppeal(Get(kind.Key), copies: kind.Count()));
        _appealOfPlaces[place] = Math.Max(appeals.Max(), Whereabouts.Battle != null ? AppealOfBattles : 0f);
        var chosen = kinds[chance.ByWeight(appeals.ConvertAll(static appeal => MathF.Pow(appeal, 4f)))];
        Get(chosen.Key).Uses++;
        _last = (Get(chosen.Key), place);
        return chance.Of([.. chosen]);
    }

    private Control Get(string name) => _controls.TryGetValue(name, out var known) ? known : _controls[name] = new Control();

    private float GetAppeal(Control control, int copies) => Math.Max(
        1f / MathF.Sqrt(1f + (control.Uses / MathF.Sqrt(copies))),
        control.LeadsTo == null ? 0f : ShareOfWhatLiesBehind * _appealOfPlaces.GetValueOrDefault(control.LeadsTo));

    private sealed class Control
    {
        public int Uses { get; set; }

        public string? LeadsTo { get; set; }
    }
}
