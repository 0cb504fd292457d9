using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The net as it is seen: rows of knots that hang below each other from the ring, swing, and give way to the ball. It
/// only shows; what the ball feels is the <see cref="NetFunnel"/>.
/// </summary>
[StepOrder(MatchStep.Cameras)]
public sealed class NetCloth : Component
{
    /// <summary>How many rows of knots there are, the first one being tied to the ring.</summary>
    public const int Rows = 7;

    /// <summary>A pull on the whole net besides gravity, in metres a second each second.</summary>
    public Vector3 externalAcceleration;

    private const float LongestStep = 1f / 120;
    private const float RowMass = 0.02f;

    /// <summary>Of a push, what moves the cords; the rest stretches them.</summary>
    private const float PushShare = 0.022f;

    private const float Cord = 420;
    private const float Hang = 45;
    private const float Damping = 8f;
    private const float Still = 0.0005f;

    /// <summary>Cords don't stretch, but a row can be thrown up.</summary>
    private const float LowestDrop = -0.05f;

    private const float HighestFlip = 0.22f;

    private readonly Row[] _rows = new Row[Rows];
    private readonly Matrix4x4[] _bones = new Matrix4x4[Rows];
    private Vector3 _ball;
    private Vector3 _push;
    private bool _isTouched;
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

    /// <summary>Has the net give way to a ball in this frame.</summary>
    /// <param name="ball">Where the ball is.</param>
    /// <param name="force">How hard it presses on the net, in newtons.</param>
    public void Feel(Vector3 ball, Vector3 force)
    {
        _ball = ball - Transform.Position;
        _push = force;
        _isTouched = _ball.Y < 2 * BallMeasures.Radius && _ball.Y > -2 * Basket.NetLength
            && (_ball.X * _ball.X) + (_ball.Z * _ball.Z) < 1;
    }

    protected override void OnLateFrame()
    {
        if (!_moves && !_isTouched && externalAcceleration == Vector3.Zero)
        {
            return;
        }

        for (float left = Time.Delta; left > 0; left -= LongestStep)
        {
            Step(MathF.Min(left, LongestStep));
        }

        (_moves, _isTouched) = (false, false);
        for (int i = 0; i < Rows; i++)
        {
            _moves |= _rows[i].Offset.LengthSquared() + _rows[i].Velocity.LengthSquared() + _rows[i].Spread > Still;
            _bones[i] = Matrix4x4.CreateScale(1 + _rows[i].Spread, 1, 1 + _rows[i].Spread)
                * Matrix4x4.CreateTranslation(_rows[i].Offset);
        }
    }

    private void Step(float seconds)
    {
        for (int i = 1; i < Rows; i++)
        {
            ref Row row = ref _rows[i];
            Vector3 above = _rows[i - 1].Offset;
            Vector3 below = i + 1 < Rows ? _rows[i + 1].Offset : row.Offset;
            float touch = _isTouched
                ? MathF.Max(0, 1 - (MathF.Abs(HeightOf(i) - _ball.Y) / (2 * BallMeasures.Radius)))
                : 0;
            row.Velocity += seconds * (externalAcceleration
                + (_push * (touch * PushShare / RowMass))
                + ((above + below - (2 * row.Offset)) * Cord)
                - (row.Offset * Hang)
                - (row.Velocity * Damping));
            row.Offset += row.Velocity * seconds;
            KeepOnCords(ref row, i);

            Spread(ref row, i, seconds);
        }
    }

    private static void KeepOnCords(ref Row row, int number)
    {
        const float WidestSwing = 0.5f;
        Vector3 kept = row.Offset with { Y = Math.Clamp(row.Offset.Y, LowestDrop, HighestFlip) };
        float widest = -HeightOf(number) * WidestSwing;
        float swing = MathF.Sqrt((kept.X * kept.X) + (kept.Z * kept.Z));
        if (swing > widest)
        {
            kept *= new Vector3(widest / swing, 1, widest / swing);
        }

        if (kept != row.Offset)
        {
            row.Offset = kept;
            row.Velocity *= 0.5f;
        }
    }

    /// <summary>The cords lie round a ball that falls through them, and come together behind it.</summary>
    private void Spread(ref Row row, int number, float seconds)
    {
        const float Closing = 9;
        float rise = HeightOf(number) + row.Offset.Y - _ball.Y;
        float around = BallMeasures.Radius * BallMeasures.Radius - (rise * rise);
        bool isInside = _isTouched
            && (_ball.X * _ball.X) + (_ball.Z * _ball.Z) < Basket.InnerRadius * Basket.InnerRadius;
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
