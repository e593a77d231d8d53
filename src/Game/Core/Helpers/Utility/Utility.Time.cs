namespace Quarnel;

/// <summary>How <see cref="Utility.ToTime"/> writes a duration: days, hours, minutes, seconds.</summary>
public enum TimeType
{
    D = 0,
    H = 1,
    M = 2,
    S = 3,
    MS = 4,
    HMS = 5,
    DH = 6,
    DHM = 7,
    DHMS = 8,
}

public static partial class Utility
{
    private const double SecondsPerDay = 86400;
    private const double SecondsPerHour = 3600;
    private const double SecondsPerMinute = 60;

    private static readonly DateTime _UnixEpoch = DateTime.UnixEpoch;

    /// <summary>Now, in seconds since 1970 (UTC): the unit of all stored times.</summary>
    public static double GetTime() => Clock.UtcSeconds;

    public static DateTime GetDateTime() => Clock.UtcNow;

    public static double ToSeconds(DateTime time) => (time - _UnixEpoch).TotalSeconds;

    public static DateTime FromSeconds(double timestamp) => _UnixEpoch.AddSeconds(timestamp);

    public static DateTime FromMilliseconds(long timestamp) => FromSeconds(timestamp / 1000.0);

    /// <summary>The beginning of a coming day (1: tomorrow).</summary>
    public static DateTime GetNextDayDateTime(int nextDay)
    {
        var now = GetDateTime();
        return now.AddDays(nextDay).AddHours(-now.Hour).AddMinutes(-now.Minute).AddSeconds(-now.Second);
    }

    public static double GetNextDayTime(int nextDay) => ToSeconds(GetNextDayDateTime(nextDay));

    public static TimeSpan GetTimeUntilNextDay() => GetNextDayDateTime(1) - GetDateTime();

    public static double AddTimeD(double time, int count) => time + (count * SecondsPerDay);

    public static double AddTimeH(double time, int count) => time + (count * SecondsPerHour);

    public static double AddTimeM(double time, int count) => time + (count * SecondsPerMinute);

    public static double AddTimeS(double time, int count) => time + count;

    public static int GetYearMonthInteger() => GetYearMonthInteger(GetDateTime());

    public static int GetYearMonthInteger(DateTime time) => (time.Year * 100) + time.Month;

    /// <summary>A number that grows from day to day; days before 2021 lie below all others.</summary>
    public static int GetDate(DateTime time) => (time.Year * (time.Year >= 2021 ? 10000 : 1000)) + (time.Month * 100) + time.Day;

    /// <summary>The rule of all daily limits: a new month always counts, else so many days of the calendar.</summary>
    public static bool HasDayPassed(double lastTime, int nextDay)
    {
        var (last, now) = (FromSeconds(lastTime), GetDateTime());
        return GetYearMonthInteger(now) > GetYearMonthInteger(last) || GetDate(now) >= GetDate(last) + nextDay;
    }

    /// <summary>The midnight from which on <see cref="HasDayPassed"/> says so.</summary>
    public static double GetDayPassedTime(double lastTime, int nextDay)
    {
        var last = FromSeconds(lastTime).Date;
        var (day, month) = (last.AddDays(nextDay), last.AddDays(1 - last.Day).AddMonths(1));
        return ToSeconds(day < month ? day : month);
    }

    public static string BeautyDateTime(double seconds) => FromSeconds(seconds).ToString("yyyy-MM-dd HH:mm:ss");

    /// <summary>"02:05", from an hour on "01:02:05".</summary>
    public static string BeautyTime(int seconds)
        => seconds < SecondsPerHour
            ? $"{seconds / 60:00}:{seconds % 60:00}"
            : $"{seconds / 3600:00}:{seconds / 60 % 60:00}:{seconds % 60:00}";

    public static string BeautyTime(TimeSpan span) => BeautyTime((int)span.TotalSeconds);

    /// <summary>Minutes, seconds and hundredths.</summary>
    public static string BeautyTime2(float seconds)
    {
        // A float holds 0.29 as a little less; as a decimal it is what the player would read.
        var exact = (decimal)seconds;
        return $"{(int)exact / 60:00}:{(int)exact % 60:00}:{(int)(exact % 1 * 100):00}";
    }

    public static string BeautyTimeMilliseconds(long milliseconds)
    {
        var span = TimeSpan.FromMilliseconds(milliseconds);
        var hundredths = span.Milliseconds / 10;
        return span.TotalHours < 1
            ? $"{span.Minutes:00}:{span.Seconds:00}.{hundredths:00}"
            : $"{(int)span.TotalHours:00}:{span.Minutes:00}:{span.Seconds:00}.{hundredths:00}";
    }

    public static string ToTime(float value, TimeType type)
    {
        var span = TimeSpan.FromSeconds(value);
        var (days, hours, minutes, seconds) = ((int)span.TotalDays, (int)span.TotalHours, (int)span.TotalMinutes, (int)span.TotalSeconds);
        return type switch
        {
            TimeType.D => $"{days}",
            TimeType.H => $"{hours}",
            TimeType.M => $"{minutes}",
            TimeType.S => $"{seconds}",
            TimeType.MS => $"{minutes:D2}:{span.Seconds:D2}",
            TimeType.HMS => $"{hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}",
            TimeType.DH => $"{days}:{span.Hours:D2}",
            TimeType.DHM => $"{days}:{span.Hours:D2}:{span.Minutes:D2}",
            TimeType.DHMS => $"{days}:{span.Hours:D2}:{span.Minutes:D2}:{span.Seconds:D2}",
            _ => "",
        };
    }

    public static string TimeSpainToTimeText(TimeSpan timer)
        => timer.TotalDays < 1 ? $"{timer.Hours:D2} : {timer.Minutes:D2}" : $"{timer.Days}D {timer.Hours:D2} : {timer.Minutes:D2}";
}
