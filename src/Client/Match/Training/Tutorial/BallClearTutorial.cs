using System.Collections;
using System.Numerics;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The helper shoots and misses; the learner takes the ball and brings it out beyond the line.</summary>
public sealed class BallClearTutorial : TutorialBehaviour
{
    private const float MarkerHeight = 0.75f;

    /// <summary>Leads the learner to where he has to go. The step uses a copy.</summary>
    public SceneObject emptyTutorialObject = null!;

    /// <summary>A place beyond the line.</summary>
    public Vector3 ballClearDestPosition;

    public Vector3 helperPosition;
    public float helperYaw;

    private SceneObject? marker;
    private Routine? valueSequence;

    /// <summary>The learner has got the ball.</summary>
    private bool isPickedUp;

    /// <summary>The ball has been brought out.</summary>
    private bool isComplete;

    public override ID charBehavID => ID.Dribble;

    private static DialogueManager Conversation => tutorialManager!.dialogueManager;

    public override void OnExit()
    {
        marker.OrNull()?.Active = false;
        valueSequence?.Stop();
    }

    /// <summary>Has the helper shoot, if the ball is hers.</summary>
    public void HelperShoot()
    {
        if (helper is { } shooter && ball.IsOwner(shooter.charID))
        {
            // As long as the ball has to be brought out nobody may shoot, and she would stand there with it for ever.
            if (HostController.Instance!.host!.state.behaviour == GameBehaviour.ID.BallClear)
            {
                Force(GameBehaviour.ID.Playing, shooter);
            }

            helperMode = HelperMode.ShootReady;
        }

        if (helperMode == HelperMode.ShootReady && ball.state.behaviour == BallBehaviour.ID.OWNED)
        {
            Brain?.OnShot();
            helperMode = HelperMode.Stay;
        }
    }

    /// <summary>Tells the learner to bring the ball out, once it is his.</summary>
    public void SetGameBehaviourToBallClear()
    {
        if (IsOwnedByUser())
        {
            uiController?.dialogueController.ShowDescription("tutorial_system_msg_105");
            Force(GameBehaviour.ID.BallClear, user!);
        }
    }

    /// <summary>Notes it when the learner gets the ball.</summary>
    public void SetPickedUpValue(bool value)
    {
        valueSequence?.Stop();
        valueSequence = Run(SetValueSequence(value));
    }

    public void SetLineMachineToBallPosition() => SetLineMachinePosition(ball.position);

    public void SetLineMachineToBallClearPosition() => SetLineMachinePosition(ballClearDestPosition);

    public void SetLineMachinePosition(Vector3 position)
        => marker.OrNull()?.Transform.Position = position with { Y = MarkerHeight };

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Conversation.dm_scoreboard.OrNull()?.Active = false;
        isPickedUp = isComplete = false;
        SetChances(user, CharacterStatuesEffect.DefaultMode.Winner);
        SetChances(helper, CharacterStatuesEffect.DefaultMode.Loser);
        SetHelperPosition(helperPosition.YZero(), helperYaw);
        if (Get<FreeTutorial>() is { } free)
        {
            SetUserPosition(free.playerPosition);
        }

        SetBallPositionByRandom(0);
        marker.OrNull()?.Destroy();
        marker = emptyTutorialObject.Copy(emptyTutorialObject.Parent);
        marker.Active = false;
    }

    protected override void OnFrame()
    {
        HelperShoot();
        if (!isPickedUp || isComplete)
        {
            return;
        }

        marker.OrNull()?.Active = true;
        SetLineMachineToBallClearPosition();
        if (ball.owner is { server: true } owner && !Stage.Current.IsInsideThreePointLine(owner.position.YZero()))
        {
            isComplete = true;
            marker.OrNull()?.Active = false;
            Stage.Current.ballClearPrefab?.Active = false;
            UINotifyings? notices = GameManager.Current.ui.commons.notifies.OrNull();
            notices?.Hide("BallClear_Attack");
            notices?.Hide("BallClear_Defence");
            uiController?.dialogueController.Stop();
            ProgressTask(0);
        }
    }

    /// <summary>A forced state passes the attack on: it has to come to who holds the ball.</summary>
    private static void Force(GameBehaviour.ID state, Character holder)
    {
        HostController.Instance!.host!.state.attackTeam = holder.opponentTeam;
        HostController.UpdateGameBehaviour(state);
    }

    private static bool IsOwnedByUser() => user is { } learner && ball.IsOwner(learner.charID);

    private IEnumerator SetValueSequence(bool value)
    {
        while (!IsOwnedByUser())
        {
            yield return null;
        }

        isPickedUp = value;
    }
}
