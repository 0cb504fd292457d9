using System.Numerics;
using Sideline;
using ActionType = Zanra.CharacterState.ActionType;
using Mentor = Zanra.MentorBehaviour.ID;

namespace Zanra;

/// <content>Which shot is blocked, from where and when that can be done, and with what chance.</content>
public partial class ShotBlock
{
    /// <summary>Metres from the shooter within which the main arc reaches.</summary>
    public virtual float radius => GetAreaRadius(mode);

    public virtual float angle => shot.blockAngle;

    /// <summary>Metres from the shooter within which the second, wider arc reaches.</summary>
    public virtual float subRadius => shot.subBlockRadius;

    public virtual float subAngle => shot.subBlockAngle;

    /// <summary>Centimetres by which the blocker gets higher than the shot; a point of jump counts as one.</summary>
    protected float heightLead
        => charSet.height + stat.data.jump - (shooter.charSet?.height ?? 0) - shot.blockRes;

    /// <summary>Whether the ball is where a block could get at it.</summary>
    public bool CanShotBlock() => ball.state.behaviour switch
    {
        BallBehaviour.ID.PHYSICS => true,
        BallBehaviour.ID.SHOOT => GameTime.local < ball.state.time + blockTimeAfterShoot,
        BallBehaviour.ID.OWNED => ball.owner is { } owner && owner.team != character.team,
        BallBehaviour.ID.PASS => ball.passReceiver is { } receiver && receiver.team != character.team,
        _ => false,
    };

    /// <summary>The ball's state that carries the shot; for a jump shot that isn't rolled yet, the holder's.</summary>
    public BallState? GetShootBallState()
    {
        if (FlyingShot() is { } flying)
        {
            return flying;
        }

        if (ball.state.behaviour != BallBehaviour.ID.OWNED)
        {
            return null;
        }

        ballOwner = ball.owner;
        if (ballOwner?.state.behaviour != ID.Shoot)
        {
            return null;
        }

        m_bNotArrived = true;
        return ball.state;
    }

    /// <summary>When the ball leaves the shooter's hands, on the match clock; 0 when there is no shot.</summary>
    public float CalcShootTime()
    {
        if (string.IsNullOrEmpty(ballOwner?.state.charanim))
        {
            return 0;
        }

        BallState? carrier = GetShootBallState();
        FindShotRow();
        return shootDataTableRow is null ? 0
            : carrier?.time ?? (CharacterBehaviourEx.IsShootAction(shooter.state.behaviour) ? GetShootTime() : 0);
    }

    /// <summary>When the shooter's clip lets the ball go, on the match clock; 0 without a shooter.</summary>
    public float GetShootTime() => ballOwner == null ? 0 : ballOwner.state.time + SecondsToRelease();

    public bool CanDunkBlock()
        => ball.owner?.state is { behaviour: not ID.OnemanAlleyoop } holder
            && CharacterBehaviourEx.IsAction(holder, ActionType.Dunk);

    /// <summary>When the window of a shot opens, on the match clock.</summary>
    public virtual float GetAvailableTime(float ballOutTime, Mode mode)
        => ballOwner == null ? 0 : ballOutTime - (SecondsToRelease() - shot.block_enableStart);

    /// <summary>When the window that opens at <see cref="startTime"/> closes, which may be before it opens.</summary>
    public virtual float GetUnavailableTime(float ballOutTime, Mode mode)
    {
        if (ballOwner == null)
        {
            return 0;
        }

        float enableEnd = ballOutTime + (shot.block_enableEnd - SecondsToRelease());
        float end = mode == Mode.Dunk ? DunkunavailableTime(enableEnd) : jumpShotunavailableTime(enableEnd);
        float longest = mode switch
        {
            Mode.Middle => Define.SHOOT_MAX_DIFF,
            Mode.Near => Define.NEAR_SHOOT_MAX_DIFF,
            _ => Define.LAYUP_MAX_DIFF,
        };
        return startTime + MathF.Min(CalibrationAgainst(ballOwner.gamePosition) * (end - startTime), longest);
    }

    public virtual float DunkunavailableTime(float blockEnableEndTime) => blockEnableEndTime + RatedTime();

    public virtual float jumpShotunavailableTime(float blockEnableEndTime)
        => blockEnableEndTime + RatedTime() + (heightLead * jumpRow.block_timeGrowth);

