namespace BackEnd;

/// <summary>A day of the game. Like a season, it begins at midnight in the time zone in which clients show dates.</summary>
/// <param name="Number">Counts from the first day of 1970.</param>
public readonly record struct Day(int Number)
{
    internal const int Length = 24 * 3600;

    /// <summary>That time zone.</summary>
    public static readonly TimeSpan Zone = TimeSpan.FromHours(9);

    /// <summary>Its first second since 1970.</summary>
    public long Start => ((long)Number * Length) - (long)Zone.TotalSeconds;

    /// <summary>Its last second.</summary>
    public long End => Start + Length - 1;

    /// <summary>Its week, which begins on a Monday.</summary>
    public int Week => (Number + 3) / 7;

    /// <summary>The number of its week's first day.</summary>
    public int FirstOfWeek => (Week * 7) - 3;

    /// <summary>The day of a second since 1970.</summary>
    public static Day At(long seconds) => new((int)((seconds + (long)Zone.TotalSeconds) / Length));
}
