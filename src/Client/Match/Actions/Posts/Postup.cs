using System.Numerics;
using Button = Zanra.UIControlButton.ID;

namespace Zanra;

/// <summary>
/// A dribbler backs his defender down while the guard button is held. He moves only along his line to the rim, and to
/// the rules he faces it: that his back is turned is only seen.
/// </summary>
public partial class Postup : Footwork
{
    internal const string Clip = "postup_rhand";

    /// <summary>The tangent of 60 degrees: a stick farther off the line to the rim points sideways.</summary>
    private const float SidewaysRatio = 1.732f;

    /// <summary>Seconds that the way ahead is laid for.</summary>
    private const float Horizon = 1;

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };

    public override ID charBehavID => ID.Postup;

    public override ActionClips clips => s_clips;

    /// <summary>When the post-up began, on the match clock. Steering doesn't begin it anew.</summary>
    public virtual float startTime { get; set; }

    protected override bool outlastsClip => true;

    private Vector3 toRim => VectorEx.Normalize(Stage.Current.ToRim(position));

    public override bool isOffered
        => distanceBetweenCharacterAndRim >= Define.POST_UP_DISTANCE_TO_RIM_MIN
            && distanceBetweenCharacterAndRim <= Define.POST_UP_DISTANCE_TO_RIM_MAX;

    public override bool CanBehaviour() => isOffered;

    /// <summary>Nobody passes or drives with his back to the rim; the spin out of the post lets him.</summary>
    public override ID MoveOf(Button button) => button switch
    {
        Button.CIRCLE => FirstOffered(ID.SelectHookShot),
        Button.TRIANGLE => FirstOffered(ID.Postup),
        _ => ID.None,
    };

    public override void ProcessSingleBehaviour()
    {
        startTime = GameTime.local;
        StartPostup();
    }

    public override void ProcessMultiBehaviour() => ProcessSingleBehaviour();

    /// <summary>Backs down as the stick says now.</summary>
    public void StartPostup()
    {
        character.m_bZMoveCollide = false;
        BeginPostup();

        // The speed is that of the action in the state.
        float speed = stat.GetMovementSpeed();
        Vector3 along = toRim * Vector3.Dot(moveInput.YZero(), toRim) * speed;
        state.targetVelocity = along;
        state.velocity = moveInput * speed;
        LayWay(positioner.GetPredictedPosition(position.YZero(), moveInput * speed, along, Horizon));
        character.RapidSendMovePacket("");
        NotifyStateChanged(false);
    }

    public override void OnMoveInputChanged(Vector3 _moveInput)
    {
        float along = Vector3.Dot(_moveInput, toRim);
        bool isSideways = _moveInput.LengthSquared() > 0.1f
            && MathF.Sqrt(1 - (along * along)) > MathF.Abs(along) * SidewaysRatio;
        if (!isSideways)
        {
            StartPostup();
        }
        else if (triangleInput)
        {
            Try(ID.Postspin);
        }
    }

    public override void OnCircleInputChanged(bool _shootInput)
    {
        if (_shootInput)
        {
            Try(ID.SelectHookShot);
        }
    }

    protected override void OnFrame()
    {
        if (server && !Dribble.ReactFromSteal(character) && GameTime.local > startTime + Define.POST_UP_DURATION
            && !triangleInput)
        {
            Try(ID.Dribble);
        }
    }

    private void BeginPostup()
    {
        BeginState(position, yawToRim);
        ShowClip(Clip);
        ForgetLastAction();
        FadeInAndCollide();

        // One who is stuck and steers is posting up again.
        state.behaviour = ID.Postup;
        state.actiontype = CharacterBehaviourEx.GetActionType(ID.Postup);
        state.category = "";
        state.forcedTracing = false;
        state.lookTargetPos = rim.Position;
        state.packetindex = character.packetindex;
        state.ServerStartPos = position;
        state.shootfutureposition = Vector3.Zero;
    }

    private void LayWay(Vector3 predicted)
    {
        Vector3 direction = VectorEx.Normalize((predicted - position).YZero());
        character.m_vDirection = direction;
        state.ClientDirectionVector = direction;

        float distance = VectorEx.DistanceYZero(rim.Position, predicted);
        float inner = Define.POST_UP_DISTANCE_TO_RIM_MIN;
        float outer = Define.POST_UP_DISTANCE_TO_RIM_MAX;
        Vector3 target = distance <= inner ? position - (direction * (inner - distance))
            : distance >= outer ? position + (direction * (distance - outer))
            : predicted;
        state.targetPosition = target;
        if (direction == Vector3.Zero)
        {
            character.CharacterStop(position);
            return;
        }

        Guarding.SetOut(character);
    }
}
