/*
 * Starts the player's shots and follows them from call to call. The first call of a node checks
 * whether he may shoot, presses the button or asks for the move, and raises a flag through
 * BeginShot, which also notes the time. Later calls find the flag raised and hand it to Watch or
 * WatchWithVimor, together with whether the current action still belongs to the shot. Some nodes
 * share a flag, so one may find itself watching what another began. Dunk_tabdunk goes by isRebound
 * instead, because it begins with a jump.
 */
using Sideline.Trees;
using ID = Zanra.CharacterBehaviour.ID;

namespace Zanra;

/// <content>The ways to score.</content>
public sealed partial class BTCharacter
{
    private bool isShooting;
    private bool isLayuping;
    private bool isDunk;

    /// <summary>Always fails, like its three sisters: trees shoot with <see cref="ShootImmediate"/>.</summary>
    public Status Shoot() => Status.Failure;

    public Status Shoot2Ptr() => Status.Failure;

    public Status Shoot3Ptr() => Status.Failure;

    public Status Layup() => Status.Failure;

    /// <summary>Presses the shoot button; which shot comes of it depends on the place and the stick.</summary>
    public Status ShootImmediate()
    {
        // This comes before the flag is looked at, so a shot already being watched is dropped too
        // once attacks turns false.
        if (game.behaviour == GameBehaviour.ID.AttackReady || !attacks)
        {
            return GiveUpShot();
        }

        if (isShooting)
        {
            return WatchWithVimor(
                ref isShooting, IsInPlainShot() || action is ID.Floater or ID.Fadeaway or ID.ThreePointFadeaway);
        }

        if (!MayShoot()
            || action is ID.Drivein or ID.DriveinFakeBack or ID.DriveinJumpShot or ID.DriveinLayup or ID.Stuck
            or ID.DribbleCollision or ID.DriveinCollide)
        {
            return Status.Failure;
        }

        // When StartsVimor answers true the circle stays unpressed, yet the flag is raised all the
        // same and WatchWithVimor follows either course.
        if (!StartsVimor())
        {
            input.circle = true;
        }

        return BeginShot(out isShooting);
    }

    public Status JumpshotFake()
    {
        if (!attacks)
        {
            return GiveUpShot();
        }

        if (isShooting)
        {
            bool goesOn = IsInPlainShot() || IsInLongSpecialShot();
            if (goesOn)
            {
                // The cancel is repeated on every call while the shot goes on, not only at its
                // start.
                input.OnShootCancelInput();
            }

            return Watch(ref isShooting, goesOn);
        }

        if (!MayShoot())
        {
            return Status.Failure;
        }

        m_Behaviorcontrol.Shoot();
        input.OnShootCancelInput();
        return BeginShot(out isShooting);
    }

    public Status Fadeaway() => SkillShot(ID.Fadeaway, leansBack: true);

    public Status Tipin_shoot() => SkillShot(ID.TipIn, leansBack: false);

    public Status LayupImmediate()
    {
        if (isLayuping)
        {
            return WatchWithVimor(ref isLayuping, action is ID.Layup or ID.Stuck);
        }

        if (!MayShoot())
        {
            return Status.Failure;
        }

        input.move = AIControlUtil.ToRim(m_character);
        m_Behaviorcontrol.Layup();
        return BeginShot(out isLayuping);
    }

    public Status Driveinlayup()
    {
        if (isLayuping)
        {
            return Watch(ref isLayuping, action is ID.DriveinLayup or ID.Stuck);
        }

        if (!MayShoot() || IsInLongSpecialShot())
        {
            return Status.Failure;
        }

        input.move = AIControlUtil.ToRim(m_character);
        return Try(ID.DriveinLayup) ? BeginShot(out isLayuping) : GiveUp();
    }

    public Status Dunk()
    {
        if (isDunk)
        {
            return Watch(ref isDunk, action is ID.Dunk or ID.Stuck);
        }

        // Unlike MayShoot, this does not compare the clocks with TooLate here, nor ask whether a
        // pass is under way.
        if (!ValidateCondition())
        {
            return Status.Failure;
        }

        m_Behaviorcontrol.Dunk();
        return BeginShot(out isDunk);
    }

    public Status Dunk_twohand() => Dunk();

    /// <summary>Waits until a miss comes down off the ring, jumps for it and dunks it from the air.</summary>
    public Status Dunk_tabdunk()
    {
        if (isRebound)
        {
            if (action == ID.Rebound && m_character.skill.CanZanraBehaviour(ID.TabDunk))
            {
                input.OnCircleInputChaged(true);
            }

            return Watch(ref isRebound, action is ID.Rebound or ID.TabDunk);
        }

        if (ball.owner != null)
        {
            return Status.Failure;
        }

        PointAtRim();
        if (BallAnimation.Find(ball.state.animation) is not { } flight
            || flight.GetFirstCollisionEvent() is not { } arrival)
        {
            return Status.Failure;
        }

        float flown = now - ball.state.time;
        // With a first collision at 1.2 s and the ground at 2.5 s, calls before 1.2 wait, those
        // from 1.2 to 2.5 judge the ball, and later ones fail. Without a ground event the later
        // test never fails, since a comparison with null is false.
        if (flown < arrival.time)
        {
            return Status.Running;
        }

        if (flown > flight.FindEvent(BallAnimation.Event.GroundCollision)?.time)
        {
            return Status.Failure;
        }

        // BallRises says yes while ballPrevPos is zero, as BeginRebound leaves it, so such a call
        // only stores the place. A ball at 3.4 m and then at 3.2 m is falling, and the jump is
        // considered.
        return BallRises() ? WatchBall()
            : m_character.skill.GetZanraBehaviour<Rebound>()?.CheckReboundEnable() == true ? BeginRebound()
            : Status.Failure;
    }

    private Status SkillShot(ID shot, bool leansBack)
    {
        if (!attacks)
        {
            return GiveUpShot();
        }

        if (isShooting)
        {
            return Watch(ref isShooting, action == shot || action == ID.Stuck);
        }

        if (!MayShoot())
        {
            return Status.Failure;
        }

        // The stick is turned before Try, so that it already points away from the ring when the
        // move starts; a tip-in leaves it as it is.
        if (leansBack)
        {
            input.move = -AIControlUtil.ToRim(m_character);
        }

        return Try(shot) ? BeginShot(out isShooting) : Status.Failure;
    }

    /// <summary>Takes the ring's place as the direction, which from anywhere on the court is "up the court".</summary>
    private void PointAtRim() => m_Behaviorcontrol.MoveDir(Stage.Current.rim.Position);

    private bool MayShoot()
        => ValidateCondition() && !IsPassing() && game.matchRemainTime > TooLate && game.attackRemainTime > TooLate;

    private bool IsInPlainShot()
        => action is ID.TollanDrill or ID.Shoot or ID.JumpShotSide or ID.BackstepJumpShot or ID.JumpShotQuick
            or ID.Stuck;

    private bool IsInLongSpecialShot() => action is ID.VimorWelcomeToVimorCity or ID.VimorChargeShot;

    private Status BeginShot(out bool flag)
    {
        shootStartTime = now;
        return Begin(out flag);
    }

    private Status GiveUpShot()
    {
        // Only isShooting is cleared; a layup or dunk keeps its flag.
        isShooting = false;
        return GiveUp();
    }
}
