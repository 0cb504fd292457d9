using System.Numerics;
using Sideline;
using Button = Zanra.UIControlButton.ID;

namespace Zanra;

/// <summary>
/// While a shot is in the air, a player near the rim makes himself wide and keeps his opponents behind him. Every
/// change of the stick begins the stance anew.
/// </summary>
public class Boxout : CharacterBehaviour
{
    private const string Clip = "boxout";

    /// <summary>Metres from the rim within which one may box out.</summary>
    internal const float Range = 4;

    /// <summary>Closer to the rim than so many metres he no longer turns to it.</summary>
    private const float UnderRim = 0.5f;

    /// <summary>The share of their clip by which two players who lean on each other may be out of step.</summary>
    private const float StepTolerance = 0.1f;

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };

    /// <summary>When the running box-out began; 0 without one.</summary>
    public float m_fBoxOutKeepTime;

    public string motionstate = Clip;

    public override ID charBehavID => ID.Boxout;

    public override ActionClips clips => s_clips;

    protected override bool outlastsClip => true;

    /// <summary>A box-out that could not begin now does not go on either.</summary>
    public override bool CanBehaviour()
    {
        if (CanBoxout())
        {
            return true;
        }

        ExitBoxout(ball.state);
        return false;
    }

    public override bool isOffered => CanBoxout();

    public override ID MoveOf(Button button) => button switch
    {
        Button.CIRCLE => FirstOffered(CharacterMove.Jumps),
        Button.TRIANGLE => FirstOffered(ID.Boxout),
        _ => ID.None,
    };

    public bool CanBoxout()
        => (GameModeHelper.isNotMainMode || gameManager.state.behaviour == GameBehaviour.ID.Playing)
            && !isSteppingBack
            && character.currentBehaviour?.charBehavID is not (ID.Rebound or ID.ShotBlock)
            && distanceBetweenCharacterAndRim <= Range
            && ball.state.behaviour == BallBehaviour.ID.SHOOT
            && !ball.state.animation.Contains("jumpball", StringComparison.Ordinal);

    public override void ProcessSingleBehaviour() => StartBoxout();

    public override void ProcessMultiBehaviour() => StartMultiBoxout();

    public virtual void StartBoxout()
    {
        BeginStance(position.YZero());
        NotifyStateChanged(false);
    }

    public virtual void StartMultiBoxout()
    {
        character.m_bZMoveCollide = false;
        BeginStance(position);
        Vector3 velocity = state.targetVelocity.OrZero();
        state.velocity = velocity;
        state.packetindex = character.packetindex;
        if (Guarding.HeadFor(character, positioner.GetPredictedPosition(position, velocity, velocity, 1)))
        {
            Guarding.SetOut(character);
        }
        else
        {
            state.targetPosition = position;
            character.CharacterStopNow();
        }

        if (character.m_fBoundMoveSpeed <= Define.CIRCLE_MOVE_SPEED)
        {
            character.m_fBoundMoveSpeed = 0;
        }

        NotifyStateChanged(false);
    }

    public void ExitBoxout(BallState ballState)
    {
        if (state.behaviour == ID.Boxout && server)
        {
            m_fBoxOutKeepTime = 0;
            bool isHis = ballState.behaviour == BallBehaviour.ID.OWNED && ballState.charID == charID;
            Try(isHis ? ID.Dribble : ID.CharacterMove);
        }
    }

    public override bool CheckColliderState(Character collider)
        => collider.state.behaviour is ID.CharacterMove or ID.Boxout or ID.StuckBoxOut or ID.Defstance
            or ID.AutoDefstance or ID.Stuck or ID.VimorMovingScreen;

    public override float PushChance(Character other) => BoxOutChance(other);

    public override bool GetCollisionMove(
        CharacterPosition positioner, Vector3 targetPos, Character collider, bool predictOnly, ref Vector3 move)
        => BoxOutCollisionMove(positioner, targetPos, collider, predictOnly, ref move);

    /// <summary>The one behind falls into step with the one in front.</summary>
    public override bool OnCharacterPushed(Character other, Vector3 offset)
    {
        Animator body = animator.animator;
        if (animator.IsEqualCurrentStateMotionstate(Clip) && !body.IsInTransition()
            && CharacterBehaviourEx.GetActionType(other.state.behaviour) == CharacterState.ActionType.Defence
            && VectorEx.DistanceYZero(other.position, rim.Position) < distanceBetweenCharacterAndRim)
        {
            float beat = other.animator.animator.CurrentState().NormalizedTime;
            if (MathF.Abs(body.CurrentState().NormalizedTime - beat) > StepTolerance)
            {
                body.Play(Clip, 0, beat);
            }
        }

        return true;
    }

    public override void OnBallStateChanged(BallState ballState)
    {
        if (ballState.behaviour == BallBehaviour.ID.OWNED)
        {
            ExitBoxout(ballState);
        }
    }

    public override void OnGameStateChanged(GameState gameState)
    {
        if (gameState.behaviour == GameBehaviour.ID.GoalIn)
        {
            ExitBoxout(ball.state);
        }
    }

    public override void OnMoveInputChanged(Vector3 _moveInput)
    {
        if (GameModeHelper.singlePlay || GameModeHelper.isNotMainMode)
        {
            StartBoxout();
        }
        else if (CanBoxout())
        {
            StartMultiBoxout();
        }
    }

    protected override void OnFrame()
    {
        bool isLetGo = GameTime.now - m_fBoxOutKeepTime >= Define.BOXOUT_KEEPTIME && !triangleInput;
        if (server
            && (CharacterMove.CircleInputTransition(character, gameManager, ball)
                || Try(isLetGo ? ID.CharacterMove : ID.Pickup)))
        {
            return;
        }

        if (distanceBetweenCharacterAndRim > UnderRim)
        {
            state.yaw = yawToRim;
        }
    }

    protected override void OnDisabled() => m_fBoxOutKeepTime = 0;

    /// <summary>Shows that scripts reach what is private.</summary>
    private static int TestStaticNonPublicAccess() => 456;

    /// <inheritdoc cref="TestStaticNonPublicAccess"/>
    private int TestNonPublicAccess() => 123;

    private void BeginStance(Vector3 place)
    {
        if (m_fBoxOutKeepTime == 0)
        {
            m_fBoxOutKeepTime = GameTime.local;
        }

        BeginState(place, yawToRim);
        state.targetVelocity = moveInput * stat.GetMovementSpeed();
        state.motionstate = motionstate;
        state.charanim = "";
        state.forceAnimPlay = false;
    }
}
