using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A shot by somebody who first has to take a flying ball out of the air.</summary>
public abstract class AirCatch : CharacterBehaviour
{
    /// <summary>The key of this action's lines in the debug overlay.</summary>
    protected virtual string debugKey => charBehavID.ToString();

    /// <summary>Metres that the character reaches for the ball with nobody in his way.</summary>
    protected float longestReach => stat.GetReboundDistance(ID.None);

    /// <summary>Metres that the character reaches for the ball; less with an opponent in his way.</summary>
    protected float reach
        => longestReach
            * (skill.GetZanraBehaviour<Rebound>()?.IsAffected(out _) == true ? Define.REBOUND_BOXOUT_PENALTY : 1);

    /// <summary>The chance that it goes in, in percent.</summary>
    public abstract float GetShootPercent();

    /// <summary>Where the ball's flight will have taken it in so many seconds.</summary>
    protected Vector3 BallIn(float seconds) => ball.PredictPosition(GameTime.local + seconds, false);

    /// <summary>Answers whether a condition holds, and tells the debug overlay why not.</summary>
    protected bool Holds(bool condition, string reason, float first = 0, float second = 0)
    {
        if (!condition && DebugUI.isOn)
        {
            DebugUI.Text(debugKey, string.Format(reason, first, second), false);
        }

        return condition;
    }

    /// <summary>As <see cref="Holds"/>, for a distance ({0} in the reason) that has a limit ({1}).</summary>
    protected bool IsAtMost(float value, float limit, string reason) => Holds(value <= limit, reason, value, limit);

    protected void RequestCatch(CharacterState record)
        => ball.SendOwnBallRequest(charID, TimeOf(record, CharAnimEvents.ballIn), charBehavID);

    /// <summary>Asks for the ball and for its dunk. A miss is loose as soon as it has left the hands.</summary>
    protected void CatchAndDunk(CharacterState record, float percent)
    {
        bool goalIn = RollGoal(percent);
        RequestCatch(record);
        if (RequestDunk(record, goalIn, percent, isLooseAtOnce: true) is { } flight)
        {
            ReportStyleShot(goalIn, flight);
        }
    }

    /// <summary>A percentage, or 100 while the skill training only shows or explains the move.</summary>
    protected static float UnlessShown(float percent)
        => training is { trainingState: not TrainingManager.State.SkillPlay } ? 100 : percent;
}
