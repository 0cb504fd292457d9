namespace Sideline;

/// <summary>What a curve does beyond its keys.</summary>
public enum CurveEnd
{
    /// <summary>The curve keeps the value of its nearest key.</summary>
    Hold,

    /// <summary>The curve begins again.</summary>
    Repeat,

    /// <summary>The curve runs back and forth.</summary>
    Mirror,
}
