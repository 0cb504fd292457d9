namespace Zanra;

/// <content>
/// When things began and ended, on the match clock unless said otherwise: the actions' delays count from here.
/// </content>
public sealed partial class Character
{
    /// <summary>When the player got the ball, in played seconds; 0 without it.</summary>
    public float ballOwnedStartTime;

    /// <summary>When the player came to a stand, in played seconds; 0 while he moves.</summary>
    public float moveStopStartTime;

    public float m_fStartAniTime;
    public float m_fOldStartAniTime;
    public string? m_StrOldAnim;
    public float m_fStartShootingTime = GameTime.local;
    public float m_fStartPassTime = GameTime.local;
    public float m_fStartPassRequestTime;
    public float m_fStartReceiveTime;
    public float m_fStartStepBackTime;
    public float m_fStartDefenceColideTime;
    public float m_fStartTollanDrillTime;
    public float m_fEndCrossOverTime;
    public float m_fEndDirveInTime;
    public float m_fEndDunkTime;
    public float m_fEndPickUpTime;
    public float m_fEndScreenTime;
    public float m_fEndStealTime;
    public float m_fLastBoxOutStartTime;
    public float m_fLastBoxOutTryTime;
    public float m_fBoxOutCollisionInterval;
    public float m_fLastCollideTime;
    public float m_fLastDefenceEventTime;

    /// <summary>Seconds into the clip at which the hands take the ball.</summary>
    public float m_fBallInTime;

    public float m_fRealBallInTime;

    /// <summary>Seconds into the clip at which the ball leaves the hands.</summary>
    public float m_fBallOutTime;

    public float m_fRealBallOutTime;

    /// <summary>How long the last pass flies.</summary>
    public float m_fBallDuration;

    public float m_receiveTime;
    public float m_shootCancelTime;
    public int nReboundTime;

    /// <summary>Played seconds since the player got the ball; 0 without it.</summary>
    public float timeSinceBallOwned => Since(ballOwnedStartTime);

    /// <summary>Played seconds since the player came to a stand; 0 while he moves.</summary>
    public float timeSinceMoveStop => Since(moveStopStartTime);

    private static float PlayedTime => (float)Sideline.Time.Played;

    private static float Since(float start) => start > 0f ? PlayedTime - start : 0f;
}
