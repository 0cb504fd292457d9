using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Who gets the ball: the team-mate whom the stick points at best, or the nearest.</content>
public partial class Pass
{
    public bool IsReceiverFound(Character passer) => FindReceiver(passer) != null;

    /// <summary>Whether a team-mate has time for a pass.</summary>
    public bool IsReceiverInGoodCondition(Character receiver)
        => receiver.state.behaviour
            is not (ID.Rebound or ID.Steal or ID.ShotBlock or ID.Falldown or ID.FalldownAir or ID.Stun
            or ID.OffenceScreen or ID.VimorMovingScreen or ID.AlleyoopDunk or ID.TabDunk or ID.VimorTabDunk or ID.TipIn
            or ID.PickandRun or ID.TurnAroundIn or ID.ReactionTurnAroundInDribble or ID.PowerRebound);

    /// <summary>Whether a team-mate at this distance is out of the question.</summary>
    public virtual bool AdditionalCondition(float distance) => false;

    public virtual Character? FindReceiver(Character passer)
    {
        if (TrainedReceiver() is { } trained)
        {
            return trained;
        }

        Character? aimedAt = passer.input.isMoving ? FindBest(360, AngleOffAim) : null;
        return aimedAt ?? FindBest(10000, DistanceTo);

        Character? FindBest(float limit, Func<Character, Character, float> scoreOf) => FindReceiverBy(
            passer,
            mate => !AdditionalCondition(DistanceTo(passer, mate)),
            limit,
            mate => scoreOf(passer, mate),
            callerGoesFirst: false);
    }

    /// <summary>Where a pass leaves the sender's hands.</summary>
    public static Vector3 GetStartPosition(Character sender, Character receiver, string charAnim)
    {
        string bodyShape = sender.table!.bodyShape;
        CharacterAnimation? throwing = CharacterAnimation.Find(bodyShape, charAnim)
            ?? CharacterAnimation.Find(bodyShape, "pass_chest");
        if (throwing?.FindEvent(CharAnimEvents.ballOut) is not { } release)
        {
            return receiver.position;
        }

        float yaw = sender.state.lookTarget != 0 ? VectorEx.Yaw(receiver.position - sender.position) : sender.state.yaw;
        return VectorEx.LocalToWorldPoint(sender.position.YZero(), yaw, release.ballPositionAnimSpace);
    }

    /// <summary>Where the passer aims: along the stick, or the way he faces while it rests.</summary>
    protected static Vector3 AimOf(Character passer)
        => passer.input.isMoving ? passer.input.move : passer.Transform.Forward;

    /// <summary>How far beside a passer's aim a team-mate stands, at whatever height either of them is.</summary>
    private static float AngleOffAim(Character passer, Character mate)
        => VectorEx.Angle2(AimOf(passer), (mate.position - passer.position).YZero());

    private static float DistanceTo(Character passer, Character mate)
        => VectorEx.DistanceYZero(mate.position, passer.position);

    /// <summary>
    /// The team-mate within so many metres who stands closest to the passer's aim. Whoever calls goes first.
    /// </summary>
    protected Character? FindReceiverByAngle(Character passer, float reach)
        => FindReceiverBy(passer, mate => DistanceTo(passer, mate) <= reach, 360, mate => AngleOffAim(passer, mate));

    /// <summary>
    /// The team-mate with the least score below a limit. Who has been found and calls for the ball only gives way to
    /// another who calls.
    /// </summary>
    /// <param name="passer">Who passes.</param>
    /// <param name="isInReach">Whom he can pass to.</param>
    /// <param name="limit">The score from which on nobody is good enough.</param>
    /// <param name="scoreOf">The lower, the better placed.</param>
    /// <param name="callerGoesFirst">Who calls takes the place of one who doesn't, however badly he is placed.</param>
    protected Character? FindReceiverBy(
        Character passer, Predicate<Character> isInReach, float limit, Func<Character, float> scoreOf,
        bool callerGoesFirst = true)
    {
        Character? best = null;
        float least = limit;
        foreach (Character mate in Character.GetAllByTeam(passer.team))
        {
            bool bestCalls = best is { Known.CallsForBall: true };
            if (mate == passer || !IsReceiverInGoodCondition(mate) || (bestCalls && !mate.Known.CallsForBall)
                || !isInReach(mate))
            {
                continue;
            }

            float score = scoreOf(mate);
            if (score < least || (callerGoesFirst && best is not null && !bestCalls && mate.Known.CallsForBall))
            {
                best = mate;
                least = score;
            }
        }

        return best;
    }

    /// <summary>As <see cref="IsReceiverFound"/>, for a question that is asked in every frame.</summary>
    private bool HasReceiver()
    {
        foreach (Character mate in Character.GetAllByTeam(character.team))
        {
            if (mate != character && IsReceiverInGoodCondition(mate) && !AdditionalCondition(DistanceTo(character, mate)))
            {
                return true;
            }
        }

        return false;
    }

    private static Character? TrainedReceiver()
        => trainedAction == ID.VimorPass
            && Ball.Current.owner is { } owner && owner == Character.user
                ? training?.aiController.FindAICharacterByDefaultTeam(0)
                : null;
}
