/*
 * Settles what kind of pass is thrown, which recorded flight the ball takes, and when and where it
 * leaves the hands. GetPassData runs the chain: SelectPassType gives type, angle and distance,
 * FindBallAnimation the flight, ReadLevel its number, SelectPassAnimation the clip, and
 * DescribePass the start. Each step needs the one before it. On the way the character's ball
 * duration and release time are written, and m_bIsMovePass may be cleared, so asking for a pass is
 * not free of effects.
 */
using System.Globalization;
using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <content>Which kind of pass it is, and how the ball flies.</content>
public partial class Pass
{
    /// <summary>The flight when no other fits.</summary>
    private const string AnyFlight = "pass_G8";

    /// <summary>How far to the right of the passer's way the receiver is, in degrees.</summary>
    public float GetReceiverAngle(System.Numerics.Vector3 receiverPosition)
        => VectorEx.Yaw(VectorEx.WorldToLocalPoint(position.YZero(), state.yaw, receiverPosition));

    /// <summary>Whether the pass is a long one. A synergy can make it an ordinary one.</summary>
    public bool isLongDistance(float distance)
    {
        if (distance <= Define.DISTANCE_LONGPASS)
        {
            return false;
        }

        CharacterHelper helper = character.helper;
        // The stack is only read here; ReduceLongPassSynergyStack is called later in the throw, so
        // the repeated questions about one pass agree. Without a stack dictionary the comparison
        // with null is false and the pass stays long.
        if (helper.synergy?.ContainsMentorBehaviour(MentorBehaviour.ID.Synergy_DontOverthrow) == true
            && helper.synergyStackDic?.GetValueOrDefault(CharacterHelper.SynergyStack.LongPassCount) >= 1)
        {
            longPassSynergyActivated = true;
            return false;
        }

        return true;
    }

    public virtual PassType SelectPassType(
        Character sender, Character receiver, out float receiverAngle, out float distance)
    {
        receiverAngle = GetReceiverAngle(receiver.position);
        distance = VectorEx.DistanceYZero(sender.position, receiver.position);
        if (charBehavID == ID.BaseballPass)
        {
            return PassType.BASEBALL;
        }

        if (isLongDistance(distance))
        {
            return PassType.OVERHEAD;
        }

        if (isPlainPass && isFoundIntercepter)
        {
            // Cleared before the clip is chosen, so that SelectPassAnimation picks a standing
            // throw.
            m_bIsMovePass = false;
            return PassType.CHEST;
        }

        // An opponent in the way is thrown over only beyond the minimum distance; nearer than
        // that, the angle alone decides. Exactly ANGLE_BOUND_PASS is still a chest pass.
        return distance > Define.DISTANCE_PASS_MINIMUM_OVERPASS && IsSomebodyInTheWay(sender, receiver)
            ? PassType.OVERHEAD
            : MathF.Abs(receiverAngle) > Define.ANGLE_BOUND_PASS ? PassType.BOUND
            : PassType.CHEST;
    }

    /// <summary>The ball's flight; a good passer's takes less time.</summary>
    public virtual string FindBallAnimation(float distance, PassType passType)
    {
        BallBehaviour.Type type = passType switch
        {
            PassType.BOUND => BallBehaviour.Type.PASS_BOUND,
            PassType.OVERHEAD => BallBehaviour.Type.PASS_OVERHEAD,
            PassType.ALLEYOOP => BallBehaviour.Type.PASS_ALLEYOOP,
            PassType.NONSTOPPASS => BallBehaviour.Type.PASS_NONSTOP,
            _ => BallBehaviour.Type.PASS_CHEST,
        };
        // At distance 12, a pass value of 10 and a growth of 0.1 look up the flight for 11.
        // Without a row nothing is taken off.
        float shortened = Math.Clamp(
            distance - (PassValue(character) * (passRow?.pass_defRangeGrowth ?? 0)),
            Define.DISTANCE_PASS_MINIMUM,
            Define.DISTANCE_PASS_MAXIMUM);
        // If even the fallback is missing, the duration is 0 and the name empty, which ReadLevel
        // reads as level 0.
        BallAnimation? flight = BallAnimation.PassBallFind(type, shortened) ?? BallAnimation.Find(AnyFlight);
        character.m_fBallDuration = flight?.duration ?? 0;
        return flight?.name ?? "";
    }

