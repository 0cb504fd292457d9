namespace Sideline;

/// <summary>How serious a line of the log is.</summary>
public enum LogLevel
{
    /// <summary>Something is worth knowing.</summary>
    Info,

    /// <summary>Odd, but handled.</summary>
    Warning,

    /// <summary>Something failed.</summary>
    Error,

    /// <summary>Something failed by an error that nobody had expected, which the line holds.</summary>
    Exception,
}
