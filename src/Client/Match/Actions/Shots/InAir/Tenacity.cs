using System.Numerics;

namespace Zanra;

/// <summary>The second effort of a blocked dunker: he holds on to the ball and puts it up on his way down.</summary>
public class Tenacity : SkillShot
{
    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], Items = ["tenacity"] };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.NEAR_SHOT, Search: ShotPoint.Hand);

    public override ID charBehavID => ID.Tenacity;

    /// <summary>Nobody begins it himself: the block does, wherever he is.</summary>
    public override bool GrowsFrom(ID action) => action == charBehavID;

    public override bool MayBeginAt(Vector3 place) => true;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool Initialize()
    {
        recalculateScale = true;
        return base.Initialize();
    }

    public override bool CanBehaviour() => !Define.TENACITY_EXCEPT_BEHAV.Contains(state.behaviour);

    public override void ProcessSingleBehaviour() => StartTenacity();

    public override void ProcessMultiBehaviour() => StartTenacity();

    public void StartTenacity() => StartShot();

    public override Vec3? GetRootAnimScale() => HeightRatio(state.charanim);

    protected override void BeginShot()
    {
        animationInventory.SetCategory(charBehavID.ToString());
        BeginFacingRim();
        state.rootAnimScale = GetRootAnimScale();
    }

    protected override void PlayOnline() => AnnounceShotInAir();
}
