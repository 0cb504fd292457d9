using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>Distances and angles between players, ball and ring. A "depender" is a defender.</content>
public static partial class AIControlUtil
{
    /// <summary>The distance in metres that stands for "there is nobody".</summary>
    private const float FarAway = 100;

    /// <summary>Somebody is in front of a player up to so many degrees off his way.</summary>
    internal const float FrontAngle = 30;

    public static float GetRimBallDistance() => VectorEx.DistanceYZero(Ball.Current.position, Rim);

    public static float GetRimCharacterDistance(Character character) => VectorEx.DistanceYZero(character.position, Rim);

    /// <summary>
    /// The direction from a player to the ring in degrees: 0 from the front, 180 from behind the board.
    /// </summary>
    public static float GetRimCharacterSignedAngle(Character character)
        => VectorEx.SignedAngle(Vector3.UnitZ, ToRim(character));

    public static float GetDistance(Character character, Character character2)
        => VectorEx.DistanceYZero(character.position, character2.position);

    public static float GetMinBallCharacterDistance()
    {
        float least = FarAway;
        foreach (Character character in Character.GetAll())
        {
            least = MathF.Min(least, VectorEx.DistanceYZero(character.position, Ball.Current.position));
        }

        return least;
    }

    public static void FaceToAttacker(Character character) => FaceToAttacker(character, Character.GetAttacker());

    /// <summary>
    /// Turns a defender so that the ring is at his back, as seen from the attacker. Whom a clip moves, as in a fall, goes
    /// the way on which it began: turned, he would be somewhere else at once.
    /// </summary>
    public static void FaceToAttacker(Character? defChar, Character? attChar)
    {
        if (defChar is { IsDestroyed: false, positioner.FollowsClip: false } && attChar != null)
        {
            defChar.state.yaw = VectorEx.Yaw(attChar.position - Rim);
        }
    }

    /// <summary>Turns a player who stands about and watches nobody to the ball, once it is well to his side.</summary>
    public static void WatchBall(Character character)
    {
        Vector3 way = (Ball.Current.position - character.position).YZero();
        CharacterState state = character.state;
        if (state is { behaviour: ID.CharacterMove, lookTarget: 0, giveMeTheBall: false } && !character.input.isMoving
            && GameManager.Current.isDuringGame && way.Length() > 1 && Angle(VectorEx.FromYaw(state.yaw), way) > 50)
        {
            state.yaw = VectorEx.Yaw(way);
            character.currentBehaviour?.OnMoveInputChanged(Vector3.Zero);
        }
    }

    public static float GetMinEnemyDistnace(Character character)
        => GetCloseEnemyCharacter(character) is { } nearest ? GetDistance(character, nearest) : FarAway;

    public static Character? GetCloseEnemyCharacter(Character character)
    {
        Character? nearest = null;
        float least = FarAway;
        foreach (Character other in Character.GetAll())
        {
            if (other.team != character.team && GetDistance(character, other) is float distance && distance < least)
            {
                (nearest, least) = (other, distance);
            }
        }

        return nearest;
    }

    /// <summary>The opponent who is so near to the holder of the ball that a screen would be in his way.</summary>
    public static Character? GetBallGuard()
        => Ball.Current.owner is { } holder && GetCloseEnemyCharacter(holder) is { } guard && GetDistance(holder, guard) <= 3
            ? guard
            : null;

    /// <summary>Less than so many metres of air lie between a player and an opponent.</summary>
    public static bool CheckInRangeDepender(Character character, float distance)
    {
        foreach (Character other in Character.GetAll())
        {
            if (other.team != character.team
                && GetDistance(character, other) < character.radius + other.radius + distance)
            {
                return true;
            }
        }

        return false;
    }

    public static bool IsNoMark(Character character) => !CheckInRangeDepender(character, 2);

    /// <summary>An opponent stands close by on the player's way to the ring.</summary>
    public static bool CheckFrontDepender(Character character) => IsOpponentTowardRim(character, 1.5f);

