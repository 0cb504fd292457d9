/*
 * Starts a move on one call and reports on it in the calls that follow, as a behaviour tree needs.
 * While a move's flag is unset, its conditions are checked, the control is asked for the action
 * and Begin hands the flag back; once it is set, Watch gets it by ref with a test of the current
 * action, and the starting conditions are not looked at again. OffenceScreen walks to its place
 * first.
 */
using System.Numerics;
using Sideline.Trees;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>The ways past a defender: drives, post-ups and screens.</content>
public sealed partial class BTCharacter
{
    /// <summary>So many seconds lie between the beginnings of two post-ups at least.</summary>
    private readonly float postupDuration = 2;

    private float postupStartTime;
    /// <summary>
    /// Shared by BreakThrough and Drivein_Crossover: whichever is called next watches the running
    /// drive, by its own list of actions.
    /// </summary>
    private bool isDriveining;
    private bool isCrossover;
    private bool isPostuping;
    private bool isOfferceScreen;
    private bool isOfferceScreenMoved;

    public Status BreakThrough()
    {
        if (isDriveining)
        {
            return WatchWithVimor(
                ref isDriveining,
                action is ID.Drivein or ID.DriveinCollide or ID.DriveinFakeBack or ID.DriveinJumpShot or ID.DriveinLayup
                    or ID.Stuck);
        }

        if (IsPassing() || action is ID.Stuck or ID.StuckPostUp || IsInLongSpecialShot() || ball.owner != m_character
            || IsCharacterShooting() || IsCharacterInDriveinCD())
        {
            return Status.Failure;
        }

        m_Behaviorcontrol.Drivein(left: true);
        // IsCharacterInDriveinCD counts from here: with a wait of 3 seconds, a drive at 10 bars
        // the next until 13.
        m_lastDriveinTime = now;
        return Begin(out isDriveining);
    }

    public Status Drivein_Crossover()
    {
        if (isDriveining)
        {
            // The button is set again on each call while the drive lasts.
            input.rectangle = true;
            return Watch(ref isDriveining, action is ID.Drivein or ID.Stuck or ID.Crossover);
        }

        if (IsPassing() || action == ID.Stun || IsInLongSpecialShot() || !holdsBall
            || IsSomebodyAhead(Transform.Forward, 1.3f))
        {
            return Status.Failure;
        }

        m_Behaviorcontrol.Drivein(left: true);
        input.OnRectangleInputChanged(true);
        return Begin(out isDriveining);
    }

    public Status CrossoverBack()
    {
        if (isCrossover)
        {
            return Watch(ref isCrossover, action is ID.CrossoverBack or ID.Stuck);
        }

        PointAtRim();
        return Try(ID.CrossoverBack) ? Begin(out isCrossover) : Status.Failure;
    }

    /// <summary>Backs toward the ring for as long as it gains ground, one and a half seconds at most.</summary>
    public Status Postup()
    {
        // Compared before movePrePos is overwritten below; afterwards the two would be equal and
        // the post-up would end at once.
        bool hasMoved = position != movePrePos;
        if (isPostuping)
        {
            movePrePos = position;
            return Watch(ref isPostuping,
                action is ID.Postup or ID.Stuck && playedTime - startTime < 1.5f && !IsUnderRim() && hasMoved);
        }

        // This gap runs on now, the length of the post-up on playedTime. Begun at 30, it bars
        // another Postup until 32; PostupStand neither checks nor sets it.
        if (now - postupStartTime < postupDuration)
        {
            return Status.Failure;
        }

        m_Behaviorcontrol.PostUp();
        (postupStartTime, startTime, movePrePos) = (now, playedTime, position);
        return Begin(out isPostuping);
    }

    /// <summary>Stands with his back to the defender for so many seconds.</summary>
    public Status PostupStand(float postupTime)
    {
        if (isPostuping)
        {
            // Unlike Postup, this goes on without any ground gained.
            return Watch(ref isPostuping, action is ID.Postup or ID.Stuck && playedTime - startTime < postupTime);
        }

        StopRoutines();
        input.triangle = true;
        m_Behaviorcontrol.MoveTarget(position);
        Try(ID.Postup);
        startTime = playedTime;
        return Begin(out isPostuping);
    }

    /// <summary>Steps toward the nearest opponent and holds a screen there for a second.</summary>
    public Status OffenceScreen()
    {
        if (!isOfferceScreenMoved)
        {
            if (!isCharactMoving)
            {
                m_startMoveState = m_curState;

                // Asked for the screener: for the player with the ball there never is such a place.
                moveTarget = AIControlUtil.FindGoodOffencePosition(m_character);
                // Vector3.Zero means that no place was found. Failing here leaves isCharactMoving
                // unset, so the next call searches again.
                if (moveTarget == Vector3.Zero || Vector3.Distance(moveTarget, position) <= NearEnough)
                {
                    return Status.Failure;
                }
            }

            // The walk also ends when he is blocked or m_curState changes, and the screen then
            // begins where he stands.
            if (Walk() == Status.Running)
            {
                return Status.Running;
            }

            isOfferceScreenMoved = true;
        }

        if (!isOfferceScreen)
        {
            m_Behaviorcontrol.OffenceScreen();
            (startTime, duration) = (now, 1);
            return Begin(out isOfferceScreen);
        }

        // Reused as the test for holding the screen: once it turns false, a second after the start
        // or when the action changes, the next screen begins with a walk again.
        isOfferceScreenMoved = action == ID.OffenceScreen && now - startTime < duration;
        return Watch(ref isOfferceScreen, isOfferceScreenMoved);
    }

    /// <summary>
    /// DriveinJumpShot and DriveinLayup bar a new drive here, while BreakThrough counts them as
    /// part of one already running.
    /// </summary>
    private bool IsCharacterShooting()
        => action is ID.Layup or ID.Dunk or ID.Shoot or ID.Chipout or ID.TabDunk or ID.TipIn or ID.PostupFadeaway
            or ID.HookShot
            or ID.DriveinJumpShot or ID.DriveinLayup or ID.JumpShotQuick or ID.JumpShotSide or ID.Fadeaway
            or ID.TollanDrill
            or ID.DoubleClutch or ID.ThreePointFadeaway or ID.ThreePointFreeThrow or ID.ThreePointSide;

    /// <summary>The computer waits as long between two drives as the user has to.</summary>
    private bool IsCharacterInDriveinCD()
        => now - m_lastDriveinTime
            < m_character.userOrSelf.stat.GetModifiedPenetrationCoolTime(MentorBehaviour.ID.None);
}
