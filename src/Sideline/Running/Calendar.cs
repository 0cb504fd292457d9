namespace Sideline;

/// <summary>The date and the time of day. The course of the game follows <see cref="Time"/> and never this.</summary>
public static class Calendar
{
    /// <summary>Where dates come from: the system, or a fixed moment in a test.</summary>
    public static TimeProvider Source { get; set; } = TimeProvider.System;

    /// <summary>Now, in the zone of this device.</summary>
    public static DateTime Now => Source.GetLocalNow().DateTime;

    /// <summary>Now, in the zone that all others are counted from.</summary>
    public static DateTime UtcNow => Source.GetUtcNow().UtcDateTime;
}
