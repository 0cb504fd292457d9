using System.Numerics;

/// <summary>A moment of the ball's predicted flight.</summary>
/// <param name="Position">Where the ball is.</param>
/// <param name="Velocity">How it goes on from there.</param>
/// <param name="ReachTime">Seconds from the beginning of the path.</param>
/// <param name="BouncedGround">It has touched the floor by now.</param>
public readonly record struct TrajectoryPoint(Vector3 Position, Vector3 Velocity, float ReachTime, bool BouncedGround);
