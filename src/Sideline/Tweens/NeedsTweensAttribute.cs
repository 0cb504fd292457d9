namespace Sideline;

/// <summary>
/// Names the tweens that a component restarts. A template with such a component must declare each of them exactly once,
/// as a <see cref="NamedTween"/>.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class NeedsTweensAttribute(params string[] ids) : Attribute
{
    /// <summary>Their ids.</summary>
    public IReadOnlyList<string> Ids => ids;
}
