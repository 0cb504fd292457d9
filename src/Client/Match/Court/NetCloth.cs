using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The net as it is seen: rows of knots that hang below each other from the ring, swing, and give way to the ball. It only
/// shows; what the ball feels is the <see cref="NetFunnel"/>.
/// </summary>
[StepOrder(MatchStep.Cameras)]
public sealed class NetCloth : Component
{
    /// <summary>How many rows of knots there are, the first one being tied to the ring.</summary>
    public const int Rows = 7;

    /// <summary>A pull on the whole net besides gravity, in metres a second each second.</summary>
    public Vector3 externalAcceleration;

    private const float LongestStep = 1f / 120;
    private const float BallMass = 0.62f;
    private const float RowMass = 0.02f;
    private const float Cord = 420;
    private const float Hang = 45;
    private const float Damping = 5.5f;
    private const float Still = 0.0005f;

    /// <summary>Cords don't stretch, but a row can be thrown up.</summary>
    private const float LowestDrop = -0.05f;

    private const float HighestFlip = 0.22f;

    private readonly Row[] _rows = new Row[Rows];
    private readonly Matrix4x4[] _bones = new Matrix4x4[Rows];
    private bool _moves = true;

    /// <summary>Height of a row that rests, below the ring.</summary>
    public static float HeightOf(int row) => -Basket.NetLength * row / (Rows - 1);

    /// <summary>Radius of a row that rests.</summary>
    public static float RadiusOf(int row)
    {
        float down = row / (Rows - 1f);
        return 0.232f - (0.105f * MathF.Sin(down * MathF.PI / 2)) + (0.012f * down * down);
    }

    protected override void OnCreated()
    {
        if (Get<Figure>() is { } figure)
        {
            figure.Bones = _bones;
        }
    }

    protected override void OnLateFrame()
    {
        Vector3 push = BallPush();
        if (!_moves && push == Vector3.Zero && externalAcceleration == Vector3.Zero)
        {
            return;
        }

        Vector3 ball = Ball.Instance.OrNull() is { } thing ? thing.position - Transform.Position : new Vector3(0, 10, 0);
        for (float left = Time.Delta; left > 0; left -= LongestStep)
        {
            Step(MathF.Min(left, LongestStep), ball, push);
        }

        _moves = false;
        for (int i = 0; i < Rows; i++)
        {
            _moves |= _rows[i].Offset.LengthSquared() + _rows[i].Velocity.LengthSquared() + _rows[i].Spread > Still;
            _bones[i] = Matrix4x4.CreateScale(1 + _rows[i].Spread, 1, 1 + _rows[i].Spread)
                * Matrix4x4.CreateTranslation(_rows[i].Offset);
        }
    }

    /// <summary>The force of the ball on the net: recorded with its flight, or felt by a free ball.</summary>
    private static Vector3 BallPush()
    {
        Ball ball = Ball.Instance;
        if (ball == null || ball.curControl == null)
        {
            return Vector3.Zero;
        }

        if (ball.curControl is ShootBallControl { anim: { } flight })
        {
            float time = GameTime.local - ball.state.time;
            return flight.netPushCurve is { IsEmpty: false } pushes && time >= pushes.times![0] && time <= pushes.duration
                ? pushes.Evaluate(time)
                : Vector3.Zero;
        }

        return ball.curControl is PhysicsBallControl && Stage.Instance.OrNull()?.netFunnel is { } funnel && funnel.Reaches(ball.position)
            ? -BallMass * funnel.Push
            : Vector3.Zero;
    }

    private void Step(float seconds, Vector3 ball, Vector3 push)
    {
        for (int i = 1; i < Rows; i++)
        {
            ref Row row = ref _rows[i];
            Vector3 above = _rows[i - 1].Offset;
            Vector3 below = i + 1 < Rows ? _rows[i + 1].Offset : row.Offset;
            float touch = MathF.Max(0, 1 - (MathF.Abs(HeightOf(i) - ball.Y) / (2 * BallMeasures.Radius)));
            row.Velocity += seconds * (externalAcceleration
                + (push * (touch * 0.1f / RowMass))
                + ((above + below - (2 * row.Offset)) * Cord)
                - (row.Offset * Hang)
                - (row.Velocity * Damping));
            row.Offset += row.Velocity * seconds;
            if (row.Offset.Y is < LowestDrop or > HighestFlip)
            {
                row.Offset.Y = Math.Clamp(row.Offset.Y, LowestDrop, HighestFlip);
                row.Velocity.Y = 0;
            }

            Spread(ref row, i, ball, seconds);
        }
    }

    /// <summary>The cords lie round a ball that falls through them, and come together behind it.</summary>
    private static void Spread(ref Row row, int number, Vector3 ball, float seconds)
    {
        const float Closing = 9;
        float rise = HeightOf(number) + row.Offset.Y - ball.Y;
        float around = BallMeasures.Radius * BallMeasures.Radius - (rise * rise);
        bool isInside = (ball.X * ball.X) + (ball.Z * ball.Z) < Basket.InnerRadius * Basket.InnerRadius;
        float needed = isInside && around > 0 ? (MathF.Sqrt(around) / RadiusOf(number)) - 1 : 0;
        row.Spread = MathF.Max(MathF.Max(needed, 0), row.Spread * MathF.Exp(-Closing * seconds));
    }

    private struct Row
    {
        public Vector3 Offset;
        public Vector3 Velocity;

        /// <summary>How much wider than at rest, as a share.</summary>
        public float Spread;
    }
}
