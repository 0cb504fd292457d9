using System.Numerics;

namespace Sideline.ContentBuilder;

/// <summary>
/// Hands and ball of a move. With one hand the ball follows the palm; with two hands the ball has its own keys
/// and the hands follow it; a bounce connects the palm at its start, the floor, and the palm at its end.
/// </summary>
internal sealed class BallSolver(HumanSkeleton skeleton, Move move, RootPath root, BodySolver body)
{
    private const float ReachBefore = 0.12f;
    private const float LetGoAfter = 0.10f;
    private const float FloorTouch = 0.46f;
    private const float RoundingSlack = 0.001f;

    private static readonly float[] s_ballInFront = [0, 1.1f, 0.35f];
    private static readonly float[] s_looseFingers = [12];

    private readonly ArmSolver _arms = new(skeleton);
    private readonly Dictionary<(float, BallGrip), Vector3> _ballCache = [];

    public void Solve(MovePose pose, float time)
    {
        (BallHold? hold, float start) = FindHold(time);
        (BallGrip grip, float strength) = FindTwoHandGrip(time);
        (Vector3 left, Vector3 right) = SolveHands(pose, time, grip, strength);

        pose.ControlsBall = hold is not null;
        if (hold is not { } current)
        {
            pose.Ball = FindFreeBall(time);
        }
        else if (current.Bounces)
        {
            pose.Ball = Bounce(current, start, time);
        }
        else
        {
            pose.Ball = Choose(current.Grip, left, right);
            pose.BallMiss = current.Grip == BallGrip.BothSides ? (left - right).Length() / 2 : 0;
        }
    }

    /// <summary>
    /// The ball stays in the hands even when it is keyed out of their reach: short arms must not make it float.
    /// </summary>
    private static Vector3 Choose(BallGrip grip, Vector3 left, Vector3 right) => grip switch
    {
        BallGrip.Left or BallGrip.ShootingLeft => left,
        BallGrip.Right or BallGrip.ShootingRight => right,
        _ => (left + right) / 2,
    };

    /// <summary>Where the ball is if a grip holds it at some other time of the move.</summary>
    private Vector3 BallIn(BallGrip grip, float time)
    {
        if (!_ballCache.TryGetValue((time, grip), out Vector3 ball))
        {
            float strength = grip > BallGrip.Right ? 1 : 0;
            (Vector3 left, Vector3 right) = SolveHands(body.Solve(time), time, grip, strength);
            ball = Choose(grip, left, right);
            _ballCache[(time, grip)] = ball;
        }

        return ball;
    }

    private (BallHold? Hold, float Start) FindHold(float time)
    {
        (BallHold?, float) found = (null, 0);
        foreach ((BallHold hold, float start) in HoldsAround())
        {
            if (time >= start && time <= start + hold.End - hold.Start + RoundingSlack)
            {
                found = (hold, start);
            }
        }

        return found;
    }

    /// <summary>The hands reach for the ball shortly before they hold it and let go softly after.</summary>
    private (BallGrip Grip, float Strength) FindTwoHandGrip(float time)
    {
        (BallGrip Grip, float Strength) best = (Grip: BallGrip.BothSides, Strength: 0f);
        foreach ((BallHold hold, float start) in HoldsAround())
        {
            if (!hold.UsesBothHands)
            {
                continue;
            }

            float end = start + hold.End - hold.Start;
            bool neverLetsGo = end >= move.Length - 1e-3f;
            float strength = Sdf.SmoothStep(start - ReachBefore, start, time)
                * (neverLetsGo ? 1 : Sdf.SmoothStep(end + LetGoAfter, end, time));
            if (strength > best.Strength)
            {
                best = (hold.Grip, strength);
            }
        }

        return best;
    }

    /// <summary>In a loop, also the holds of the round before and after.</summary>
    private IEnumerable<(BallHold Hold, float Start)> HoldsAround()
    {
        foreach (BallHold hold in move.BallHolds)
        {
            if (move.Loops)
            {
                yield return (hold, hold.Start - move.Length);
                yield return (hold, hold.Start + move.Length);
            }

            yield return (hold, hold.Start);
        }
    }

    /// <returns>Where a ball in the left and in the right hand would be.</returns>
    private (Vector3 Left, Vector3 Right) SolveHands(MovePose pose, float time, BallGrip grip, float strength)
    {
        Vector3 ball = KeyedBall(time);
        return (
            SolveHand(pose, leftHand: true, time, grip, strength, ball),
            SolveHand(pose, leftHand: false, time, grip, strength, ball));
    }

    private Vector3 KeyedBall(float time) => ToWorld(time, body.Values(Channel.Ball, time, s_ballInFront));

    private Vector3 ToWorld(float time, float[] values)
    {
        Vector3 local = new Vector3(values[0], values[1], values[2]) * skeleton.Scale;
        return root.At(time).ToWorld(local) + Vector3.UnitY * root.LiftAt(time);
    }

