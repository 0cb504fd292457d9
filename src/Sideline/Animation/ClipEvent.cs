namespace Sideline;

/// <summary>A message that a clip sends to the animator's object when it passes a moment.</summary>
/// <param name="Time">Seconds from the start of the clip.</param>
/// <param name="Message">
/// The public operation that hears it; empty for a mark that only the animation itself reads.
/// </param>
/// <param name="Argument">What the operation is told.</param>
public readonly record struct ClipEvent(float Time, string Message, string Argument);
