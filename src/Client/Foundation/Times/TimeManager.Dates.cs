using System.Globalization;

/// <content>A server's seconds as dates, and back.</content>
public sealed partial class TimeManager
{
    private static readonly DateTime s_base = new(1970, 1, 1, TimeZone, 0, 0);

    /// <summary>The date of a server's seconds.</summary>
    public static DateTime GetConvertTime(long ltime) => s_base.AddTicks(ltime * TimeSpan.TicksPerSecond);

    /// <summary>The date of a server's seconds; the zone changes nothing.</summary>
    public static DateTime GetConvertTimeWithTimeZone(long ltime, int timeZone) => GetConvertTime(ltime);

    /// <summary>The server's seconds of a date.</summary>
    public static long ConvertDataTimeToLong(DateTime dt) => (dt - s_base).Ticks / TimeSpan.TicksPerSecond;

    /// <summary>A date from its parts.</summary>
    public static DateTime ConvertDateTimeToLong(int year, int month, int day, int hour, int minute, int second)
        => new(year, month, day, hour, minute, second);

    /// <summary>The short text of the date of a server's seconds.</summary>
    public static string ConvertDateToShortDateString(long ltime) => GetConvertTime(ltime).ToShortDateString();

    /// <summary>The short text of a date that is written in any way.</summary>
    public static string ConvertStringDateToShortDateString(string dateStr)
        => ConvertStringToDateTime(dateStr).ToShortDateString();

    /// <summary>The short text of a date.</summary>
    public static string ConvertDateToDType(DateTime dt) => dt.ToString("d", CultureInfo.CurrentCulture);

    /// <summary>The date that a text writes; anything else is an error.</summary>
    public static DateTime ConvertStringToDateTime(string? date)
        => DateTime.Parse(Checked(date), CultureInfo.CurrentCulture);

    /// <summary>The date and time that two texts write.</summary>
    public static DateTime ConvertToDateTime(string? date, string? time)
        => ConvertStringToDateTime($"{Checked(date)} {Checked(time)}");

    /// <summary>The server's seconds of a written date and time; midnight when there is no time.</summary>
    public static long ConvertToDateTimeFromStringType(string? date, string? time)
        => ConvertDataTimeToLong(ConvertToDateTime(date, string.IsNullOrEmpty(time) ? "00:00:00" : time));

    /// <summary>The server's seconds of a written date.</summary>
    public static long ConvertToDateFromStringType(string? date)
        => ConvertDataTimeToLong(ConvertStringToDateTime(date));

    /// <summary>A written date at an hour and a minute.</summary>
    public static DateTime ConvertStringDateToDateTime(string? date, int hour, int minute)
        => ConvertStringToDateTime($"{Checked(date)} {hour}:{minute}:00");

    /// <summary>A written date and time in another form; the empty text when there is no date or no form.</summary>
    public static string ConvertStringToDateTimeWithCommand(string? date, string? time, string? command)
        => string.IsNullOrEmpty(date) || string.IsNullOrEmpty(command)
            ? ""
            : ConvertStringToDateTime(string.IsNullOrEmpty(time) ? date : $"{date} {time}")
                .ToString(command, CultureInfo.CurrentCulture);

    /// <summary>A written date in another form; the empty text when there is no date or no form.</summary>
    public static string ConvertStringToDateTimeWithCommand(string? date, string? command)
        => ConvertStringToDateTimeWithCommand(date, "", command);

    /// <summary>The number of a weekday, from 0 for Sunday.</summary>
    public static int ConvertDayOfWeekToInt(DayOfWeek day) => (int)day;

    /// <summary>The first such weekday on or after a date, at the same time of day.</summary>
    public static DateTime GetNearstWeekDay(DateTime dt, int dayOfWeek)
        => dt.AddDays((dayOfWeek - (int)dt.DayOfWeek + 7) % 7);

    /// <summary>Whether the first date comes after the second.</summary>
    public static bool CheckEarlyDate(DateTime date1, DateTime date2) => date1 > date2;

    /// <summary>How many days lie from one date to another, both counted.</summary>
    public static int DaysBetweenTwoDate(DateTime startDate, DateTime endDate) => DaysFrom(startDate, endDate) + 1;

    /// <summary>Whether a moment lies in the daily window of any day from one date to another.</summary>
    public static bool CheckBetweenTwoTime(
        DateTime startDate, DateTime endDate, int startHour, int startMinute, int endHour, int endMinute,
        long checkTime)
    {
        long first = ConvertDataTimeToLong(startDate);
        for (int i = 0, days = DaysFrom(startDate, endDate); i <= days; i++)
        {
            long day = first + ((long)i * DAYTIME);
            if (day + (endHour * 3600) + (endMinute * 60) >= checkTime
                && day + (startHour * 3600) + (startMinute * 60) <= checkTime)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>So many days after the first date; now when that is not before the second.</summary>
    public static DateTime GetDateBetweenTwoDateTime(DateTime startDate, DateTime endDate, int index)
        => index >= 0 && index <= DaysFrom(startDate, endDate) ? startDate.AddDays(index) : Sideline.Calendar.Now;

    /// <inheritdoc cref="GetDateBetweenTwoDateTime"/>
    public static DateTime GetDateTimeBetweenTwoDateTime(string? startDateStr, string? endDateStr, int index)
        => GetDateBetweenTwoDateTime(ConvertStringToDateTime(startDateStr), ConvertStringToDateTime(endDateStr), index);

    /// <summary>Whether the second moment lies after the midnight that ends the first one's day.</summary>
    public static bool IsNextDay(long firstTime, long secondTime) => EndOfDay(firstTime) < secondTime;

    /// <summary>Whether the second moment lies after four o'clock in the night that ends the first one's day.</summary>
    public static bool IsNextDayFourClock(long firstTime, long secondTime)
        => EndOfDay(firstTime) + (4 * 3600) < secondTime;

    private static long EndOfDay(long time) => ConvertDataTimeToLong(GetConvertTime(time).Date.AddDays(1));

    private static int DaysFrom(DateTime startDate, DateTime endDate)
        => (int)Math.Round((float)(ConvertDataTimeToLong(endDate) - ConvertDataTimeToLong(startDate)) / 86400.0);

    private static string Checked(string? text)
        => string.IsNullOrEmpty(text) ? throw new ArgumentException("please check") : text;
}
