using System.Collections;
using Sideline;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <summary>The learner plays a short duel against the helper, who never scores.</summary>
public sealed class VersusTutorial : TutorialBehaviour
{
    private const float SHOT_TIME = 3.5f;
    private const double SecondsBeforeTheEnd = 5;
    private const double SecondsBetweenOrders = 1;

    /// <summary>The helper may shoot when she has the ball.</summary>
    private bool shootable;

    /// <summary>She has got the ball and looks around first.</summary>
    private bool isPrevState;
    private float waitTime;

    /// <summary>The duel is on: from now on her own mind steers her.</summary>
    private bool isGaming;
    private Routine? following;

    public override ID charBehavID => ID.Keep;

    public override IEnumerator OnEnableSequence()
    {
        HostController.Instance!.host!.ResetScore();
        GameManager match = GameManager.Current;
        match.manual = false;
        SetChances(helper, CharacterStatuesEffect.DefaultMode.Loser);
        SetChances(user, CharacterStatuesEffect.DefaultMode.WinnerOnlyTwoPoints);
        match.ui.plays.skillName?.Object.Active = true;
        match.ui.plays.playHelper?.Object.Active = false;
        yield return Wait.Seconds(SecondsBeforeTheEnd);
        while (GameTime.matchRemain >= 0)
        {
            yield return null;
        }

        GameModeHelper.SetGameMode(GameMode.TUTORIAL);
        ProgressTask(0);
    }

    public override void OnExit()
    {
        StopFollowing();
        if (Brain?.btCharacter.OrNull() is { } mind)
        {
            mind.Idle();
            mind.IsActive = false;
        }

        BasicTrainingBehaviour.ShowSide(helper, isOurs: true);
        uiController?.progressBar.Object.Parent?.Active = true;
        GameManager.Current.npcController.mcu.Object.Active = false;
    }

    /// <summary>Begins the duel.</summary>
    /// <param name="value">Whether score and controls are shown.</param>
    public void Resume(bool value)
    {
        if (helper is { } opponent)
        {
            CharacterManager.ChangeCharacterTeam(opponent, 1);
            CharacterManager.Current.UpdateTeamUI();
            BasicTrainingBehaviour.ShowSide(opponent, isOurs: false);
        }

        Brain?.StartTutorialCompete();
        GameModeHelper.SetGameMode(GameMode.SINGLE_1ON1);
        UIGame hud = GameManager.Current.ui;
        hud.SetControlUI(value);
        hud.SetCommonUI(value);
        if (hud.commons.scoreBoard.OrNull() is { } board)
        {
            board.Initialize();
            board.root.Active = true;

            // It stands where the board does.
            uiController?.progressBar.Object.Parent?.Active = false;
        }

        isGaming = true;
    }

    public void MovetoPickUp()
    {
        if (isGaming)
        {
            return;
        }

        bool isLoose = ball.state.behaviour == BallBehaviour.ID.PHYSICS || ball.IsLooseBall();
        helperMode = isLoose ? HelperMode.Pickup : HelperMode.Stay;
        if (isLoose)
        {
            Brain?.OnPickup();
            shootable = true;
        }
    }

    public void HelperShoot()
    {
        if (isGaming)
        {
            return;
        }

        if (isPrevState)
        {
            waitTime += Time.Delta;
            if (waitTime < SHOT_TIME)
            {
                return;
            }

            (waitTime, isPrevState) = (0, false);
        }

        if (shootable && IsHelpersBall())
        {
            helperMode = HelperMode.ShootReady;
        }

        if (helperMode == HelperMode.ShootReady
            && ball.state.behaviour == BallBehaviour.ID.OWNED && state.behaviour == GameBehaviour.ID.Playing)
        {
            Brain?.OnShot();
            helperMode = HelperMode.Stay;
            shootable = false;
        }
    }

    /// <summary>Has the helper guard the learner until she has the ball.</summary>
    public void StartFollowing()
    {
        if (isGaming)
        {
            return;
        }

        if (IsHelpersBall())
        {
            StopFollowing();
        }
        else if (following is not { IsRunning: true })
        {
            following = Run(Follow());
        }
    }

    public void StopFollowing() => following?.Stop();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        isGaming = false;
    }

    protected override void OnFrame()
    {
        if (isGaming)
        {
            return;
        }

        if (!isPrevState && state.behaviour == GameBehaviour.ID.AttackReady && IsHelpersBall())
        {
            (waitTime, shootable, isPrevState) = (0, true, true);
        }

        MovetoPickUp();
        HelperShoot();
    }

    private static bool IsHelpersBall() => helper is { } opponent && ball.IsOwner(opponent.charID);

    private IEnumerator Follow()
    {
        while (helper is { } guard && user is { } learner)
        {
            BasicTrainingBehaviour.Approach(guard, learner, ball.position);
            helperMode = HelperMode.Move;
            yield return Wait.Seconds(SecondsBetweenOrders);
        }
    }
}
