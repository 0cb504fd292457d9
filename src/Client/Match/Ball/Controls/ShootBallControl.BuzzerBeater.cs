using Sideline;

namespace Zanra;

/// <content>The last shot of a match, in slow motion.</content>
public sealed partial class ShootBallControl
{
    /// <summary>Real time at which the slow motion began.</summary>
    public float slowMotionStartTime;

    /// <summary>Whether the ball left the hand in time, arrives when time is up, and would turn the match.</summary>
    public bool IsBuzzerBeater()
    {
        if (!GameModeHelper.decides)
        {
            return state.isLongPass;
        }

        float remaining = gameManager.state.matchRemainTime;
        if (gameManager.tutorialManager != null
            || Shooter is not { } shooter
            || CharacterAnimation.Find(shooter.table!.bodyShape, shooter.state.charanim) is not { } throwing
            || (throwing.FindEvent(AnimEvents.BallOut)?.time ?? 0) + shooter.state.time >= remaining + GameTime.local)
        {
            return false;
        }

        string arrival = state.goalIn ? BallAnimation.Event.GoalIn : BallAnimation.Event.RimCollision;
        return BallAnimation.Find(state.animation)?.FindEvent(arrival) is { } arrives
            && remaining - arrives.time <= 0
            && WouldTurnMatch();
    }

    /// <summary>Time runs normally again.</summary>
    internal static void EndSlowMotion()
    {
        Time.Scale = 1;
        gameManager.manual = false;
        gameManager.isSlowMotionEnabled = false;
        ArcadeTargetInfo.cameraMovement.OrNull()?.StopSlowMotion();
    }

    private static bool WouldTurnMatch()
    {
        int lead = gameManager.analyzer.currentOurTeamScore - gameManager.analyzer.currentOtherTeamScore;
        return lead <= 0 && lead + (state.threePoint ? 3 : 2) > 0;
    }

    private void StartSlowMotion()
    {
        gameManager.isSlowMotionEnabled = true;
        gameManager.manual = true;
        gameManager.IsBuzzerBeater = true;
        Time.Scale = Define.SLOW_MOTION_POWER;
        slowMotionStartTime = (float)Time.Real;
        ArcadeTargetInfo.cameraMovement.OrNull()?.StartSlowMotion();
    }
}