    public virtual float GetAreaRadius(Mode mode)
        => (mode == Mode.Dunk ? DunkGetAreaRadius() : jumpShotGetAreaRadius()) + Modifier(Mentor.PP_RangeBlock);

    /// <summary>Metres of reach against a dunk, for which the range bonus counts twice.</summary>
    public virtual float DunkGetAreaRadius() => RatedRadius() + Modifier(Mentor.BlockRangeBonus);

    public virtual float jumpShotGetAreaRadius() => RatedRadius() + (heightLead * blockRow.block_rangeGrowth);

    /// <summary>
    /// Whether a hand that arrives at a time is within the window. A dunk must not have been released.
    /// </summary>
    public virtual bool CanBlockOnTime(float blockTime, float shotTime, Mode mode)
    {
        success = startTime <= blockTime && blockTime <= endTime && (mode != Mode.Dunk || blockTime < shotTime);
        if (DebugUI.isOn)
        {
            DebugUI.Text("Shot Block Timing", $"{startTime} <= {blockTime} <= {endTime}", false);
            if (mode == Mode.Dunk)
            {
                DebugUI.Text("Dunk Block Timing 1", $"{startTime} <= {blockTime} <= {endTime}", false);
                DebugUI.Text("Dunk Block Timing 2", $"{blockTime} < {shotTime}", false);
            }
        }

        return success;
    }

    /// <summary>The chance, in percent, of a block that is in reach and on time; it may lie outside 0 to 100.</summary>
    public virtual float GetPercent(
        Mode mode,
        float specific_block_prob,
        float specific_block_abs,
        float specific_resist_prob,
        float specific_resist_abs)
    {
        if (ballOwner == null)
        {
            return 0;
        }

        (StatSetTable.Row? zone, float rating, Mentor resists, Mentor blocks) = ZoneOfShot();
        float lead = rating - (zone?.needShootStat ?? 0) - shooter.GetApplySpecificStat(Mentor.PP_IgnoreBlockResist, 0)
            - (stat.data.block - (zone?.needBlockStat ?? 0));
        float share = lead == 0 ? 0 : lead / (MathF.Abs(lead) + blockRow.blockResistRevision);
        float style = shooter.skill.vimorStyleEffect?.GetElement(shooter.state.vimorStyle)?.shoot_block_resist ?? 0;
        float resist = shooter.GetApplySpecificStat(resists, 0) + specific_resist_abs + Modifier(Mentor.PP_ResistBlock)
            + style + blockRow.defBlockResistProb + (share * blockRow.maxBlockResistProb);
        float chance = 1 - resist + Modifier(blocks) + specific_block_abs + Modifier(Mentor.AllShotBlockAbs);
        if (CharacterBehaviourEx.IsAction(shooter.state, ActionType.Dunk))
        {
            float power = shooter.stat.basedata.power
                + shooter.GetApplySpecificStat(Mentor.PP_PowerGainDunkContention, 0);
            chance -= (power - stat.basedata.power) * 0.01f;
        }

        return chance * 100;
    }

    /// <summary>
    /// Where the present shot is blocked, from how many metres away, and between which times of the match clock the hand has
    /// to arrive. None without a shot.
    /// </summary>
    public (Vector3 Spot, float Reach, float Opens, float Closes)? FindWindow()
    {
        if (!FindShooter() || shootDataTableRow is null || FindBallOutTime() is not (> 0 and float release))
        {
            return null;
        }

        OpenWindow(release, ReadMode());
        return (shooterSpot, MathF.Max(radius, subRadius), startTime, endTime);
    }

    /// <summary>
    /// As <see cref="CanVimorRestored"/>, for a match server, on whose copy of the blocker nothing has begun.
    /// </summary>
    public bool EarnsGauge() => FindShooter() && FindOpening() > 0 && CanVimorRestored();

    /// <summary>Whether the try is near and early enough to fill the gauge. The record says so as well.</summary>
    public bool CanVimorRestored()
    {
        bool isEarly = ballOwner?.FindClip(ballOwner.state.charanim) is null || GameTime.local < GetShootTime();
        return state.isLongPass = shootDataTableRow is not null && isEarly
            && VectorEx.DistanceYZero(position, shooter.position) <= Define.VIMOR_RECOVER_BLOCK_DISTANCE;
    }

