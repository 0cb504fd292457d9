using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>A character is dazed by a steal or a contact, and may let go of the ball.</summary>
public sealed partial class Stun : CharacterBehaviour
{
    /// <summary>Seconds from the blow until the ball is out of the hands.</summary>
    public const float DropDelay = 0.1f;

    /// <summary>Where a dropped ball begins, seen from the feet.</summary>
    public static readonly Vector3 BALL_POSITION = new(0, 1.5f, 0);

    /// <summary>How a dropped ball pops up, in metres a second.</summary>
    public static readonly Vector3 BALL_VELOCITY = new(0, 4, 0);

    public Mode mode;

    /// <summary>Who caused the last daze.</summary>
    public Character? lookAt;

    private const float SecondsWithoutInput = 0.25f;

    private static readonly ActionClips s_clips = new()
    {
        ByName = [.. Enum.GetValues<Mode>().Select(each => new ActionClip(ClipOf(each)))],
    };

    public enum Mode
    {
        Defalut = 0,
        DribbleStuck = 1,
        StealAndCatch = 2,
        VimorPassStun = 3,
    }

    public override ID charBehavID => ID.Stun;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => lookAt != null;

    public override void ProcessSingleBehaviour() => StartStun(lookAt, true, Mode.Defalut, false);

    public override void ProcessMultiBehaviour()
    {
        // Only a cause dazes.
    }

    /// <summary>Dazes the character, with his face to whoever caused it. Without such a one nothing happens.</summary>
    public void StartStun(Character? _lookAtCharacter, bool isballDrop, Mode _mode, bool isSteal)
    {
        if (_lookAtCharacter.OrNull() is not { } causer)
        {
            return;
        }

        DisableInputForSeconds(SecondsWithoutInput);
        mode = _mode;
        lookAt = causer;
        BeginReaction(YawTo(causer.position), ClipOf(mode));
        NoteKnockedBall();
        state.success = ownsBall && mode != Mode.StealAndCatch && isballDrop
            && (server || GameModeHelper.isMatchServer);
        state.markTarget = causer.charID;
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
            state.targetPosition = GetMoveStopPosition();
            NotifyStateChanged(true);
        }
        else
        {
            AnnounceAtOnce();
        }
    }

    public override void Resolve(CharacterState record)
    {
        if (record.success)
        {
            KnockBallLoose(charBehavID, DropDelay);
        }
    }

    /// <summary>
    /// Notes how the character has been robbed, if he just has: his action of the moment reacts to it.
    /// </summary>
    public override void OnBallStateChanged(BallState ballState)
    {
        bool wasHis = ball.prevState is { } before && before.behaviour switch
        {
            BallBehaviour.ID.OWNED => before.charID == charID,
            BallBehaviour.ID.PASS => before.passReceiver == charID,
            _ => false,
        };
        bool isTaken = wasHis && Character.GetByID(ballState.charID).OrNull()?.team == character.opponentTeam;
        ID steal = isTaken ? ballState.charBehaviour : ID.None;
        character.m_Steal = steal is ID.Steal or ID.VimorDashSteal;
        character.m_StealCatch = steal == ID.StealAndCatch;
        character.m_MoveSteal = steal == ID.MoveSteal;
    }

    private static string ClipOf(Mode mode) => mode switch
    {
        Mode.DribbleStuck => "dribble_stuck",
        Mode.StealAndCatch => "steal_lost",
        Mode.VimorPassStun => "vimorpass_stun",
        _ => "stun",
    };
}
