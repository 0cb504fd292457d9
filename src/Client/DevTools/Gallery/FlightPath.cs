using System.Numerics;
using Sideline;
using Zanra;

/// <summary>The way that a match would draw for a recorded flight, from the hand that it was recorded with.</summary>
public sealed class FlightPath
{
    private readonly BallAnimation _flight;
    private readonly Vector3 _hand;
    private readonly Vector3 _launch;
    private readonly float _touch;

    /// <summary>Works out how the ball leaves the hand.</summary>
    public FlightPath(BallAnimation flight)
    {
        _flight = flight;
        _hand = flight.startPosition;
        if (flight.leavesOnParabola && flight.GetParabolaCollisionEvent() is { } touch)
        {
            _touch = touch.time;
            _launch = Ballistics.LaunchVelocity(_hand, flight.GetPosition(_touch), _touch);
        }
    }

    /// <summary>Seconds from the hand to the end.</summary>
    public float Duration => _flight.duration;

    /// <summary>Where the ball is at a time.</summary>
    public Vector3 PositionAt(float time)
        => time < _touch ? Ballistics.Position(_hand, _launch, time) : _flight.GetShootBallPosition(time, _hand);

    /// <summary>Puts a ball where it is at a time, and lets the net feel it.</summary>
    public void Place(Transform ball, NetCloth? net, float time)
    {
        ball.Position = PositionAt(time);
        ball.Rotation = _flight.GetShootBallRotation(time, _hand, Basket.Rim);
        net.OrNull()?.Feel(ball.Position, _flight.GetNetPush(time));
    }
}
