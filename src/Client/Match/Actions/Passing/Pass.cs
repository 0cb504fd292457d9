using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// The ball holder's pass, and what all passes share: who receives, which kind of pass it is, how the passer throws and
/// how the ball flies, whether an opponent gets a hand on it, and whether it is a nice one.
/// </summary>
public partial class Pass : CharacterBehaviour
{
    public const float NICE_PASS_MIN_DIST = 3;
    public const float NICE_PASS_MAX_DIST = 8;

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        ByName =
        [
            "pass_chest", "pass_left", "pass_right", "pass_back", "pass_back_left", "pass_back_right",
            "pass_short", "pass_short_left", "pass_short_right",
            "pass_nolook_chest", "pass_nolook_chest_left", "pass_nolook_chest_right",
            "pass_arm_back", "pass_arm_back_left", "pass_arm_back_right",
            "passrun_chest", "passrun_chest_left", "passrun_chest_right",
            "passrun_back", "passrun_back_left", "passrun_back_right",
            "pass_overhead",
        ],
    };

    /// <summary>The pass is thrown on the run.</summary>
    public bool m_bIsMovePass;

    /// <summary>The opponent who will get a hand on the pass, 0 for none, and how he does it.</summary>
    public uint InterCepterID;
    public ID IntercepterBehavID;
    public bool isFoundIntercepter;

    /// <summary>Actions that no pass on the run comes out of.</summary>
    public ID[] forceStopBehaviours = [ID.ThreePointFreeThrow, ID.VimorForceAlleyoopDunk];

    public bool interceptResistPassActivated;
    public Mode mode;

    /// <summary>How close to the passer an opponent forces the ball over his head.</summary>
    public float shortDistance = 4;

    /// <summary>A synergy has made an ordinary pass of a long one, and is to be paid for.</summary>
    public bool longPassSynergyActivated;

    public enum Mode
    {
        None = 0,
        Pass = 1,
        PassCancel = 2,
        BaseballPass = 3,
    }

    public override ID charBehavID => ID.Pass;

    public override ActionClips clips => s_clips;

    public StatSetTable.Row? passRow => StatSetTable.pass;

    public StatSetTable.Row? stealRow => StatSetTable.steal;

    public StatSetTable.Row? jumpRow => StatSetTable.jump;

    /// <summary>Where the passer's state begins.</summary>
    public virtual Vector3 characterStatePosition => position.YZero();

    public virtual Vec3? characterStateRootAnimScale => null;

    private bool isPlainPass => charBehavID == ID.Pass;

    public override bool Initialize()
    {
        longPassSynergyActivated = false;
        return base.Initialize();
    }

    /// <summary>Where the stick aims a pass, no other is tried.</summary>
    public override bool isOffered
        => isPlainPass && character.input.isMoving && skill.GetZanraBehaviour(ID.DirectPass) is { } aimed
            ? aimed.isOffered
            : HasReceiver();

    public override bool CanBehaviour()
    {
        if (gameManager.isSettingUp
            || !ownsBall
            || state.behaviour is ID.Shoot or ID.TollanDrill or ID.JumpShotSide or ID.BackstepJumpShot
                or ID.JumpShotQuick
                or ID.Layup or ID.AlleyoopDunk or ID.QuickNearShot or ID.Receive
            || !CheckNextBallState())
        {
            return false;
        }

        character.m_fStartPassTime = GameTime.local;
        return state.behaviour is ID.Dribble or ID.Keep or ID.Stuck or ID.Dunk or ID.Rebound or ID.ThreePointFreeThrow
                or ID.OverdribbleAndDunk or ID.VimorForceAlleyoopDunk or ID.Postspin
            && Character.GetAllByTeam(character.team).Count > 1;
    }

    public override void ProcessSingleBehaviour() => PassOrGiveWay();

    public override void ProcessMultiBehaviour() => PassOrGiveWay();

    public override void OnCancelation()
    {
        if (server && ownsBall)
        {
            Messenger.Send(Message.Channel.BALL_SERVER, new PassCancelReq { charID = charID });
        }
    }

    public override void OnAnimEnd(string animState)
    {
        if (server)
        {
            Try(ID.CharacterMove);
            return;
        }

        RunOnWithBall("Move");
    }

    /// <summary>Nobody is about to steal the ball or knock it loose.</summary>
    public bool CheckNextBallState()
        => ball.nextState is not { } next
            || (next.reservedCharBehaviour is not (ID.StealAndCatch or ID.Steal)
                && next.behaviour != BallBehaviour.ID.PHYSICS);

    /// <summary>A plain pass over a long way becomes a baseball pass, for who has learned that.</summary>
    private void PassOrGiveWay()
    {
        bool mayGiveWay = isPlainPass && state.behaviour != ID.VimorForceAlleyoopDunk;
        if (!mayGiveWay || !Try(ID.BaseballPass))
        {
            StartPass(FindReceiver(character));
        }
    }
}
