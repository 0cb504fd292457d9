/*
 * Keeps the ball's latest places and turns them into the points of the ribbon. While a trail is
 * on, a late frame first records the object's position and then builds all points anew; the order
 * matters, as shaping needs the two places that the first recording adds.
 */
using System.Numerics;
using Sideline;

/// <content>The ball's way as a few places, and the smooth curve through them.</content>
public sealed partial class InGameBallTrail
{
    private const float Crease = 0.3f;

    /// <summary>Metres that the ball covers before another place is kept.</summary>
    public float MinControlPointDistance = 0.1f;

    public int MaxControlPoints = 15;
    public int PointsBetweenControlPoints = 4;

    private readonly List<ControlPoint> _controlPoints = [];
    private Vector3 _lastPosition;
    private float _distanceMoved;
    private float _lifeTime;

    /// <summary>A point of a cubic curve whose handles pull as hard as the crease says; 0.5 is the usual one.</summary>
    public static Vector3 GetPointAlongCurve(
        Vector3 curveStart, Vector3 startHandle, Vector3 curveEnd, Vector3 endHandle, float t, float crease)
    {
        float u = 1 - t;
        Vector4 weights = new(
            (1 - crease) * u * u * u, crease * 3 * u * u * t, crease * 3 * u * t * t, (1 - crease) * t * t * t);
        // Dividing by the sum makes the weights add up to 1. At t = 0.5 a crease of 0.3 gives the
        // handles 0.225 of 0.4, about 56 %, where 0.5 gives them 75 %.
        return ((curveStart * weights.X) + (startHandle * weights.Y) + (endHandle * weights.Z) + (curveEnd * weights.W))
            / Vector4.Sum(weights);
    }

    public void AddControlPoint(Vector3 position)
    {
        // A curve needs two places, so a smaller limit counts as 2.
        if (_controlPoints.Count >= Math.Max(MaxControlPoints, 2))
        {
            _controlPoints.RemoveAt(0);
        }

        _controlPoints.Add(new ControlPoint(position, Time.Now));
    }

    protected override void OnLateFrame()
    {
        if (m_ReloadCSVData)
        {
            Reload();
        }
        else if (Emit)
        {
            Record(Transform.Position);
            Shape();
        }
    }

    /// <summary>
    /// Normalizing a zero vector would give NaN, so the handle then falls on its point.
    /// </summary>
    private static Vector3 Handle(Vector3 point, Vector3 way, float length)
        => way == Vector3.Zero ? point : point + (Vector3.Normalize(way) * length);

    private void Forget()
    {
        _controlPoints.Clear();
        Points.Clear();
    }

    private void Record(Vector3 position)
    {
        // The first place is added twice: one marks the start, the other follows the ball.
        if (_controlPoints.Count == 0)
        {
            (_lastPosition, _distanceMoved) = (position, 0);
            AddControlPoint(position);
            AddControlPoint(position);
        }

        _distanceMoved += Vector3.Distance(_lastPosition, position);
        _lastPosition = position;
        // The newest place moves along, with its old time, until the way is long enough: at a
        // minimum of 0.1, steps of 0.04 add a place on the third. Testing for 0 keeps a resting
        // ball from adding places when the minimum is 0.
        if (_distanceMoved == 0 || _distanceMoved < MinControlPointDistance)
        {
            _controlPoints[^1] = _controlPoints[^1] with { p = position };
        }
        else
        {
            AddControlPoint(position);
            _distanceMoved = 0;
        }
    }

    /// <summary>Lays the ribbon along that part of the way which is younger than the trail's life.</summary>
    private void Shape()
    {
        Points.Clear();
        int last = _controlPoints.Count - 1;
        for (int i = 0; i < last; i++)
        {
            (ControlPoint from, ControlPoint to) = (_controlPoints[i], _controlPoints[i + 1]);
            float reach = Vector3.Distance(from.p, to.p) / 2;
            // Handles lie parallel to the line between both neighbours, so that the pieces join
            // without a kink.
            Vector3 startHandle = Handle(from.p, to.p - _controlPoints[Math.Max(i - 1, 0)].p, reach);
            Vector3 endHandle = Handle(to.p, from.p - _controlPoints[Math.Min(i + 2, last)].p, reach);
            for (int j = 0; j <= PointsBetweenControlPoints; j++)
            {
                // Leaves out 1, where the next piece begins: 4 points between give 0, 0.2, 0.4,
                // 0.6 and 0.8.
                float t = j / (PointsBetweenControlPoints + 1f);
                if (Time.Now - double.Lerp(from.time, to.time, t) <= _lifeTime)
                {
                    Points.Add(GetPointAlongCurve(from.p, startHandle, to.p, endHandle, t, Crease));
                }
            }
        }

        Points.Add(_controlPoints[last].p);
    }

    /// <summary>Where the ball was, and when.</summary>
    private readonly record struct ControlPoint(Vector3 p, double time);
}
