namespace Quarnel.Playtest;

public static class FaultList
{
    private const int LinesOfAFault = 7;

    /// <summary>An error of the log: its first lines, and only once.</summary>
    public static void AddError(this List<string> faults, string error)
    {
        var fault = string.Join('\n', error.Split('\n').Take(LinesOfAFault));
        if (!faults.Contains(fault))
            faults.Add(fault);
    }
}
