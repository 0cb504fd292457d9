using Newtonsoft.Json.Linq;
using Sideline;

/// <summary>The hours of the day in which every match gives twice the coins and experience.</summary>
public static class DoubleHours
{
    [OfAccount]
    private static long s_begin;

    [OfAccount]
    private static long s_end;

    public static bool AreNow => Now >= s_begin && Now < s_end;

    /// <summary>They are still to come today.</summary>
    public static bool AreAhead => Now < s_begin;

    /// <summary>The player's time of day at which they begin; empty on a day without any.</summary>
    public static string Begin => TimeOf(s_begin);

    private static long Now => UsersDataManager.now_dt;

    /// <summary>Says in a sentence when they are; nothing when there are none today any more.</summary>
    public static string Describe() => AreNow || AreAhead
        ? string.Format(Localization.Localize(AreNow ? "DOUBLE_HOURS_NOW" : "DOUBLE_HOURS_AHEAD"), Begin, TimeOf(s_end))
        : "";

    internal static void Read(JToken detail)
        => (s_begin, s_end) = (detail.Long("double_hours_begin", s_begin), detail.Long("double_hours_end", s_end));

    /// <summary>By the player's own clock: the game's may be hours away from it.</summary>
    private static string TimeOf(long second) => second == 0 ? "" : TimeZoneInfo
        .ConvertTime(DateTimeOffset.FromUnixTimeSeconds(second), Calendar.Source.LocalTimeZone)
        .ToString("HH:mm", System.Globalization.CultureInfo.InvariantCulture);
}
