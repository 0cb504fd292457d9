using System.Numerics;

namespace Zanra;

/// <summary>
/// Has a scored ball glance off the players below the ring, whom its recorded flight knows nothing of. It is a shift
/// over the floor, and only for the eye: nobody can take that ball.
/// </summary>
internal struct BodyGlance
{
    /// <summary>How near to a player's middle the ball's middle may come, in metres.</summary>
    private const float Reach = 0.45f;

    private const float HeadHeight = 2.15f;

    /// <summary>Metres a second: enough to clear the shoulders while it falls past the head.</summary>
    private const float Speed = 3;

    private const float Braking = 2;

    private Vector3 _shift;
    private Vector3 _velocity;

    /// <summary>Goes on by so many seconds, and answers the recorded place with the shift.</summary>
    public Vector3 Step(Vector3 recorded, float seconds)
    {
        Vector3 ball = recorded + _shift;
        if (ball.Y < Basket.Rim.Y - Basket.NetLength - BallMeasures.Radius)
        {
            foreach (Character player in Character.GetAll())
            {
                Vector3 away = (ball - player.position).YZero();
                float distance = away.Length();
                if (distance < Reach && ball.Y < player.position.Y + HeadHeight)
                {
                    Vector3 outward = distance < 0.02f ? Vector3.UnitX : away / distance;
                    _velocity += outward * MathF.Max(0, Speed - Vector3.Dot(_velocity, outward));
                }
            }
        }

        _shift += _velocity * seconds;
        _velocity *= MathF.Exp(-Braking * seconds);
        return recorded + _shift;
    }
}
