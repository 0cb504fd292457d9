using System.Numerics;
using Sideline;

/// <summary>The free flight that the ball is going to take from where it is, with its bounces.</summary>
public sealed class PredictPath : Component
{
    /// <summary>The last path that was computed.</summary>
    public List<TrajectoryPoint> TrajectoryPoints { get; private set; } = [];

    public List<TrajectoryPoint> CalculatePath() => throw new NotImplementedException();

    /// <summary>Computes a path from the velocity that the ball's state gives, and keeps it.</summary>
    public void CalculateAndCachePath() => throw new NotImplementedException();

    public void ClearTrajectory() => throw new NotImplementedException();

    /// <summary>Where the ball will be so many seconds from now.</summary>
    public Vector3 GetPosition(float time) => throw new NotImplementedException();

    public bool GetPositionIfCached(float _time, out Vector3 _position) => throw new NotImplementedException();

    /// <summary>Seconds until the ball is highest; 0 without a path.</summary>
    public float GetMaximumHeightTime() => throw new NotImplementedException();
}
