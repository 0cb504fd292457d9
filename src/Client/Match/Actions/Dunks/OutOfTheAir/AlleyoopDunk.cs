using System.Numerics;

namespace Zanra;

/// <summary>
/// A big man takes a lob out of the air and throws it down. If it is out of reach he jumps beside it.
/// </summary>
public partial class AlleyoopDunk : AirCatch
{
    public const float SCALE_FAILED_VALUE = 1.3f;
    public const float SCALE_FAILED_MIN_VALUE = 1.2f;

    private const string anim = "dunk_alleyoop";

    /// <summary>What the dunk turns into when a match server has refused it.</summary>
    private const string RefusedClip = "dunk_alleyoop_fail";

    /// <summary>Metres under which a lob is too low to be dunked.</summary>
    private const float LowestBall = 2.5f;

    /// <summary>Seconds between two moments at which a dunk of a coming lob is thought through.</summary>
    private const float Glance = 0.02f;

    /// <summary>Seconds after which nobody waits any longer for a lob that never meets the rim.</summary>
    private const float LongestDescent = 1;

    private const string TooMuch = "{0} > {1}";

    private static readonly ActionClips s_clips = new()
    {
        Items =
        [
            new(anim, nameof(Type.normal)) { Events = [CharAnimEvents.ballIn, CharAnimEvents.cancel, CharAnimEvents.ballOut] },
            new("rebound", nameof(Type.failenormal)),
            new("rebound_low", nameof(Type.low)),
            new("rebound_front", nameof(Type.front)),
            new("rebound_left", nameof(Type.left)),
            new("rebound_right", nameof(Type.right)),
            new("rebound_back", nameof(Type.back)),
            new("rebound_fail", nameof(Type.fail)),
        ],
        ByName = [RefusedClip],
    };

    /// <summary>The moment at which the hands take the ball.</summary>
    public CharacterAnimation.Event? dunkAlleyoopBallInEvent;

    public Type type;

    /// <summary>Metres by which an early press of the button may overrate the reach, and the ball's nearness.</summary>
    public float reboundDistOffset;
    public float ballToCharDistOffset;

    /// <summary>The dunk, or where the ball is that he misses. The animations' categories bear these names.</summary>
    public enum Type
    {
        normal = 0,
        failenormal = 1,
        low = 2,
        front = 3,
        left = 4,
        right = 5,
        back = 6,
        fail = 7,
    }

    public override ID charBehavID => ID.AlleyoopDunk;

    public override ActionClips clips => s_clips;

    /// <summary>A dunk that began now would reach the ball.</summary>
    public bool Succees => dunkAlleyoopBallInEvent is { } catching && CheckAlleyoopDunkDist(catching.time);

    protected override string debugKey => "Alley";

    public override bool Initialize()
    {
        reboundDistOffset = Define.ALLEYOOP_DUNK_REBOUND_CHK_OFFSET;
        ballToCharDistOffset = Define.ALLEYOOP_DUNK_BALL_TO_CHAR_DIST_CHK_OFFSET;
        recalculateScale = true;
        dunkAlleyoopBallInEvent = AnimEvent(anim, CharAnimEvents.ballIn);
        return base.Initialize();
    }

    /// <summary>Lobs are for the tall players of the team that attacks, and for whoever shows the dunk in a lesson.</summary>
    public bool isHis
        => character.IsAttackTeam()
            && (character.gamePosition is Character.GamePosition.C or Character.GamePosition.PF
                || isInLesson);

    /// <summary>Who shows the dunk in a lesson may be small, and reaches the ball all the same.</summary>
    private bool isInLesson => character.charType == CharacterType.AI_TRAINING;

    public override bool isInVain => !Succees && (RunsTo(rim.Position) || IsInCorrectAreaForButtonCheck());

    public override bool CanBehaviour()
        => TrainingManager.forceSkillAutoPlaySuccess
            || (character.currentBehaviour?.charBehavID != ID.ShotBlock
                && isHis
                && gameManager.state.behaviour != GameBehaviour.ID.BallClear
                && state.behaviour != ID.AlleyoopDunk
                && ball.state is { behaviour: BallBehaviour.ID.SHOOT, goalIn: false }
                && LobTimes.Of(ball.state) is { } lob
                && GameTime.local >= lob.Catch && GameTime.local <= lob.Rim);