    private Vector3 SolveHand(
        MovePose pose, bool leftHand, float time, BallGrip grip, float gripStrength, Vector3 heldBall)
    {
        float side = leftHand ? -1 : 1;
        float[] hanging = [side * 0.28f, 0.92f, 0.08f, -side, 0, -0.2f, 0, -1, 0.25f];
        float[] v = body.Values(leftHand ? Channel.LHand : Channel.RHand, time, hanging);
        Quaternion facing = root.At(time).Rotation;
        HandGoal goal = new(
            ToWorld(time, v),
            Vector3.Transform(new Vector3(v[3], v[4], v[5]), facing),
            Vector3.Transform(new Vector3(v[6], v[7], v[8]), facing));
        if (gripStrength > 0)
        {
            goal = goal.BlendTo(GripBall(grip, leftHand, heldBall, facing), gripStrength);
        }

        goal = goal with { Facing = Vector3.Normalize(goal.Facing) };
        float curl = body.Values(Channel.Grip, time, s_looseFingers)[0];
        return _arms.Solve(pose, leftHand, goal, curl) + goal.Facing * Ball.FromPalm;
    }

    /// <summary>Which side of the ball a hand lies on, and where its fingers point.</summary>
    private static HandGoal GripBall(BallGrip grip, bool leftHand, Vector3 ball, Quaternion facing)
    {
        float side = leftHand ? -1 : 1;
        bool shoots = grip == (leftHand ? BallGrip.ShootingLeft : BallGrip.ShootingRight);
        (Vector3 spot, Vector3 fingers) = grip == BallGrip.BothSides
            ? (new Vector3(0.93f, -0.18f, -0.32f), new Vector3(-0.15f, 0.35f, 0.9f))
            : shoots
                ? (new Vector3(0.12f, -0.62f, -0.78f), new Vector3(0, 0.78f, -0.62f)) // behind and below
                : (new Vector3(0.94f, 0.05f, -0.18f), new Vector3(0, 1, 0.15f)); // guides at the side
        spot.X *= side;
        fingers.X *= side;
        Vector3 outward = Vector3.Transform(Vector3.Normalize(spot), facing);
        return new HandGoal(ball + outward * Ball.FromPalm, -outward, Vector3.Transform(fingers, facing));
    }

    /// <summary>Pushed down hard, coming back slower.</summary>
    private Vector3 Bounce(BallHold hold, float start, float time)
    {
        float length = hold.End - hold.Start;
        Vector3 from = BallIn(hold.Grip, start);
        Vector3 to = BallIn(hold.Next, start + length);
        float progress = (time - start) / length;
        Vector3 ball = Vector3.Lerp(from, to, progress);
        if (progress < FloorTouch)
        {
            float down = progress / FloorTouch;
            ball.Y = float.Lerp(from.Y, Ball.Radius, 0.72f * down + 0.28f * down * down);
        }
        else
        {
            float up = 1 - (progress - FloorTouch) / (1 - FloorTouch);
            ball.Y = float.Lerp(Ball.Radius, to.Y, 1 - up * up);
        }

        return ball;
    }

    /// <summary>Between two holds the ball follows its keys, out of the one grip and into the other.</summary>
    private Vector3 Toss(BallHold from, BallHold to, float time)
        => KeyedBall(time) + Vector3.Lerp(
            BallIn(from.Next, from.End) - KeyedBall(from.End),
            BallIn(to.Grip, to.Start) - KeyedBall(to.Start),
            (time - from.End) / (to.Start - from.End));

    /// <summary>
    /// A ball yet to be caught waits where the hands will meet it, which is where the game has to send it. After a
    /// release it flies on, for film strips only: in the game, physics takes over at the event "ball_out".
    /// </summary>
    private Vector3 FindFreeBall(float time)
    {
        const float Moment = 0.02f;
        if (move.BallHolds.Count == 0)
        {
            return default;
        }

        int last = move.BallHolds.FindLastIndex(hold => hold.End < time);
        if (last < 0)
        {
            return BallIn(move.BallHolds[0].Grip, move.BallHolds[0].Start);
        }

        (BallGrip grip, float end) = (move.BallHolds[last].Next, move.BallHolds[last].End);
        if (move.BallHolds.FindIndex(hold => hold.Start > time) is >= 0 and int next)
        {
            return Toss(move.BallHolds[last], move.BallHolds[next], time);
        }

        Vector3 start = BallIn(grip, end);
        Vector3 velocity = (start - BallIn(grip, end - Moment)) / Moment;
        if (grip is BallGrip.ShootingRight or BallGrip.ShootingLeft)
        {
            Vector3 shot = Vector3.Transform(new Vector3(0, 5.6f, 3.6f), root.At(time).Rotation);
            velocity = new Vector3(velocity.X, 0, velocity.Z) * 0.6f + shot;
        }

        float seconds = time - end;
        Vector3 ball = start + velocity * seconds - Vector3.UnitY * (9.81f / 2 * seconds * seconds);
        ball.Y = MathF.Max(ball.Y, Ball.Radius);
        return ball;
    }
}
