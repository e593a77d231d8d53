namespace InGame.Actor;

/// <summary>Counts out the even intervals at which buffs hurt and heal.</summary>
internal static class TickInterval
{
    /// <summary>Frames add up to a hair less than whole seconds: without it a buff could be over just before its last tick.</summary>
    private const float Rounding = 1e-3f;

    /// <summary>Lets a frame pass. True when that fills an interval; then the next one begins.</summary>
    public static bool IsOver(ref float elapsedTime, float interval)
    {
        elapsedTime += Time.Delta;
        if (elapsedTime < interval - Rounding)
            return false;
        elapsedTime -= interval;
        return true;
    }
}