    /// <summary>Metres of reach that the shot, the block rating and the range bonus give.</summary>
    protected float RatedRadius()
        => shot.blockRadius + Modifier(Mentor.BlockRangeBonus) + (stat.data.block * blockRow.block_rangeGrowth);

    /// <summary>Looks up who had the ball last, and the row of what he plays. False when there is nobody.</summary>
    protected bool FindShooter()
    {
        m_bNotArrived = false;
        ballOwner = ball.lastOwner;
        if (ballOwner != null)
        {
            FindShotRow();
        }

        return ballOwner != null;
    }

    /// <summary>When a shot that can be blocked leaves the hand, on the match clock; 0 without one.</summary>
    private float FindOpening() => shootDataTableRow is not null && CanShotBlock() ? FindBallOutTime() : 0;

    /// <summary>As <see cref="CalcShootTime"/>, but a jump shot that isn't rolled yet is timed by its clip.</summary>
    protected float FindBallOutTime()
    {
        float time = CalcShootTime();
        return time > 0 && m_bNotArrived
            && shooter.AnimEvent(shooter.state.motionstate, CharAnimEvents.ballOut) is { } release
                ? shooter.state.time + release.time
                : time;
    }

    protected void OpenWindow(float ballOutTime, Mode kind)
    {
        mode = kind;
        startTime = GetAvailableTime(ballOutTime, kind);
        float leeway = Modifier(Mentor.BlockAdditionalTime) / 2;
        endTime = GetUnavailableTime(ballOutTime, kind) + leeway;
        startTime -= leeway;
    }

    /// <summary>The shot that the ball is on, or will be on next.</summary>
    protected BallState? FlyingShot()
        => ball.state.behaviour == BallBehaviour.ID.SHOOT ? ball.state
            : ball.nextState is { behaviour: BallBehaviour.ID.SHOOT } next ? next
            : null;

    private void FindShotRow()
    {
        string? clip = ballOwner?.state.charanim;
        shootDataTableRow = string.IsNullOrEmpty(clip) ? null : ShootDataTable.Find_name(clip);
    }

    protected Mode ReadMode()
        => CanDunkBlock() ? Mode.Dunk
            : Enum.TryParse(shootDataTableRow?.shootType, ignoreCase: true, out Mode named) ? named
            : Mode.Middle;

    protected float SecondsToRelease() => shooter.AnimEvent(shooter.state.charanim, CharAnimEvents.ballOut)?.time ?? 0;

    protected float RatedTime() => stat.data.block * blockRow.block_timeGrowth;

    private float CalibrationAgainst(Character.GamePosition other) => other switch
    {
        Character.GamePosition.C => blockCalibrateTableRow?.C,
        Character.GamePosition.PF => blockCalibrateTableRow?.PF,
        Character.GamePosition.SF => blockCalibrateTableRow?.SF,
        Character.GamePosition.PG => blockCalibrateTableRow?.PG,
        Character.GamePosition.SG => blockCalibrateTableRow?.SG,
        _ => null,
    } ?? 1;

    /// <summary>
    /// The row and the shooter's rating for where he shoots from, and the modifiers that count there.
    /// </summary>
    private (StatSetTable.Row? Row, float Rating, Mentor Resists, Mentor Blocks) ZoneOfShot()
    {
        Dynamic_StatData ratings = shooter.stat.data;
        Vector3 place = shooter.position.YZero();
        if (CharacterBehaviourEx.GetActionType(shooter.state.behaviour) is ActionType.Layup or ActionType.Dunk)
        {
            return (dunknlayupRow, ratings.dunknLayup, Mentor.DunknLayupBlockResistAbs, Mentor.DunknLayupBlockAbs);
        }

        if (!Stage.Current.IsInsideThreePointLine(place))
        {
            return (
                StatSetTable.threepoint,
                ratings.threepoint,
                Mentor.ThreepointShotBlockResistAbs,
                Mentor.ThreepointShotBlockAbs);
        }

        return Stage.Current.IsInsideNearZone(place)
            ? (StatSetTable.near, ratings.near, Mentor.NearShotBlockResistAbs, Mentor.NearShotBlockAbs)
            : (StatSetTable.middle, ratings.middle, Mentor.MiddleShotBlockResistAbs, Mentor.MiddleShotBlockAbs);
    }
}
