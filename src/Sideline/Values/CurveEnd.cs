namespace Sideline;

/// <summary>What a curve does beyond its keys.</summary>
public enum CurveEnd
{
    /// <summary>It keeps the value of the last key.</summary>
    Hold,

    /// <summary>It begins again.</summary>
    Repeat,

    /// <summary>It runs back and forth.</summary>
    Mirror,
}
