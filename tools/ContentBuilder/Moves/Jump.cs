namespace Sideline.ContentBuilder;

/// <summary>From when to when the body is in the air.</summary>
internal readonly record struct Jump(float Start, float End);