    public virtual PassData GetPassData(Character receiver)
    {
        PassType type = SelectPassType(character, receiver, out float receiverAngle, out float distance);
        string ballAnim = FindBallAnimation(distance, type);
        int level = ReadLevel(ballAnim);
        bool isTurn = false;
        bool isLongPass = isLongDistance(distance);
        string charAnim = SelectPassAnimation(type, receiverAngle, level, ref isTurn, character, isLongPass);
        // DescribePass turns the ball's start by this yaw, so it has to be the way he faces while
        // throwing.
        float lookYaw = isTurn ? VectorEx.Yaw((receiver.position - position).YZero()) : state.yaw;
        UIStatisticInfo.Text("passDistance", distance);
        PassData pass = DescribePass(charAnim, ballAnim, type, position.YZero(), lookYaw);
        return pass with { isLongPass = isLongPass, isTurn = isTurn };
    }

    /// <summary>A pass whose clip begins now at a place, facing a way. Notes when the ball leaves the hands.</summary>
    protected PassData DescribePass(
        string charAnim, string ballAnim, PassType type, System.Numerics.Vector3 place, float lookYaw)
    {
        CharacterAnimation.Event release = AnimEvent(charAnim, CharAnimEvents.ballOut)
            ?? throw new InvalidOperationException(
                $"The pass \"{charAnim}\" of {table.bodyShape} has no event ball_out.");
        // Counted from the clip's start, whereas startTime is on the clock: a release at 0.3 when
        // local time is 20 gives 0.3 here and 20.3 there.
        character.m_fBallOutTime = release.time;
        return new PassData
        {
            charAnim = charAnim,
            ballAnim = ballAnim,
            lookYaw = lookYaw,
            type = type,
            startPos = VectorEx.LocalToWorldPoint(place, lookYaw, release.ballPositionAnimSpace),
            startTime = GameTime.local + release.time,
            level = ReadLevel(ballAnim),
        };
    }

    /// <summary>
    /// The number after the first "G" in a flight's name, up to its last underscore if that comes later.
    /// </summary>
    private static int ReadLevel(string flight)
    {
        // "pass_G8" gives 8, since its last underscore comes before the number; "pass_G12_left"
        // gives 12. Without a "G" begin is 0 and the level 0, as it is when anything but digits is
        // left.
        int begin = flight.IndexOf('G', StringComparison.Ordinal) + 1;
        int end = flight.LastIndexOf('_');
        ReadOnlySpan<char> digits = begin == 0 ? "" : flight.AsSpan()[begin..(end > begin ? end : flight.Length)];
        return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out int level) ? level : 0;
    }

    /// <summary>A statistic as the formulas use it.</summary>
    private static float Value(StatSetTable.Row? row, float statistic)
        => row is null ? 0 : row.min + (statistic * row.growthPerOne);

    private protected float PassValue(Character passer) => Value(passRow, passer.stat.data.pass);

    /// <summary>
    /// Only opponents near the sender count, and one is enough; somebody close to the receiver but
    /// at shortDistance or more from the sender doesn't.
    /// </summary>
    private bool IsSomebodyInTheWay(Character sender, Character receiver)
    {
        foreach (Character opponent in Character.GetAllByTeam(sender.opponentTeam))
        {
            if (VectorEx.DistanceYZero(opponent.position, sender.position) < shortDistance
                && VectorEx.Angle2(
                    (receiver.position - sender.position).YZero(), (opponent.position - sender.position).YZero())
                    < Define.ANGLE_OVERHEAD_ENEMY)
            {
                return true;
            }
        }

        return false;
    }
}
