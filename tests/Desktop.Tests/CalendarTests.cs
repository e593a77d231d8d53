/*
 * Checks that a three-day Calendar, built back from a given moment, spaces its visits properly at
 * any of several hours, from just after midnight to just before the next.
 */
using Quarnel.Playtest;

namespace Quarnel.Desktop.Tests;

public sealed class CalendarTests
{
    [Theory]
    [InlineData(0.1)]
    [InlineData(9.0)]
    [InlineData(19.5)]
    [InlineData(23.9)]
    public void VisitsFollowEachOtherAndAreOverByNow(double hour)
    {
        var now = new DateTime(2030, 3, 1, 0, 0, 0, DateTimeKind.Utc).AddHours(hour);
        var calendar = new Calendar(days: 3, now);

        DateTime[] starts = [.. Enumerable.Range(1, 3).SelectMany(day => new[] { calendar.Morning(day), calendar.Evening(day) }), now];

        // Today is the third day, so the first is two days back.
        Assert.Equal(now.Date.AddDays(-2), starts[0].Date);
        // The list ends with now, so the last evening too must have begun an hour ago or more.
        Assert.All(starts.Zip(starts.Skip(1)), static pair => Assert.True(pair.Second - pair.First >= TimeSpan.FromHours(1)));
    }
}
