using Sideline;

namespace Zanra;

/// <content>The last shot of a match, in slow motion.</content>
public sealed partial class ShootBallControl
{
    /// <summary>Played time at which the slow motion began.</summary>
    public float slowMotionStartTime;

    /// <summary>Whether the ball left the hand in time, arrives when time is up, and would turn the match.</summary>
    public bool IsBuzzerBeater()
    {
        if (!GameModeHelper.singlePlay)
        {
            return state.isLongPass;
        }

        float remaining = gameManager.state.matchRemainTime;
        if (gameManager.tutorialManager != null
            || Shooter is not { } shooter
            || CharacterAnimation.Find(shooter.table!.bodyShape, shooter.state.charanim) is not { } throwing
            || (throwing.FindEvent(CharAnimEvents.ballOut)?.time ?? 0) + shooter.state.time >= remaining + GameTime.local)
        {
            return false;
        }

        return BeatsBuzzer(state, shooter, gameManager.state, remaining);
    }

    /// <summary>
    /// Whether a shot that leaves with so many seconds left arrives after them, and would take the lead from the other team.
    /// </summary>
    internal static bool BeatsBuzzer(BallState shot, Character shooter, GameState match, float remaining)
    {
        int lead = match.scores[shooter.team] - match.scores[shooter.opponentTeam];
        string arrival = shot.goalIn ? BallAnimation.Event.GoalIn : BallAnimation.Event.RimCollision;
        return !shot.IsLob() && BallAnimation.Find(shot.animation)?.FindEvent(arrival) is { } arrives
            && remaining - arrives.time <= 0
            && lead <= 0 && lead + (shot.threePoint ? 3 : 2) > 0;
    }

    /// <summary>Time runs normally again.</summary>
    internal static void EndSlowMotion()
    {
        Time.Scale = 1;
        gameManager.manual = false;
        gameManager.isSlowMotionEnabled = false;
        ArcadeTargetInfo.cameraMovement?.StopSlowMotion();
    }

    private void StartSlowMotion()
    {
        gameManager.isSlowMotionEnabled = true;
        gameManager.manual = true;
        gameManager.IsBuzzerBeater = true;
        Time.Scale = Define.SLOW_MOTION_POWER;
        slowMotionStartTime = (float)Time.Played;
        ArcadeTargetInfo.cameraMovement?.StartSlowMotion();
    }
}
