namespace Sideline;

/// <summary>How serious a line of the log is.</summary>
public enum LogLevel
{
    /// <summary>Worth knowing.</summary>
    Info,

    /// <summary>Odd, but handled.</summary>
    Warning,

    /// <summary>Failed.</summary>
    Error,
}
