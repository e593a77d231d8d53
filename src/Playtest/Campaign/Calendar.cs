namespace Quarnel.Playtest;

/// <summary>When he sits down to play. His last visit is over by now, or the real game would find times that are yet to come.</summary>
public sealed class Calendar(int days, DateTime now)
{
    private const int MorningHour = 8;
    private const int EveningHour = 19;

    /// <summary>An hour, and a battle that runs over.</summary>
    private static readonly TimeSpan LongestVisit = TimeSpan.FromMinutes(80);

    /// <param name="day">from 1</param>
    public DateTime Morning(int day) => Earlier(Date(day).AddHours(MorningHour), Evening(day) - LongestVisit);

    public DateTime Evening(int day) => Earlier(Date(day).AddHours(EveningHour), now - LongestVisit);

    private static DateTime Earlier(DateTime one, DateTime other) => one < other ? one : other;

    private DateTime Date(int day) => now.Date.AddDays(day - days);
}
