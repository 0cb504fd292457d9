using System.Numerics;
using Sideline;

namespace Zanra;

/// <content>Where the player is and where his steps lead; locomotion and actions share these.</content>
public sealed partial class Character
{
    /// <summary>Where the movement in progress has led so far.</summary>
    public Vector3 m_vCurPos;

    /// <summary>Where the movement in progress leads.</summary>
    public Vector3 m_vDest;

    /// <summary>The unit direction of the movement in progress, zero while standing.</summary>
    public Vector3 m_vDirection;

    /// <summary>
    /// The way that the player runs, of any length, and zero while he stands. Where this client moves everybody, no
    /// movement is laid out ahead.
    /// </summary>
    public Vector3 course => GameModeHelper.singlePlay ? state.targetVelocity.OrZero() : m_vDirection;

    public Vector3 m_vHit;

    /// <summary>What the user's stick asks for.</summary>
    public Vector3 m_vInput;

    public Vector3 m_vNewPos;
    public Vector3 m_vOldPos;
    public Vector3 m_vOldVelocity;
    public Vector3 m_vRootAniScale;

    /// <summary>Where the movement in progress began.</summary>
    public Vector3 m_vStart;

    /// <summary>A movement toward <see cref="m_vDest"/> is in progress.</summary>
    public bool m_bInter;

    /// <summary>A contact holds the player where he is.</summary>
    public bool m_bZMoveCollide;

    /// <summary>Whether the player touches somebody in this frame.</summary>
    public bool m_bOnCollide;

    /// <summary>Whether the player slides around somebody.</summary>
    public bool m_bOnColMove;

    public bool m_bOnBoundary;
    public bool m_bOnBoundaryMove;
    public bool m_bIsMoving;

    /// <summary>A replica has reached its shooting spot.</summary>
    public bool m_bShotMove;

    public bool m_yawRotation;
    public bool m_bEndofStepBack;

    /// <summary>The step-back is performed on the spot, rather than along a push.</summary>
    public bool stepsBackOnTheSpot;

    public bool m_bOnStepBack;

    /// <summary>
    /// The speed of a slide along the court's edge, 0 for his own pace, or <see cref="Define.CIRCLE_MOVE_SPEED"/> while
    /// he goes around somebody.
    /// </summary>
    public float m_fBoundMoveSpeed;

    public CharacterBehaviour.ID m_LastSendBehaviorID { get; set; }

    public uint m_uLastSendMotionstateid;
    public Vector3 m_vLastSendPos;
    public Vector3 m_vLastSendTarget;
    public float m_fLastSendMoveTime;
    public float m_fLastCharacterMoveTime;
    public float m_fRapidSendMoveTime;
    public float m_fSendColMoveTime;

    private float _radius = 0.5f;

    /// <summary>How much room the body takes, in metres; stances, screens and dashes change it for a while.</summary>
    public float radius
    {
        get => _radius;
        set => _radius = value;
    }

    public float defaultRadius { get; set; }

    public Vector3 position => Transform.Position;

    /// <summary>The facing, in degrees from the forward axis toward the right one.</summary>
    public float yaw => positioner.fCuryaw;
}
