namespace Sideline;

/// <summary>How this device reaches others.</summary>
public enum Reach
{
    /// <summary>Not at all.</summary>
    None,

    /// <summary>Over a mobile network, where every byte may cost something.</summary>
    Mobile,

    /// <summary>Over a local network.</summary>
    Local,
}
