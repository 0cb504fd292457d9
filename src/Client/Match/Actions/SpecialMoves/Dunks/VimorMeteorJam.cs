using System.Numerics;

namespace Zanra;

/// <summary>A special move: a leap from far out, and the ball hurled into the ring from well before it.</summary>
public class VimorMeteorJam : CharacterBehaviour
{
    private static readonly ActionClips s_clips = ClipsOf("vimor_meteorjam");

    public override ID charBehavID => ID.VimorMeteorJam;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot
        => new(
            BallAnimation.Exists(BallBehaviour.Type.METEORJAM)
                ? BallBehaviour.Type.METEORJAM
                : BallBehaviour.Type.DUNK,
            Search: ShotPoint.Feet)
        { AsksLineByRay = true };

    public override bool CanBehaviour() => ownsBall && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartVimorMeteorJam();

    public override void ProcessMultiBehaviour() => StartVimorMeteorJam();

    public override Vec3? GetRootAnimScale()
    {
        Vector3 outward = VectorEx.Normalize((position - rim.Position).YZero());
        return animationInventory.CalcScaleValue(
            rim.Position + (outward * Define.VimorMeteorJam_DistanceFromRim),
            new Vector3(Define.VimorMeteorJam_AnimScale),
            AnimationInventory.ScaleOption.YZ,
            true);
    }

    public override void OnAnimEnd(string animState) => _ = CeremonyOnAnimEnd() || Try(ID.CharacterMove);

    protected static ActionClips ClipsOf(string clip)
        => new() { Events = [CharAnimEvents.cancel, CharAnimEvents.jump, CharAnimEvents.ballOut], Items = [clip] };

    private void StartVimorMeteorJam()
    {
        animationInventory.SetCategory(charBehavID.ToString());
        BeginSpecialMove(CharacterState.ActionType.Dunk);
        state.actionmode = CharacterState.ActionMode.Prepare;
        PlaySpecialShot(stops: false);
        animationInventory.Reset();
    }
}
