/*
 * Defends the ring against the user, and decides for each dunk whether to block it. While the user
 * has the ball, Defend either places the helper before the ring or hands over to MeetDunk, which
 * waits for the right moment. The user's state event counts the dunks in attempt, and state
 * remembers that the current one has been dealt with.
 */
using System.Numerics;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>Guards the ring before a dunking user, blocks in time, and gives the ball back.</summary>
public class TenacityTrainingAI(ID behaviour) : TrainingAI(behaviour)
{
    private const string BlockClip = "block_forward";

    /// <summary>Metres before the ring, on the user's side.</summary>
    protected float distanceToRim = 1.1f;

    /// <summary>Which dunks he blocks: each if 0, else each so-manieth.</summary>
    protected uint chance;

    /// <summary>
    /// Counts over the whole drill and is not reset between dunks, so the rhythm set by chance
    /// carries on.
    /// </summary>
    private uint attempt;
    private State state;

    public enum State
    {
        None = 0,
        CharacterMove = 1,
        ShotBlock = 2,
        Keep = 3,
    }

    protected override bool joinsUser => false;

    public override bool Initialize(
        TrainingAIController AIController, TrainingBehaviour traininigBehaviour, int aiIndex)
    {
        user.stateChangedDelegate += OnCharacterStateChanged;
        return base.Initialize(AIController, traininigBehaviour, aiIndex);
    }

    public override void OnExit()
    {
        // The user outlives the drill; without this he would go on calling a dismissed helper.
        user.stateChangedDelegate -= OnCharacterStateChanged;
        base.OnExit();
    }

    public void OnCharacterStateChanged(CharacterState previousState)
        => attempt += CharacterBehaviourEx.IsAction(user.state.behaviour, CharacterState.ActionType.Dunk) ? 1u : 0;

    public override void Update()
    {
        if (hasBall)
        {
            state = State.None;
        }
        else if (ball.IsOwner(user.charID))
        {
            Defend();
        }
    }

    /// <summary>Stands between the user and the ring.</summary>
    public void MoveTo()
    {
        Vector3 ring = Stage.Current.rim.Position.YZero();
        GoTo(ring + (VectorEx.Normalize(user.position.YZero() - ring) * distanceToRim));
    }

    private static bool IsBlocking(Character player)
        => CharacterBehaviourEx.IsAction(player.state.behaviour, CharacterState.ActionType.Block);

    private void Defend()
    {
        if (CharacterBehaviourEx.IsAction(user.state.behaviour, CharacterState.ActionType.Dunk))
        {
            MeetDunk();
            return;
        }

        // The dunk is over: he goes home, and state returns to None only when his block has ended,
        // which frees him for the next dunk.
        if (state != State.None)
        {
            state = IsBlocking(character) ? state : State.None;
            GoTo(startPosition);
            return;
        }

        float distance = VectorEx.DistanceYZero(user.position, Stage.Current.rim.Position);
        // Neither right under the basket nor beyond the longest dunk range does he take up his
        // post.
        if (isIdle && distance > Define.UNDER_BASKET_DUNK_RANGE && distance <= Define.RANGE_FAR_DUNK)
        {
            MoveTo();
        }
    }

    /// <summary>Jumps so that his hands are there when the dunk can be blocked, or lets this one through.</summary>
    private void MeetDunk()
    {
        // For a dunk begun at 10.0 that can be blocked from 0.6, with hands in place 0.25 into the
        // block clip, he jumps from 10.35 on. Without the dunk's data or the clip's event he does
        // nothing.
        if (state != State.None || IsBlocking(character)
            || ShootDataTable.Find_name(user.state.charanim ?? "") is not { } dunk
            || character.AnimEvent(BlockClip, CharAnimEvents.ballIn) is not { } hands
            || GameTime.local < user.state.time + dunk.block_enableStart - hands.time)
        {
            return;
        }

        // With chance 2, attempt 1 leaves a remainder of 1 and passes, and attempt 2 leaves 0 and
        // is blocked. Testing for 0 first avoids a division by zero.
        if (chance != 0 && attempt % chance != 0)
        {
            state = State.CharacterMove;
            GoTo(startPosition);
        }
        else if (Force(ID.ShotBlock))
        {
            state = State.ShotBlock;
        }
    }
}

/// <summary>Blocks every second dive at the ring.</summary>
public sealed class VimorDivingDunkAI : TenacityTrainingAI
{
    public VimorDivingDunkAI(ID behaviour)
        : base(behaviour)
        => (chance, distanceToRim) = (2, 1.05f);
}
