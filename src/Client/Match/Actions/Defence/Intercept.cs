using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// A defender knocks a pass down. That he does was decided when it was thrown: this action only carries it out.
/// </summary>
public class Intercept : CharacterBehaviour
{
    internal const string Clip = "intercept";

    private const string WaitingClip = "receive_wait";
    private const float _interceptRadius = 1;

    internal static readonly ActionClips Clips = new()
    {
        ByName = [new(Clip) { Events = [CharAnimEvents.ballIn] }, WaitingClip],
    };

    /// <summary>How far an interception that a match server decides has come.</summary>
    public Mode mode;

    public string selectedAnim = Clip;

    /// <summary>Where the ball will be when the hand meets it.</summary>
    public Vector3 interceptBallPos;

    /// <summary>Seconds from the start until the hand goes out, and until all is over.</summary>
    public float interceptStartTime;
    public float interceptEndTime;

    public float elapsedTime;

    public enum Mode
    {
        None = 0,
        Wait = 1,
        Intecept = 2,
        End = 3,
    }

    /// <summary>How far from a pass's way a defender reaches, in metres.</summary>
    public static float interceptRadius => _interceptRadius;

    public override ID charBehavID => ID.Intercept;

    public override ActionClips clips => Clips;

    /// <summary>What follows an interception that a match server decides.</summary>
    public virtual ID endBehavID => ID.CharacterMove;

    /// <summary>The moment at which the hand meets the ball.</summary>
    public CharacterAnimation.Event? selectedEvent => AnimEvent(selectedAnim, CharAnimEvents.ballIn);

    private float secondsToBall => selectedEvent?.time ?? 0;

    public override bool Initialize()
    {
        InitializeSkillCooldown();
        return base.Initialize();
    }

    public virtual void InitializeSkillCooldown()
        => skill.cooldownTime?.InitializeStructs(Define.INTERCEPT_COOLDOWN_TIME_INDEX);

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => SingleStartIntercept();

    public override void ProcessMultiBehaviour() => StartIntercept();

    /// <summary>
    /// Takes the ball out of the air. A match server calls this when it has granted the pass, as it does for a catch.
    /// </summary>
    public override void Resolve(CharacterState record)
    {
        float time = GameTime.local + secondsToBall;
        interceptBallPos = ball.PredictPosition(time, false);
        SendBallRequest(time, interceptBallPos);
    }

    public virtual void SendBallRequest(float time, Vector3 ballPosWorld)
        => ball.SendPhysicsBallRequest(charID, time, charBehavID, ballPosWorld, Vector3.Zero);

    /// <summary>Where the hand meets the ball.</summary>
    public Vector3 GetBallInPosition()
        => VectorEx.LocalToWorldPoint(position, YawTo(interceptBallPos), selectedEvent?.ballPosition ?? Vector3.Zero);

    public void SingleStartIntercept()
    {
        Resolve(state);
        BeginFacingBall(selectedAnim);
        state.lookTargetPos = interceptBallPos;
        NotifyStateChanged(false);
    }

    public void StartIntercept()
    {
        float flight = ball.state.duration;
        mode = Mode.Wait;
        interceptStartTime = flight - secondsToBall;
        interceptEndTime = GetAnimLength(selectedAnim) is > 0 and float length ? length : flight;

        // The prediction ends in this player's hand, which meanwhile reaches for where the ball comes from.
        interceptBallPos = ball.position;
        interceptBallPos = ball.PredictPosition(GameTime.local + flight, false);
        BeginFacingBall(WaitingClip);
        state.targetPosition = position.YZero();
        character.CharacterStopNow();
        NotifyStateChanged(true);
        if (server)
        {
            character.SendStopPacket();
        }
    }

    protected override void OnEnabled() => elapsedTime = 0;

    protected override void OnFrame()
    {
        elapsedTime += Time.Delta;
        switch (mode)
        {
            case Mode.Wait when elapsedTime > interceptStartTime:
                ShowClip(selectedAnim);
                animator.OnCharacterStateChanged(state);
                mode = Mode.Intecept;
                break;
            case Mode.Intecept when elapsedTime > interceptEndTime:
                mode = Mode.End;
                break;
            case Mode.End:
                mode = Mode.None;
                _ = server && Try(endBehavID);
                break;
        }
    }

    private void BeginFacingBall(string pose)
    {
        BeginClip(position.YZero(), YawTo(ball.position), pose);
        state.charanim = "";
    }
}