    /// <summary>An opponent is near, or on his way to the ring: the player has to work for a shot.</summary>
    public static bool IsGuarded(Character character)
        => CheckFrontDepender(character) || GetMinEnemyDistnace(character) < 3;

    /// <summary>The attacker with the ball stands right in front of this defender.</summary>
    public static bool CheckFrontBallOffender(Character character)
        => Character.GetAttacker() is { } attacker && attacker.team != character.team
            && GapAhead(character, attacker, -ToRim(character), FrontAngle) <= 1;

    /// <summary>An opponent stands squarely in the player's way, and there is room behind him.</summary>
    public static bool CanCrossOver(Character character)
    {
        float toRim = GetRimCharacterDistance(character);
        foreach (Character other in Character.GetAll())
        {
            if (toRim >= 2 && other.team != character.team && GapAhead(character, other, ToRim(character), 10) < 1.5f
                && GetRimCharacterDistance(other) + character.radius + other.radius <= toRim)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>Somebody whom the player would run into on the straight way to a point.</summary>
    public static Character? GetCloseBlockCharacter(Character character, Vector3 targetPoint)
    {
        Character? blocker = null;
        foreach (Character other in Character.GetAll())
        {
            if (other != character && FootOnWay(character.position, targetPoint, other.position) is { } foot
                && Vector3.Distance(foot, other.position) < character.radius + other.radius)
            {
                blocker = other;
            }
        }

        return blocker;
    }

    /// <summary>
    /// The attacker who is as tall in his team as this player in his own. The player's record notes him.
    /// </summary>
    public static Character? GetMyTarget(Character character)
    {
        foreach (Character attacker in Character.GetAllByAttackTeam())
        {
            if (attacker.heightIndex == character.heightIndex)
            {
                character.state.markTarget = attacker.charID;
                return attacker;
            }
        }

        return null;
    }

    /// <summary>A place is behind a player, or nearly so.</summary>
    public static bool HasBehindHim(Character character, Vector3 place)
        => Angle(VectorEx.FromYaw(character.yaw), (place - character.position).YZero()) > 80;

    /// <summary>
    /// The angle between two directions in degrees; no direction stands at a right angle to every other.
    /// </summary>
    internal static float Angle(Vector3 from, Vector3 to)
        => float.RadiansToDegrees(
            MathF.Acos(Math.Clamp(Vector3.Dot(VectorEx.Normalize(from), VectorEx.Normalize(to)), -1, 1)));

    /// <summary>The level direction from a player to the ring, one metre long.</summary>
    internal static Vector3 ToRim(Character character) => VectorEx.Normalize(Rim - character.position.YZero());

    /// <summary>
    /// How far a point is from an arm that runs level from above the root to the hand, made longer at both ends by so
    /// many metres, or shorter.
    /// </summary>
    internal static float DistanceToArm(Vector3 root, Vector3 hand, float longer, Vector3 point)
    {
        Vector3 shoulder = root with { Y = hand.Y };
        Vector3 more = VectorEx.Normalize(hand - shoulder) * longer;
        return AnimationInventory.DistanceToSegment(point, shoulder - more, hand + more);
    }

    internal static bool IsOpponentTowardRim(Character character, float gap)
    {
        Vector3 way = ToRim(character);
        foreach (Character other in Character.GetAll())
        {
            if (other.team != character.team && GapAhead(character, other, way, FrontAngle) < gap)
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>
    /// How far another player is from where he would touch this one head-on along a way; endless when he is not within
    /// so many degrees of that way.
    /// </summary>
    private static float GapAhead(Character character, Character other, Vector3 way, float angle)
    {
        Vector3 offset = (other.position - character.position).YZero();
        return Angle(offset, way) <= angle
            ? Vector3.Distance(offset, way * (character.radius + other.radius))
            : float.PositiveInfinity;
    }

    /// <summary>The point of a way that is nearest to a place; none when that is one of its ends.</summary>
    private static Vector3? FootOnWay(Vector3 start, Vector3 end, Vector3 place)
        => Sdf.SegmentFraction(place, start, end) is > 0 and < 1 and float share
            ? Vector3.Lerp(start, end, share)
            : null;
}
