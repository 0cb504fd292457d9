using Sideline;

/// <summary>
/// The lobby's times and dates. A server's seconds stand for the clock of UTC+9, whatever zone the device is in.
/// </summary>
public sealed partial class TimeManager
{
    public const long ServerEPOCHTime = 1483200000;
    public const int DAYTIME = 86400;
    public const int TimeZone = 9;

    public static readonly TimeManager instance = new();

    public static CMTimeInfo skillSlotTime;
    public static CMTimeInfo ChallengTime;
    public static CMTimeInfoFactory? Timefac;

    /// <summary>Brings the countdown of the skill slot up to date and answers its seconds, rounded up.</summary>
    public int UpdateSkillSlotTimer()
    {
        skillSlotTime.Elapse();
        return (int)MathF.Ceiling(skillSlotTime.remainTime);
    }

    /// <summary>Whether a countdown has ended.</summary>
    public static bool CheckRemainTime(CMTimeInfo time) => time.CheckRemainTime();

    /// <inheritdoc cref="CheckRemainTime(CMTimeInfo)"/>
    public static bool CheckRemainTime(CMTimeInfoFactory time) => time.CheckRemainTime();

    /// <summary>Milliseconds from an hour of 1 January 1970 to now.</summary>
    public static long GetTimeByTimeZone(int timeZone)
        => (Calendar.UtcNow - new DateTime(1970, 1, 1, timeZone, 0, 0)).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>Now in milliseconds, as the server's clock counts them.</summary>
    public static long GetCurMilliseconds() => GetTimeByTimeZone(TimeZone);

    /// <summary>Now in seconds, as the server's clock counts them.</summary>
    public static long GetCurSeconds() => GetCurMilliseconds() / 1000;

    /// <summary>Now in milliseconds since 1970.</summary>
    public static long GetCurUTCMilliseconds() => GetTimeByTimeZone(0);

    /// <summary>Now in seconds since 1970.</summary>
    public static long GetCurUTCSeconds() => GetCurUTCMilliseconds() / 1000;
}
