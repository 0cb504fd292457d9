namespace BackEnd;

/// <summary>The hours in which every match gives twice the coins and experience, and uses up nobody's doublings.</summary>
public static class DoubleHours
{
    private const int Hour = 3600;

    private static readonly Table s_hours = Table.Of("double_hours");

    public static bool Include(long second)
        => Of(Day.At(second)) is var (begin, end) && second >= begin && second < end;

    /// <summary>Their first second on a day and the one after their last; 0 if it has none.</summary>
    public static (long Begin, long End) Of(Day day) => s_hours.Find("weekday", day.Number - day.FirstOfWeek + 1) is { } row
        ? (day.Start + (row.Number("begin") * Hour), day.Start + (row.Number("end") * Hour))
        : default;
}
