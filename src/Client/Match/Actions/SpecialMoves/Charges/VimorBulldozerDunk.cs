using System.Numerics;

namespace Zanra;

/// <summary>The dunk at the end of <see cref="VimorBulldozerMoving"/>.</summary>
public class VimorBulldozerDunk : CharacterBehaviour
{
    private const string Clip = "vimor_Bulldozer_dunk";

    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], Items = [new(Clip, Clip)] };

    public override ID charBehavID => ID.VimorBulldozerDunk;

    public override bool GrowsFrom(ID action) => action == ID.VimorBulldozerMoving;

    public override ActionClips clips => s_clips;

    /// <summary>The run that began farthest out can end in the dunk from here.</summary>
    public override float farthestStart => 5;

    public override bool CanBehaviour() => ownsBall;

    public override void ProcessSingleBehaviour() => StartDunk();

    public override void ProcessMultiBehaviour() => StartDunk();

    public override void Resolve(CharacterState record)
    {
        float percent = CalculateProbability();
        RequestDunk(record, RollGoal(percent), percent);
    }

    public override Vec3? GetRootAnimScale()
        => animationInventory.CalcScaleValue(rim.Position, new Vector3(2), AnimationInventory.ScaleOption.YZ, true);

    public override void OnAnimEnd(string animState)
    {
        if (server && !CeremonyOnAnimEnd())
        {
            Try(ID.CharacterMove);
        }
    }

    public override void OnBegun() => CallOutDunk();

    public override void OnActionFail(CharacterState state)
    {
        DisableInputForSeconds(VimorBulldozerMoving.InputPause);
        DribbleOrRunOn();
    }

    private void StartDunk()
    {
        if (!server)
        {
            return;
        }

        BeginClip(position, animationInventory.CalcYaw(rim.Position), animationInventory.name);
        state.rootAnimScale = GetRootAnimScale();
        state.collision = false;
        state.success = true;
        NoteBallOut(animationInventory.ballOutTime);
        AnnounceQuietly();
        if (GameModeHelper.singlePlay)
        {
            Resolve(state);
        }

        DisableInputForSeconds(GetAnimLength(state.motionstate));
    }
}
