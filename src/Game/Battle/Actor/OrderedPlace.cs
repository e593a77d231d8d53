namespace InGame.Actor;

/// <summary>
/// Where the player has sent a unit in a fight. For a while it doesn't turn back by itself to what it was called away from;
/// badly hurt it stays there for longer, and goes after nobody.
/// </summary>
public sealed class OrderedPlace(Unit unit)
{
    private const float Seconds = 3f;
    private const float SecondsWhenBadlyHurt = 8f;

    private readonly Vector3 _from = unit.Position;
    private double _since = Time.Now;

    public void Arrive() => _since = Time.Now;

    /// <summary>Whether the unit may leave it to go there.</summary>
    public bool Releases(Vector3 goal)
    {
        var isBadlyHurt = unit.InjuryStep >= InjuryStepType.SeriousInjury;
        if (Time.Now - _since > (isBadlyHurt ? SecondsWhenBadlyHurt : Seconds))
            return true;
        return !isBadlyHurt && Vector3.Dot(goal - unit.Position, unit.Position - _from) > 0f;
    }
}
