namespace Quarnel.Playtest;

/// <summary>One player's life with the game, and all that he remembers from one visit to the next.</summary>
public sealed class Campaign(Profile profile, int seed, Calendar calendar)
{
    private const double SecondsADay = 3600;

    /// <summary>On such mornings he leaves on the dot, in the middle of a battle too.</summary>
    private const int DaysPerHurry = 3;

    private int _visitSeed;

    public List<string> Faults { get; } = [];

    public Diary Diary { get; } = new();

    public SeenScreens Screens { get; } = new();

    public Courage Courage { get; } = new();

    /// <summary>Between his battles he does what lessons ask, and nothing else.</summary>
    public bool OnlyObeys { get; init; }

    /// <summary>The folder for copies of the profile.</summary>
    public string? Copies { get; init; }

    /// <summary>Takes a line for each battle.</summary>
    public Action<string>? Tell { get; init; }

    /// <returns>the day in a line</returns>
    public string Live(int day)
    {
        Keep($"day-{day:00}");
        _visitSeed = (seed * 1000) + (day * 2);
        var seconds = Play(calendar.Morning(day), SecondsADay / 2, isPunctual: day % DaysPerHurry == 0);
        seconds += Play(calendar.Evening(day), SecondsADay - seconds, isPunctual: false);
        return $"day {day}, {seconds / 60:0} min: {Diary.TurnPage()}";
    }

    public void Keep(string name)
    {
        if (Copies != null)
            profile.CopyTo(Path.Combine(Copies, name));
    }

    /// <returns>the seconds that it took</returns>
    private double Play(DateTime start, double seconds, bool isPunctual)
    {
        using var session = new Session(profile, ++_visitSeed, Faults) { HasIntro = true, StartTime = start };
        var visit = new Visit(this, session, new Chance(_visitSeed)) { Seconds = seconds, IsPunctual = isPunctual };
        session.Play(visit.Play);
        if (!visit.IsOver)
            Faults.Add($"The game ends before he leaves it, after {Time.RealNow:0} s");
        Diary.Close();
        return Time.RealNow;
    }
}
