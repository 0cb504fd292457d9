using PassType = Zanra.BallBehaviour.PassType;

namespace Zanra;

/// <summary>A shooter goes up and lobs the ball to a team-mate. With the stick held he dashes off on landing.</summary>
public class JumpShotFakePass : ShotEndingPass
{
    /// <summary>Seconds without input when the authority has refused the pass.</summary>
    private const float RefusalLock = 0.1f;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        ByName = [.. Enum.GetValues<Direction4.Side>().Select(side => new ActionClip(ClipOf(side)))],
    };

    /// <summary>The clip of the last start.</summary>
    public string anim = "";

    public override ID charBehavID => ID.JumpShotFakePass;

    public override ActionClips clips => s_clips;

    protected override PassType passType => PassType.OVERHEAD;

    protected override string flightEnding => "_lob";

    public override bool CanBehaviour()
    {
        if (skill.GetZanraBehaviour<Shoot>() == null
            || distanceBetweenCharacterAndRim <= Define.JUMP_SHOT_PASS_RIM_DISTANCE)
        {
            return false;
        }

        receiver = FindReceiver(character);
        return receiver != null;
    }

    public override void ProcessSingleBehaviour() => StartPass();

    public override void ProcessMultiBehaviour() => StartPass();

    public override void OnActionFail(CharacterState state) => DisableInputForSeconds(RefusalLock);

    public override void OnAnimEnd(string animState)
    {
        if (server)
        {
            StartDash();
        }
    }

    public override Character? FindReceiver(Character passer)
        => FindReceiverByAngle(passer, Define.JUMP_SHOT_PASS_RECEIVER_DISTANCE);

    public override PassData GetPassData(Character receiver)
        => DescribePass(anim, FindBallAnimation(0, passType), passType, position.YZero(), yawToRim);

    public string SelectAnimation(Character? target)
        => target == null
            ? ""
            : ClipOf(Direction4.DirSide(Stage.Current.ToRim(position), (target.position - position).YZero()));

    public void StartDash() => _ = (!ownsBall && Try(ID.Dash)) || KeepOrRunOn();

    public void StartPass()
    {
        if (!server || receiver == null)
        {
            return;
        }

        skill.GetZanraBehaviour<Shoot>()?.OnCancelation();
        anim = SelectAnimation(receiver);
        BeginOutOfShot(receiver);
        state.collision = false;
        character.CharacterStopNow();
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
            NotifyStateChanged(false);
            return;
        }

        Praise(state, receiver);
        character.m_fRealBallOutTime = character.m_fBallOutTime + GameTime.local;
        character.m_fStartPassTime = GameTime.local;
        AnnounceAtOnce();
        HandControlOver(receiver);
    }

    /// <summary>Queues the pass as the ball's next state without asking its authority. For scripts.</summary>
    public virtual void SetFackePassBallState(PassData passData, Character receiver)
    {
        if (!CheckNextBallState())
        {
            return;
        }

        BallState flight = ball.state;
        flight.behaviour = BallBehaviour.ID.PASS;
        flight.charID = charID;
        flight.animation = passData.ballAnim;
        flight.charanim = "";
        flight.charBehaviour = charBehavID;
        flight.reservedCharBehaviour = ID.Receive;
        flight.duration = character.m_fBallDuration;
        flight.position = passData.startPos;
        flight.isLongPass = passData.isLongPass;
        flight.passReceiver = receiver.charID;
        flight.time = character.m_fBallOutTime + GameTime.local;
        flight.passType = passData.type;
        flight.passLevel = (uint)passData.level;
        flight.reservedtime = character.m_fBallOutTime;
        flight.nicePass = false;
        ball.InsertNextBallState(flight);
        HandControlOver(receiver);
    }

    private static string ClipOf(Direction4.Side side) => $"pass_fakepass_{side}";
}
