namespace Zanra;

/// <summary>How a field goes from a record into its copies.</summary>
public enum Copying
{
    /// <summary>Embedded records are cloned.</summary>
    Full,

    /// <summary>A list's copy holds the same elements.</summary>
    Shared,

    /// <summary>The copy keeps what it had.</summary>
    LeftOut,
}
