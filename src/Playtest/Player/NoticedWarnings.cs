namespace Quarnel.Playtest;

/// <summary>Which of the warnings on the ground the player knows of.</summary>
public sealed class NoticedWarnings(Senses senses, Chance chance)
{
    /// <summary>The real second from which he knows of each; never, if it escapes him.</summary>
    private readonly Dictionary<WarningView, double> _knownFrom = [];

    /// <summary>Once a frame, and without garbage: it would count as the battle's.</summary>
    public void Watch()
    {
        var visible = VisibleWorld.Current.Warnings;
        foreach (var known in _knownFrom.Keys)
        {
            if (!visible.Contains(known))
                _knownFrom.Remove(known);
        }
        foreach (var warning in visible)
        {
            if (!_knownFrom.ContainsKey(warning))
                _knownFrom.Add(warning, IsOverlooked() ? double.PositiveInfinity : Time.RealNow + senses.SecondsToNotice);
        }
    }

    public bool Touch(Vector3 place, float radius) =>
        _knownFrom.Any(it => it.Value <= Time.RealNow && it.Key.Shape.Touches(place.XZO(), radius));

    private bool IsOverlooked() => senses.OverlooksOneIn > 0 && chance.OneIn(senses.OverlooksOneIn);
}
