/*
 * Turns durations into short localized texts. The overloads that take seconds only wrap them in a
 * TimeSpan, and TimeLeft first subtracts the present time from a moment given in seconds. Each
 * formatter tests the units from the largest down and stops at the first that fits, so the order
 * of the tests matters.
 */
namespace Quarnel;

public static partial class Utility
{
    private const int LastHourRoundedDown = 11;

    /// <summary>Only the largest unit, begun ones counted: "3 h". Whole days don't count.</summary>
    public static string TimeLeft(double timeUntil)
    {
        // Hours is the part from 0 to 23, not the total: 2 h 10 min gives 3, and 25 h gives 2.
        var left = FromSeconds(timeUntil) - GetDateTime();
        if (left.Hours >= 1)
            return LocalizationManager.L("timeleft_h", left.Hours + 1);
        return left.Minutes >= 1
            ? LocalizationManager.L("timeleft_m", left.Minutes + 1)
            : LocalizationManager.L("timeleft_s", left.Seconds + 1);
    }

    public static string ToPrettyFormat(int seconds) => ToPrettyFormat(TimeSpan.FromSeconds(seconds), showDigits: false);

    /// <summary>A duration in its largest unit, in words.</summary>
    public static string ToPrettyFormat(TimeSpan span, bool showDigits)
    {
        if (span.TotalDays >= 1)
        {
            // Days round at noon: 1 day 11 h stays 1, while 1 day 12 h gets 12 more hours and
            // becomes 2.
            var days = (span.Hours > LastHourRoundedDown ? span + TimeSpan.FromHours(12) : span).Days;
            return $"{days} {Counted("Time_Day", days)}";
        }
        if (span.TotalMinutes < 1)
            return LocalizationManager.L("Time_JustNow");
        if (span.TotalHours < 1)
            return $"{span.Minutes} {Counted("Time_Minute", span.Minutes)} ";
        // 90 minutes give 1.5 with digits and 1 without.
        var hours = showDigits ? $"{span.Hours + (span.Minutes / 60f):n1}" : $"{span.Hours}";
        return $"{hours} {Counted("Time_Hour", span.Hours)} ";
    }

    public static string ToPrettyFormatAgo(int seconds) => ToPrettyFormatAgo(TimeSpan.FromSeconds(seconds));

    /// <summary>How long ago something was, in its largest unit.</summary>
    public static string ToPrettyFormatAgo(TimeSpan span)
    {
        if (span.TotalDays >= 1)
            return $"{span.Days}{Counted("TimeAgo_Day", span.Days)}";
        if (span.TotalMinutes < 1)
            return LocalizationManager.L("TimeAgo_JustNow");
        return span.TotalHours < 1
            ? $"{span.Minutes}{Counted("TimeAgo_Minute", span.Minutes)} "
            : $"{span.Hours}{Counted("TimeAgo_Hour", span.Hours)} ";
    }

    public static string ToTimeLeftFormat(int seconds) => ToTimeLeftFormat(TimeSpan.FromSeconds(seconds));

    /// <summary>Hours and minutes, from a day on the days. Empty when the time is up.</summary>
    public static string ToTimeLeftFormat(TimeSpan span)
    {
        if (span <= TimeSpan.Zero)
            return "";
        // The added 90 seconds keep the clock from showing 00:00 while time is left: 1 second
        // gives 00:01. From 23:58:30 on, the text changes to days.
        span += TimeSpan.FromSeconds(90);
        return span.TotalDays < 1
            ? LocalizationManager.L("TimeLeft_F", $"{span.Hours:D2}:{span.Minutes:D2}")
            : LocalizationManager.L("DayLeft_F", (int)Math.Round(span.TotalHours / 24));
    }

    /// <summary>
    /// Each key needs a second text under the same key with "s"; zero takes that one too.
    /// </summary>
    private static string Counted(string key, int count) => LocalizationManager.L(count == 1 ? key : key + "s");
}
