namespace Sideline.ContentBuilder;

/// <summary>
/// A foot nailed to the floor. X and Z are its place under the root in the middle of the contact. It may pivot on
/// its ball: Turn is its direction at the start and Pivot how much it turns until the end, in degrees.
/// </summary>
internal readonly record struct Plant(float Start, float End, float X, float Z, float Turn, float Pivot);