    /// <summary>A dunk may begin now, and would meet the lob.</summary>
    public bool CanAlleyoopDunkAI() => CanBehaviour() && Succees;

    /// <summary>The ball can be caught in so many seconds, close enough to the rim to be dunked.</summary>
    public bool CheckAlleyoopDunkDist(float ballInTime)
    {
        if (TrainingManager.forceSkillAutoPlaySuccess)
        {
            return true;
        }

        return Meets(ball.position, BallIn(ballInTime), reach);
    }

    /// <summary>
    /// Whether he can dunk a lob from where he is, once it has come down, if nobody hampers him then. A light that waited
    /// for the ball itself would leave nobody the time to press.
    /// </summary>
    public bool WillReach(LobTimes lob)
    {
        float catching = dunkAlleyoopBallInEvent?.time ?? 0;
        float last = MathF.Min(lob.Rim, lob.Catch + LongestDescent);
        for (float start = lob.Catch; start < last; start += Glance)
        {
            if (start >= GameTime.local && Meets(
                    ball.PredictPosition(start, false), ball.PredictPosition(start + catching, false), longestReach))
            {
                return true;
            }
        }

        return false;
    }

    /// <summary>The character is near enough for a press of the button to be kept until the lob arrives.</summary>
    public bool IsInCorrectAreaForButtonCheck()
        => dunkAlleyoopBallInEvent is not { } catching
            || TrainingManager.forceSkillAutoPlaySuccess
            || Reaches(ball.position, BallIn(catching.time), reach + reboundDistOffset, ballToCharDistOffset);

    /// <summary>Where the hands take the ball.</summary>
    public virtual Vector3 GetBallInPosition()
        => VectorEx.LocalToWorldPoint(
            state.position.OrZero(), state.yaw, dunkAlleyoopBallInEvent?.ballPositionAnimSpace ?? Vector3.Zero);

    public override float GetShootPercent() => UnlessShown(CalculateProbability());

    /// <summary>A refused dunk is played until its hands would close, and is then received again as a miss.</summary>
    public override bool NeedReceivePacketAgain(CharacterState state, out float delay, out bool haveReturn)
    {
        delay = 0;
        haveReturn = !state.resended && server;
        if (state.resended || state.success || state.charanim != anim
            || AnimEvent(anim, CharAnimEvents.cancel) is not { } turn)
        {
            return false;
        }

        delay = turn.time - (server ? GameTime.local - state.time : 0);
        return delay >= 0;
    }

    public override CharacterState ReconstructState(CharacterState state)
    {
        if (state is { success: false, resended: true })
        {
            state.charanim = RefusedClip;
            state.motionstate = RefusedClip;
        }

        return state;
    }

    /// <summary>Whether a jump that begins with the ball at one place catches it at another, near the rim.</summary>
    private bool Meets(Vector3 begun, Vector3 caught, float arm)
        => Reaches(begun, caught, arm + (isInLesson ? reboundDistOffset : 0), 0)
            && IsAtMost(
                VectorEx.DistanceYZero(caught, rim.Position), Define.ALLEYOOP_DUNK_DIST_FROM_BALL_TO_RIM, TooMuch)
            && Holds(IsWithinCorrectArea(), "Is within correct area? False");

    private bool Reaches(Vector3 begun, Vector3 caught, float arm, float extraDistance)
        => IsAtMost(distanceBetweenCharacterAndRim, Define.RANGE_ALLEYOOP_DUNK, TooMuch)
            && Holds(caught.Y >= LowestBall, "{0} < {1}", caught.Y, LowestBall)
            && IsAtMost(Vector3.Distance(caught, position), arm, TooMuch)
            && IsAtMost(
                VectorEx.DistanceYZero(position, begun),
                Define.ALLEYOOP_DUNK_DIST_TO_BALL + extraDistance,
                TooMuch);
}
