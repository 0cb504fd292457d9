using System.Numerics;
using Sideline;
using Zanra;

/// <summary>
/// The free flight that the ball is going to take from where it is: straight pieces of equal length that bend under
/// gravity and bounce off what they meet.
/// </summary>
public sealed class PredictPath : Component
{
    /// <summary>How many points a path has, the first one being the ball itself.</summary>
    public int SegmentCount = 20;

    /// <summary>How long a piece is, in metres.</summary>
    public float SegmentScale = 1f;

    public LayerMask CollisionLayerMask = LayerMask.All;
    public string GroundTag = "Ground";

    private RigidBody rigidbody = null!;

    /// <summary>The match time at which the kept path begins.</summary>
    private float _beginning;

    /// <summary>The last path that was computed.</summary>
    public List<TrajectoryPoint> TrajectoryPoints { get; } = [];

    /// <summary>A new path from the ball's present flight. The kept one stays.</summary>
    public List<TrajectoryPoint> CalculatePath()
    {
        List<TrajectoryPoint> path = new(SegmentCount);
        Follow(rigidbody.Velocity, path);
        return path;
    }

    /// <summary>
    /// Keeps the path that begins with the velocity of the ball's state, which the body may not have yet.
    /// </summary>
    public void CalculateAndCachePath()
        => Keep(Get<Ball>()?.state?.velocity is { } velocity ? velocity : rigidbody.Velocity);

    public void ClearTrajectory() => TrajectoryPoints.Clear();

    /// <summary>Where the ball will be so many seconds from now, by a new path, which is kept.</summary>
    public Vector3 GetPosition(float time)
    {
        Keep(rigidbody.Velocity);
        return PositionAt(time);
    }

    /// <summary>Where the kept path has the ball; false without one.</summary>
    public bool GetPositionIfCached(float _time, out Vector3 _position)
    {
        bool isKept = TrajectoryPoints.Count > 0;
        _position = isKept ? PositionAt(_time) : Vector3.Zero;
        return isKept;
    }

    /// <summary>Seconds from the beginning of the kept path to its first peak; 0 without a path.</summary>
    public float GetMaximumHeightTime()
    {
        float time = 0f;
        float height = float.MinValue;
        foreach (TrajectoryPoint point in TrajectoryPoints)
        {
            if (point.Position.Y <= height)
            {
                break;
            }

            height = point.Position.Y;
            time = point.ReachTime;
        }

        return time;
    }

    /// <summary>The match time at which the ball is at the kept path's first peak.</summary>
    public float GetPeakTime() => _beginning + GetMaximumHeightTime();

    protected override void OnCreated() => rigidbody = Get<RigidBody>()
        ?? throw new InvalidOperationException($"PredictPath: there is no rigid body on \"{Object.Path}\".");

    private void Keep(Vector3 velocity)
    {
        _beginning = GameTime.local;
        Follow(velocity, TrajectoryPoints);
    }

    private void Follow(Vector3 velocity, List<TrajectoryPoint> path)
    {
        Vector3 gravity = Physics.Gravity;
        Vector3 place = rigidbody.Transform.Position;
        float time = 0f;
        bool hasBounced = false;
        path.Clear();
        path.Add(new TrajectoryPoint(place, velocity, 0f, false));
        while (path.Count < SegmentCount)
        {
            float speed = velocity.Length();
            float step = speed > 0f ? SegmentScale / speed : 0f;
            velocity += gravity * step;
            Vector3 direction = VectorEx.Normalize(velocity);
            if (Physics.Ray(place, direction, SegmentScale, CollisionLayerMask, out RayHit hit))
            {
                hasBounced |= hit.Collider.Object.Tag == GroundTag;
                place += direction * hit.Distance;
                time += step * (hit.Distance / SegmentScale);
                velocity -= gravity * ((SegmentScale - hit.Distance) / velocity.Length());
                velocity = Vector3.Reflect(velocity, hit.Normal);
            }
            else
            {
                place += velocity * step;
                time += step;
            }

            path.Add(new TrajectoryPoint(place, velocity, time, hasBounced));
        }
    }

    private Vector3 PositionAt(float time)
    {
        int nearest = 0;
        for (int i = 1; i < TrajectoryPoints.Count; i++)
        {
            if (MathF.Abs(TrajectoryPoints[i].ReachTime - time) < MathF.Abs(TrajectoryPoints[nearest].ReachTime - time))
            {
                nearest = i;
            }
        }

        if (nearest == 0)
        {
            return TrajectoryPoints[0].Position;
        }

        bool isBefore = TrajectoryPoints[nearest].ReachTime < time;
        TrajectoryPoint from = TrajectoryPoints[isBefore ? nearest : nearest - 1];
        TrajectoryPoint to = TrajectoryPoints[isBefore ? Math.Min(nearest + 1, TrajectoryPoints.Count - 1) : nearest];
        float span = to.ReachTime - from.ReachTime;
        return span > 0f
            ? Vector3.Lerp(from.Position, to.Position, Math.Clamp((time - from.ReachTime) / span, 0f, 1f))
            : from.Position;
    }
}
