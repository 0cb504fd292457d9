using System.Numerics;
using ScaleOption = Zanra.AnimationInventory.ScaleOption;

namespace Zanra;

/// <content>The jump for the lob: onto the rim, or beside the ball.</content>
public partial class AlleyoopDunk
{
    private static readonly Vector3 s_dunkStretch = new(2, 10, 10);

    public override void ProcessSingleBehaviour()
    {
        if (!Succees)
        {
            BeginMiss();
            Announce();
            return;
        }

        BeginDunk();
        Resolve(state);
        Announce();
        animationInventory.Reset();
    }

    public override void ProcessMultiBehaviour()
    {
        bool reaches = Succees;
        if (reaches)
        {
            BeginDunk();
            NoteBallOut(animationInventory.ballOutTime);
            character.m_fBallInTime = animationInventory.ballInTime;
            character.m_fRealBallInTime = GameTime.local + animationInventory.ballInTime;
        }
        else
        {
            BeginMiss();
            state.ServerLastestTime = GameTime.local - CharacterManager.Current.m_fLastShootReceiveTime;
        }

        character.CharacterStopNow();
        state.targetPosition = GetMoveStopPosition();
        SendState();
        NotifyStateChanged(false);
        if (reaches)
        {
            animationInventory.Reset();
        }
    }

    public override void Resolve(CharacterState record)
    {
        if (record.success)
        {
            CatchAndDunk(record, GetShootPercent());
        }
    }

    public override Vec3? GetRootAnimScale()
    {
        AnimationInventory inventory = animationInventory;
        if (state.charanim == anim)
        {
            return inventory.CalcScaleValue(rim.Position, s_dunkStretch, ScaleOption.XYZ, false);
        }

        if (state.charanim == RefusedClip)
        {
            Vector3 landing = state.targetPosition.OrZero();
            return inventory.CalcScaleValueWithOutEvent(landing, new Vector3(2), ScaleOption.XZ, false) with { Y = 1 };
        }

        Vector3 target = ball.PredictPosition(state.time + inventory.ballInTime, false);
        Vector3 scale = inventory.CalcScaleValue(target, new Vector3(SCALE_FAILED_VALUE), ScaleOption.YZ, true);
        return scale with { Y = MathF.Max(scale.Y, SCALE_FAILED_MIN_VALUE) };
    }

    public override void OnBegun()
    {
        if (state.success)
        {
            CallOutDunk(nameof(ID.Dunk));
        }
    }

    /// <summary>Chooses the jump that misses, as a rebounder would.</summary>
    protected virtual void SelectAnimation()
    {
        type = Rebound.JumpFor(character, isPhysics: false) switch
        {
            Rebound.Type.low => Type.low,
            Rebound.Type.front => Type.front,
            Rebound.Type.left => Type.left,
            Rebound.Type.right => Type.right,
            Rebound.Type.back => Type.back,
            _ => Type.failenormal,
        };
        if (DebugUI.isOn)
        {
            DebugUI.Text(character.Transform, "Animation", type);
        }
    }

    private void BeginDunk()
    {
        type = Type.normal;
        BeginJump(position, rim.Position);
        state.collision = false;
    }

    private void BeginMiss()
    {
        SelectAnimation();
        BeginJump(position.YZero(), ball.position);
    }

    private void BeginJump(Vector3 place, Vector3 target)
    {
        animationInventory.SetCategory(type.ToString());
        BeginClip(place, YawTo(target));
        state.success = type == Type.normal;
        state.rootAnimScale = GetRootAnimScale();
    }
}
