namespace Sideline;

/// <summary>One property that a tween moves.</summary>
/// <param name="Property">Its name, in any letter case.</param>
/// <param name="Value">
/// Where it goes; for a rotation also angles in degrees, for a position also a <see cref="TweenRoute"/>.
/// </param>
/// <param name="IsRelative">Whether the value counts from where the property stands.</param>
public readonly record struct TweenTarget(string Property, object Value, bool IsRelative = false);
