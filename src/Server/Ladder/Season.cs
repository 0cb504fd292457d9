namespace BackEnd;

/// <summary>A quarter of a year. The next begins as it ends, so there always is one.</summary>
/// <param name="Id">Counts from 1, which began with the year 2026.</param>
public readonly record struct Season(int Id)
{
    private const int Months = 3;

    private static readonly DateTimeOffset s_first = new(2026, 1, 1, 0, 0, 0, Day.Zone);

    /// <summary>Its first millisecond since 1970.</summary>
    public long Start => s_first.AddMonths((Id - 1) * Months).ToUnixTimeMilliseconds();

    /// <summary>Its last millisecond since 1970.</summary>
    public long End => new Season(Id + 1).Start - 1;

    /// <summary>The season of a second since 1970.</summary>
    public static Season At(long seconds)
    {
        DateTimeOffset day = DateTimeOffset.FromUnixTimeSeconds(seconds).ToOffset(s_first.Offset);
        return new(((day.Year - s_first.Year) * 12 / Months) + ((day.Month - 1) / Months) + 1);
    }
}
