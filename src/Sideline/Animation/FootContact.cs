namespace Sideline;

/// <summary>From when to when one foot (0 left, 1 right) stands on the floor.</summary>
public readonly record struct FootContact(int Foot, float Start, float End);
