using System.Numerics;

namespace Sideline;

/// <summary>Smears a camera's picture toward one of its points.</summary>
/// <param name="Centre">The point that stays sharp: from 0 to 1 from the bottom left.</param>
/// <param name="Strength">How soon the smear covers the picture, away from the centre; at 1, a picture away.</param>
/// <param name="Reach">The share of the way to the centre over which a point is smeared.</param>
/// <param name="Steps">How many points along that way are mixed.</param>
public readonly record struct RadialBlur(Vector2 Centre, float Strength, float Reach, int Steps);
