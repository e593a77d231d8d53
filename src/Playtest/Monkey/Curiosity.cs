using View;

namespace Quarnel.Playtest;

/// <summary>
/// Chooses among what can be clicked: rather what was seldom tried, or leads to where much is still untried, than what leads away.
/// By chance alone the monkey would never get three popups deep.
/// </summary>
public sealed class Curiosity(Chance chance)
{
    /// <summary>How much of a screen's appeal rubs off on the control that opens it.</summary>
    private const float ShareOfWhatLiesBehind = 0.7f;

    private const float ShareOfWaysOut = 0.15f;

    private readonly Dictionary<string, Control> _controls = [];
    private readonly Dictionary<string, float> _appealOfScreens = [];
    private (Control Control, string Screen, int Depth)? _last;

    /// <summary>The same for all cells of a list, and in each start of the game.</summary>
    public static string NameOf(GameObject thing)
    {
        var name = thing.Name;
        for (var at = thing; at.Parent != null && at.Get<IPopup>() == null; at = at.Parent)
        {
            if (at.Parent.Get<BaseView>() is { } view)
                name = $"{view.GetType().Name}/{name}";
        }
        return name;
    }

    public Clickable Choose(List<Clickable> clickables, string screen)
    {
        var kinds = clickables.GroupBy(static it => NameOf(it.Object)).Select(kind => (Control: Get(kind.Key), All: kind.ToList())).ToList();
        var appeals = kinds.ConvertAll(kind => GetAppeal(kind.Control, kind.All.Count));
        _appealOfScreens[screen] = appeals.Max();

        var (control, all) = kinds[chance.ByWeight(appeals.ConvertAll(static appeal => appeal * appeal))];
        control.Uses++;
        _last = (control, screen, Whereabouts.Popups.Count);
        return chance.Of(all);
    }

    /// <summary>Learns where the last choice has led.</summary>
    public void SeeOutcome()
    {
        if (_last is not var (control, screen, depth))
            return;
        _last = null;
        var depthNow = Whereabouts.Popups.Count;
        control.IsWayOut |= depthNow < depth;
        if (depthNow > depth && Whereabouts.Screen != screen)
            control.Opens = Whereabouts.Screen;
    }

    private Control Get(string name) => _controls.TryGetValue(name, out var known) ? known : _controls[name] = new Control();

    private float GetAppeal(Control control, int copies)
    {
        var own = 1f / MathF.Sqrt(1f + (control.Uses / MathF.Sqrt(copies)));
        if (control.Opens != null)
            return Math.Max(own, ShareOfWhatLiesBehind * _appealOfScreens.GetValueOrDefault(control.Opens, 1f));
        return control.IsWayOut ? own * MathF.Sqrt(ShareOfWaysOut) : own;
    }

    private sealed class Control
    {
        public int Uses { get; set; }

        public bool IsWayOut { get; set; }

        public string? Opens { get; set; }
    }
}
