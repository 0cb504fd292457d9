using System.Globalization;

/// <content>Seconds that are left, as texts.</content>
public sealed partial class TimeManager
{
    private const int Month = 2592000;

    /// <summary>The two largest units, down to seconds.</summary>
    public static string GetShortHMMTimeString(int remainTime)
        => remainTime == 0 ? ""
        : IsLong(remainTime) ? TwoUnits(remainTime, "TIME3", " ")
        : Minutes(remainTime) == 0 ? Unit(remainTime, "TIME4", " ")
        : Unit(Minutes(remainTime), "TIME3", " ") + UnitOrNone(remainTime % 60, "TIME4", " ");

    /// <summary>The two largest units, down to minutes.</summary>
    public static string GetShortHMMTime2String(int remainTime) => IsLong(remainTime)
        ? TwoUnits(remainTime, "TIME3", " ")
        : UnitOrNone(Minutes(remainTime), "TIME3", " ");

    /// <summary>The largest unit, up to months.</summary>
    public static string GetShortTime(int remainTime)
        => Math.Abs((long)remainTime) >= Month ? Unit(remainTime / Month, "TIME0") : GetShortTime2(remainTime);

    /// <summary>The largest unit, up to days.</summary>
    public static string GetShortTime2(int remainTime)
        => Days(remainTime) != 0 ? Unit(Days(remainTime), "TIME1")
        : Hours(remainTime) != 0 ? Unit(Hours(remainTime), "TIME2")
        : Minutes(remainTime) != 0 ? Unit(Minutes(remainTime), "TIME3")
        : Unit(remainTime, "TIME4");

    /// <summary>The largest unit from minutes to months.</summary>
    public static string GetSingleTime(int remain)
        => remain < 1 ? ""
        : remain >= Month ? Unit(remain / Month, "TIME0")
        : remain >= 3600 ? GetShortTime2(remain)
        : Unit(remain / 60, "TIME3");

    /// <summary>Days and hours, or hours and minutes, or minutes.</summary>
    public static string GetRemainTime(int remainTime)
    {
        const string Hour = "时 ";
        return remainTime == 0 ? ""
            : Days(remainTime) != 0
            ? Unit(Days(remainTime), "TIME1", " ") + (Hours(remainTime) != 0 ? Hours(remainTime) + Hour : "")
            : Hours(remainTime) != 0 ? Hours(remainTime) + Hour + UnitOrNone(Minutes(remainTime), "TIME3", " ")
            : remainTime < 0 ? ""
            : Unit(Math.Max(1, Minutes(remainTime)), "TIME3");
    }

    /// <summary>The two largest units, a single minute at least.</summary>
    public static string GetNewRemainTime(int remainTime)
        => remainTime == 0 ? ""
        : IsLong(remainTime) ? TwoUnits(remainTime, "TIME6", "")
        : Unit(Minutes(remainTime) != 0 ? Minutes(remainTime) : 1, "TIME6");

    /// <inheritdoc cref="GetNewRemainTime"/>
    public static string GetNewReminTime2(long remainTime) => GetNewRemainTime(unchecked((int)remainTime));

    /// <inheritdoc cref="GetNewRemainTime"/>
    public static string StringSkinTime(int remainTime)
        => remainTime < 1 ? ""
        : IsLong(remainTime) ? TwoUnits(remainTime, "TIME3", "")
        : Unit(Math.Max(1, Minutes(remainTime)), "TIME3");

    /// <summary>Minutes and seconds as a clock shows them, with hours once there are any.</summary>
    public static string GetHMSTimeMode(int remainTime) => remainTime < 3600
        ? Clock(Minutes(remainTime), remainTime % 60)
        : GetHMSTimeMode2(remainTime);

    /// <summary>Hours, minutes and seconds as a clock shows them.</summary>
    public static string GetHMSTimeMode2(int remainTime)
        => Clock(remainTime / 3600, Minutes(remainTime), remainTime % 60);

    /// <summary>Hours and minutes as a clock shows them.</summary>
    public static string GetHMSTimeMode3(int remainTime) => Clock(remainTime / 3600, Minutes(remainTime));

    /// <summary>Days, hours and minutes in a sentence; whole months are left out.</summary>
    public static string GetDoubleShortTime(int remainTime)
    {
        int rest = remainTime % Month;
        return remainTime < 1
            ? ""
            : string.Format(Localization.Localize("GameTime4"), Days(rest), Hours(rest), Minutes(rest));
    }

    /// <summary>Hours, minutes and seconds in a sentence.</summary>
    public static string GetConvertStyleTime(int remainTime)
        => string.Format(Localization.Localize("GameTime6"), remainTime / 3600, Minutes(remainTime), remainTime % 60);

    private static int Days(int seconds) => seconds / DAYTIME;

    private static int Hours(int seconds) => seconds % DAYTIME / 3600;

    private static int Minutes(int seconds) => seconds % 3600 / 60;

    private static bool IsLong(int seconds) => Days(seconds) != 0 || Hours(seconds) != 0;

    /// <summary>Days and hours, or hours and minutes.</summary>
    private static string TwoUnits(int seconds, string minuteKey, string space) => Days(seconds) != 0
        ? Unit(Days(seconds), "TIME1", space) + UnitOrNone(Hours(seconds), "TIME2", space)
        : Unit(Hours(seconds), "TIME2", space) + UnitOrNone(Minutes(seconds), minuteKey, space);

    private static string Unit(int number, string key, string space = "")
        => number.ToString(CultureInfo.InvariantCulture) + Localization.Localize(key) + space;

    private static string UnitOrNone(int number, string key, string space)
        => number == 0 ? "" : Unit(number, key, space);

    private static string Clock(params int[] numbers)
        => string.Join(':', numbers.Select(number => number.ToString("00", CultureInfo.InvariantCulture)));
}
