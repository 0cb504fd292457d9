using System.Numerics;

namespace Zanra;

/// <summary>After the match everybody shows how it went for his team. The stick still moves him.</summary>
public sealed partial class ResultMove : CharacterBehaviour
{
    private const string Won = "win_stand";
    private const string Drawn = "draw";
    private const string Lost = "LoseMove";

    private static readonly ActionClips s_clips = new() { ByName = [Won, Drawn, Lost] };

    public override ID charBehavID => ID.ResultMove;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour() => true;

    public override void ProcessSingleBehaviour() => StartMove();

    public override void ProcessMultiBehaviour() => StartMove();

    public override void OnMoveInputChanged(Vector3 _moveInput)
    {
        if (server)
        {
            StartMove();
        }
    }

    public void StartMove()
    {
        if (GameModeHelper.singlePlay)
        {
            SingleStartMove();
        }
        else
        {
            MultiStartMove();
        }
    }

    public void SingleStartMove()
    {
        if (server)
        {
            BeginPose();
            NotifyStateChanged(false);
        }
    }

    /// <summary>
    /// Poses the other clients' players too: the result ends the connection, so no record of theirs comes.
    /// </summary>
    public void MultiStartMove()
    {
        BeginPose();
        AnnounceAtOnce();
    }

    private void BeginPose()
    {
        BeginState(position.YZero(), moveInput.LengthSquared() > 0 ? VectorEx.Yaw(moveInput) : character.yaw);
        state.targetVelocity = moveInput * stat.GetMovementSpeed();
        state.charanim = "";
        state.forceAnimPlay = false;
        state.motionstate = ScoreOf(character.team).CompareTo(ScoreOf(character.opponentTeam)) switch
        {
            > 0 => Won,
            0 => Drawn,
            _ => Lost,
        };
    }

    private int ScoreOf(int team) => gameManager.state.scores.ElementAtOrDefault(team);
}
