using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>What the goals of the defence ask about a defender and his man.</summary>
internal static class Marking
{
    /// <summary>
    /// The defender is no farther from the ring than his man, and within 45 degrees of the man's way to it.
    /// </summary>
    public static bool IsGoalSide(Character defender, Character target)
        => AIControlUtil.GetRimCharacterDistance(target) >= AIControlUtil.GetRimCharacterDistance(defender)
            && AIControlUtil.Angle(AIControlUtil.ToRim(defender), AIControlUtil.ToRim(target)) <= 45;

    /// <summary>The defender stands close in front of his man, who is within five metres of the ring.</summary>
    public static bool IsForStance(Character defender)
        => AIControlUtil.GetMyTarget(defender) is { } target && IsGoalSide(defender, target)
            && AIControlUtil.GetDistance(defender, target) <= 2 && AIControlUtil.GetRimCharacterDistance(target) <= 5;

    /// <summary>Where the root, the hand and the ball will be when a steal grabs, as the thief sees it.</summary>
    public static (Vector3 Root, Vector3 Hand, Vector3 Ball)? Grab(Character thief, bool movingForward)
    {
        if (thief.AnimEvent(movingForward ? "steal_forward" : "steal", "ball_in") is not { } grab)
        {
            return null;
        }

        Vector3 ball = Ball.Current.PredictPosition(thief.state.time + grab.time, false);
        return (grab.rootPosition, grab.rootPosition + grab.ballPosition,
            VectorEx.WorldToLocalPoint(thief.state.position ?? thief.position, thief.state.yaw, ball));
    }

    /// <summary>An opponent holds or dribbles the ball.</summary>
    public static bool IsBallExposed(Character thief)
        => Ball.Current.owner
            is { state.behaviour: ID.Dribble or ID.Keep or ID.Spinmove or ID.Crossover or ID.Postup } owner
            && owner.team != thief.team;
}
