using System.Numerics;

namespace Zanra;

/// <summary>
/// A character who is bumped or pushed gives way backward. He may still go up for a rebound or a block.
/// </summary>
public class Stepback : CharacterBehaviour
{
    private const string Clip = "stepback";

    /// <summary>The share of his speed at which he gives way.</summary>
    private const float SpeedShare = 0.4f;

    private static readonly ActionClips s_clips = new() { ByName = [Clip] };
    private static readonly ID[] s_jumps = [ID.Rebound, ID.ShotBlock];

    private static readonly ID[] s_specialMoves =
    [
        ID.PowerRebound, ID.VimorTabDunk, ID.BlockAndCatch, ID.VimorVolleyballBlocking, ID.VimorPowerBlock,
        ID.VimorExBlockAndCatch, ID.VimorChargeRebound,
    ];

    public string clipName = Clip;

    public override ID charBehavID => ID.Stepback;

    public override ActionClips clips => s_clips;

    protected override bool endsInDribble => false;

    protected override ReadOnlySpan<ID> specialMoves => s_specialMoves;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartStepback(rim.Position, isInput: true, isNoMove: false);

    public override void ProcessMultiBehaviour() => StartStepback(rim.Position, isInput: true, isNoMove: false);

    /// <summary>Steps back from a place.</summary>
    /// <param name="lookAt">The place.</param>
    /// <param name="isInput">In network play: the player keeps his controls meanwhile.</param>
    /// <param name="isNoMove">In network play: he reels on the spot.</param>
    public void StartStepback(Vector3 lookAt, bool isInput, bool isNoMove)
    {
        if (GameModeHelper.singlePlay)
        {
            SingleStartStepback(lookAt, isInput);
        }
        else
        {
            MultiStartStepback(lookAt, isInput, isNoMove);
        }
    }

    public void SingleStartStepback(Vector3 lookAt, bool isInput)
    {
        BeginStep(lookAt);
        NotifyStateChanged(false);
    }

    public void MultiStartStepback(Vector3 lookAt, bool isInput, bool isNoMove)
    {
        if (!isInput)
        {
            DisableInputForSeconds(GetAnimLength(Clip));
        }

        BeginStep(lookAt);
        character.stepsBackOnTheSpot = isNoMove;
        if (!isNoMove)
        {
            NotifyStateChanged(false);
            return;
        }

        state.velocity = Vector3.Zero;
        state.targetVelocity = Vector3.Zero;
        state.charanim = clipName;
        NotifyStateChanged(true);
        SendState();
    }

    public override void OnAnimEnd(string animState)
    {
        if (!server && character.stepsBackOnTheSpot)
        {
            return;
        }

        if (!GameModeHelper.singlePlay
            && Vector3.Distance(Transform.Position, state.targetPosition.OrZero()) < Define.MOVE_STOP_SCOPE)
        {
            character.m_bEndofStepBack = true;
            character.CharacterStop(character.m_vDest);
        }

        KeepOrRunOn();
    }

    public override void OnCircleInputChanged(bool _shootInput)
    {
        base.OnCircleInputChanged(_shootInput);
        if (_shootInput)
        {
            TryFirst(s_jumps);
        }
    }

    public override void OnBegun() => Sound.Play("crash", character);

    public override void OnVimorInput() => TrySpecialMove();

    public override void OnRectangleInput() => skill.AnswerButton(ID.Chipout);

    /// <summary>Ends the step even if the end of its clip is never told, or could not end it.</summary>
    protected override void OnFrame()
    {
        if (server && character.FindClip(state.motionstate)?.clip is { } clip
            && GameTime.local - character.m_fStartAniTime > clip.Length)
        {
            character.CharacterStop(Transform.Position);
            KeepOrRunOn();
        }
    }

    private void BeginStep(Vector3 lookAt)
    {
        Vector3 toPlace = lookAt - position;
        BeginState(position.YZero(), VectorEx.Yaw(toPlace));
        state.targetVelocity = -VectorEx.Normalize(toPlace) * (table.legacyStat?.speed ?? 0) * SpeedShare;
        state.motionstate = clipName;
        state.charanim = "";
        state.forceAnimPlay = true;
        state.targetPosition = GetMoveStopPosition();
    }
}
