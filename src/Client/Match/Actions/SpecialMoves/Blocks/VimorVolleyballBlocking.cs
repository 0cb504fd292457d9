using System.Collections;
using System.Numerics;
using Sideline;

namespace Zanra;

/// <summary>
/// A special move: the shot is smashed like a volleyball. It reaches farther and earlier than a plain block, has
/// further tries, and nothing is rolled: in reach and on time, it succeeds.
/// </summary>
public class VimorVolleyballBlocking : ShotBlock
{
    private const string BlockClip = "vimor_volleyball_block";
    private const string SpikeClip = "vimor_volleyball_spike";
    private const string SecondSpikeClip = "vimor_volleyball_spike_01";
    private const string LastSpikeClip = "vimor_volleyball_spike_02";

    /// <summary>Metres by which it reaches farther than a plain block.</summary>
    private const float ExtraReach = 0.5f;

    /// <summary>Seconds by which its window closes later.</summary>
    private const float ExtraTime = 0.03f;

    private static readonly Vector3 s_straightUp = new(0, 1, 1);

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballIn],
        Items =
        [
            new(BlockClip, BlockClip) { Events = [CharAnimEvents.secondblock] },
            new(SpikeClip, SpikeClip),
            new(SecondSpikeClip, SecondSpikeClip),
            new(LastSpikeClip, LastSpikeClip),
        ],
    };

    /// <summary>The kinds of smash, each of which needs its presets of force.</summary>
    public static IReadOnlyList<Type> Smashes { get; } = [Type.shootgood, Type.shootbad, Type.dunkgood, Type.dunkbad];

    public override ID charBehavID => ID.VimorVolleyballBlocking;

    public override ActionClips clips => s_clips;

    public override bool Initialize()
    {
        // A plain block of this kind is stretched as far to the sides as the smash is.
        type = Type.forward;
        return base.Initialize();
    }

    public override bool CanBehaviour()
        => gameManager.state.behaviour != GameBehaviour.ID.GoalIn
            && (GameModeHelper.isTraining
                || (gameManager.m_bMyObserverMode ? Viewer.Watched : character)?.IsAttackTeam() != true);

    public override void ProcessSingleBehaviour() => InvokeShootBlock();

    public override void ProcessMultiBehaviour()
    {
        InvokeShootBlock();
        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }

    public override void StartAction() => ballOwner = ball.lastOwner;

    public override void Resolve(CharacterState record)
    {
        if (!record.success || !FindShooter() || shooter.team == character.team)
        {
            return;
        }

        mode = ReadMode();
        float seconds = SecondsTo(record, CharAnimEvents.ballIn);
        Smash(record, seconds);
        if (!character.isAI && record.charanim is not (SecondSpikeClip or LastSpikeClip))
        {
            Run(FellShooter(seconds, shooter));
        }
    }

    public override float GetAvailableTime(float ballOutTime, Mode mode)
        => ballOutTime - MathF.Abs(SecondsToRelease() - shot.block_enableStart) - RatedTime()
            - (mode == Mode.Dunk ? 0 : heightLead * jumpRow.block_timeGrowth);

    public override float DunkunavailableTime(float blockEnableEndTime)
        => base.DunkunavailableTime(blockEnableEndTime) + ExtraTime;

    public override float jumpShotunavailableTime(float blockEnableEndTime)
        => base.jumpShotunavailableTime(blockEnableEndTime) + ExtraTime;

    public override float GetAreaRadius(Mode mode)
        => RatedRadius() + ExtraReach + (mode == Mode.Dunk ? 0 : heightLead * jumpRow.block_rangeGrowth);

    /// <summary>Draws the force of a smash by a blocker who faces a way, in degrees.</summary>
    public Vector3 GetBlockVector(float yaw)
    {
        bool isGood = RandomEx.Percent(Define.SHOT_BLOCK_DUNK_GOOD_PERCENT);
        Type kind = mode == Mode.Dunk ? isGood ? Type.dunkgood : Type.dunkbad : isGood ? Type.shootgood : Type.shootbad;
        PhysicsPreset presets = PhysicsPreset.Current;
        return presets.SelectPreset(charBehavID, (int)kind, out selectedPhysicsPresetIndex) is { } preset
            ? presets.GetForceToAdd(preset, yaw)
            : Vector3.Zero;
    }

    public override void OnAnimEvent(string evt)
    {
        if (evt == CharAnimEvents.secondblock && server && !success && FindBallOutTime() is > 0 and float shootTime)
        {
            OpenWindow(shootTime, mode);
            StartSecondBlock(shootTime);
        }
    }

    public override void OnAnimEnd(string animState) => _ = CeremonyOnAnimEnd() || DefaultAnimEnd(animState);

    private static IEnumerator FellShooter(float seconds, Character victim)
    {
        yield return Wait.PlayedSeconds(seconds);
        yield return Wait.EndOfFrame;
        if (Ball.Current.Find(BallBehaviour.ID.PHYSICS) is not null && !victim.IsDestroyed
            && victim.skill.CanZanraBehaviour(ID.BlockedJumpshot))
        {
            victim.skill.GetZanraBehaviour<BlockedJumpshot>()?.StartBlockedJumpshot();
        }
    }

    private void InvokeShootBlock()
    {
        success = false;
        if (FindShooter() && FindBallOutTime() is > 0 and float shootTime)
        {
            OpenWindow(shootTime, ReadMode());
            StartVimorvolleyballBlock(shootTime);
        }
        else
        {
            StartFailedBlock();
        }
    }

    private void StartVimorvolleyballBlock(float shootTime)
    {
        animationInventory.SetYawConstrain(ball.owner, MAX_YAW);
        bool isShown = training?.trainingState == TrainingManager.State.Description;
        Vec3? scale = Attempt(mode == Mode.Dunk ? SpikeClip : BlockClip, shootTime, isShown);
        if (success && mode != Mode.Dunk)
        {
            // Now that it succeeds he faces along the shot, and is fitted anew.
            scale = GetRootAnimScale();
        }

        if (!success && mode == Mode.Dunk && FlyingShot() is { } dunk)
        {
            InvokeDunkBlock(dunk.time);
        }
        else
        {
            Jump(position, animationInventory.yaw, success ? scale : s_straightUp);
        }
    }

    /// <summary>Two more spikes, whose hands arrive at other times.</summary>
    private void InvokeDunkBlock(float shootTime)
    {
        Vec3? scale = Attempt(SecondSpikeClip, shootTime);
        scale = success ? scale : Attempt(LastSpikeClip, shootTime);
        Jump(position, animationInventory.yaw, scale);
    }

    private void StartSecondBlock(float shootTime)
    {
        float seconds = animationInventory.secondblock_time;
        success = IsInReach() && CanBlockOnTime(GameTime.local + seconds, shootTime, mode);
        if (success && GameModeHelper.singlePlay)
        {
            Smash(state, seconds);
        }
        else if (success)
        {
            state.success = true;
            SendAndPlay();
        }
    }

    private void StartFailedBlock()
    {
        animationInventory.SetCategory(BlockClip);
        Jump(position.YZero(), character.yaw, s_straightUp);
    }

    /// <summary>Chooses a clip, notes its <see cref="ShotBlock.success"/>, and answers its stretch.</summary>
    private Vec3? Attempt(string clip, float shootTime, bool isInReach = false)
    {
        animationInventory.SetCategory(clip);
        Vec3? scale = GetRootAnimScale();
        success = (IsInReach() || isInReach)
            && CanBlockOnTime(GameTime.local + animationInventory.ballInTime, shootTime, mode);
        return scale;
    }

    private void Jump(Vector3 place, float facing, Vec3? scale)
    {
        BeginClip(place, facing, animationInventory.name);
        state.rootAnimScale = scale;
        state.forceAnimPlay = state.collision = false;
        state.success = success;
        animationInventory.SetStateCategory();
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }
        else
        {
            state.ballPos = BallAt(state, CharAnimEvents.ballIn);
            state.balltime = TimeOf(state, CharAnimEvents.ballIn);
            state.ballVelocity = success ? GetBlockVector(facing) : Vector3.Zero;
            state.shootfutureposition = place;
            character.m_bIsBlock = success;
            character.CharacterStopNow();
        }

        SendAndPlay();
    }

    private void SendAndPlay()
    {
        state.targetPosition = GetMoveStopPosition();
        SendState();
        NotifyStateChanged(false);
    }

    /// <summary>Has the hand of a record's clip hit the ball after so many seconds.</summary>
    private void Smash(CharacterState record, float seconds)
    {
        Vector3 hand = BallAt(record, CharAnimEvents.ballIn);
        Run(SendBlockedBallReq(GameTime.local + seconds, hand, GetBlockVector(record.yaw)));
        ReportSuccess(charBehavID);
    }
}
