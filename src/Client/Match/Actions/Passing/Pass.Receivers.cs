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

        Character? aimedAt = passer.input.isMoving ? FindBest(passer, isAimed: true) : null;
        return aimedAt ?? FindBest(passer, isAimed: false);
    }

    /// <summary>Where a pass leaves the sender's hands.</summary>
    public static Vector3 GetStartPosition(Character sender, Character receiver, string charAnim)
    {
        string bodyShape = sender.table!.bodyShape;
        CharacterAnimation? throwing = CharacterAnimation.Find(bodyShape, charAnim)
            ?? CharacterAnimation.Find(bodyShape, "pass_chest");
        if (throwing?.FindEvent(AnimEvents.BallOut) is not { } release)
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

    /// <summary>
    /// The team-mate within so many metres who stands closest to the passer's aim. Whoever calls goes first.
    /// </summary>
    protected Character? FindReceiverByAngle(Character passer, float reach)
        => FindReceiverBy(passer, reach, limit: 360, mate => AngleOffAim(passer, mate));

    /// <summary>
    /// The team-mate within so many metres with the least score below a limit. Whoever calls goes first.
    /// </summary>
    protected Character? FindReceiverBy(Character passer, float reach, float limit, Func<Character, float> scoreOf)
    {
        Character? best = null;
        float least = limit;
        foreach (Character mate in Character.GetAllByTeam(passer.team))
        {
            bool bestCalls = best is { Known.CallsForBall: true };
            if (mate == passer || !IsReceiverInGoodCondition(mate) || (bestCalls && !mate.Known.CallsForBall)
                || VectorEx.DistanceYZero(mate.position, passer.position) > reach)
            {
                continue;
            }

            float score = scoreOf(mate);
            if (score < least || (best is not null && !bestCalls && mate.Known.CallsForBall))
            {
                best = mate;
                least = score;
            }
        }

        return best;
    }

    private static Character? TrainedReceiver()
        => trainedAction == ID.VimorPass
            && Ball.Current.owner is { } owner && owner == Character.user
                ? training?.aiController.FindAICharacterByDefaultTeam(0)
                : null;

    /// <summary>
    /// Whoever calls for the ball comes first; then the smallest angle off the aim, or the smallest distance.
    /// </summary>
    private Character? FindBest(Character passer, bool isAimed)
    {
        Character? best = null;
        float least = isAimed ? 360 : 10000;
        foreach (Character mate in Character.GetAllByTeam(passer.team))
        {
            if (mate == passer || !IsReceiverInGoodCondition(mate)
                || (best is { Known.CallsForBall: true } && !mate.Known.CallsForBall))
            {
                continue;
            }

            float distance = VectorEx.DistanceYZero(mate.position, passer.position);
            float value = isAimed ? AngleOffAim(passer, mate) : distance;
            if (value < least && !AdditionalCondition(distance))
            {
                best = mate;
                least = value;
            }
        }

        return best;
    }
}
