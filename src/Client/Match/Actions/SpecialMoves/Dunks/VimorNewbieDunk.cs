using System.Numerics;

namespace Zanra;

/// <summary>A special move: a beginner pedals up to the ring, and hangs there kicking.</summary>
public class VimorNewbieDunk : CharacterBehaviour
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = ActionClip.EachAlone("dunk_newbiedunk"),
    };

    /// <summary>Metres from the rim at which the move can still begin.</summary>
    public static float max_Range => Define.VIMOR_NEWBIE_DUNK_DIST;

    public override ID charBehavID => ID.VimorNewbieDunk;

    public override ActionClips clips => s_clips;

    public override bool CanBehaviour()
        => mayUseBall && distanceBetweenCharacterAndRim <= max_Range && !Stage.Current.IsBehideRim(position);

    public override void ProcessSingleBehaviour() => StartVimorNewbieDunk();

    public override void ProcessMultiBehaviour()
    {
        StartVimorNewbieDunk();
        DisableInputForClip();
    }

    public override void Resolve(CharacterState record)
    {
        float percent = ChanceOf(record);
        RequestDunk(record, RollGoal(percent), percent);
    }

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValue(rim.Position, new Vector3(2), AnimationInventory.ScaleOption.YZ, true);

    private float ChanceOf(CharacterState record)
        => stat.GetShootPercent(charBehavID, PointOf(record, ShotPoint.Jump), 0, 0, ignoreLog: true, applyBuff: true);

    private void StartVimorNewbieDunk()
    {
        BeginSpecialMove(null);
        Vector3 takeOff = PointOf(state, ShotPoint.Jump);
        DescribeShot(OnCourt(PointOf(state, ShotPoint.Hand)), takeOff);
        state.vimorStyle = 0;
        state.isLongPass = !Stage.Current.IsInsideThreePointLine(takeOff);
        state.shootpercent = ChanceOf(state);
        ShowChance(state.motionstate, state.shootpercent);
        if (!GameModeHelper.singlePlay)
        {
            character.CharacterStopNow();
            NoteBallOut(animationInventory.ballOutTime);
        }

        PlaySpecialMove();
        animationInventory.Reset();
    }
}
