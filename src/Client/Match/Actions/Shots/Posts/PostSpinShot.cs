using System.Numerics;

namespace Zanra;

/// <summary>The turnaround shot that finishes a post spin.</summary>
public class PostSpinShot : SkillShot
{
    private const string CATEGORY_NAME = "postspinshot";
    private const string ANIMATION_NAME = "postspinshot";

    private static readonly ActionClips s_clips = new()
    {
        Style = AnimationInventory.StyleType.rhandAndlHand,
        Events = [CharAnimEvents.ballOut],
        Items = [new(ANIMATION_NAME, CATEGORY_NAME)],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.FADEAWAY, Search: ShotPoint.Feet)
    {
        AsksLineByRay = true,
    };

    public override ID charBehavID => ID.PostSpinShot;

    public override bool GrowsFrom(ID action) => action == ID.Postspin;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool CanBehaviour() => IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartPostSpinShot();

    public override void ProcessMultiBehaviour() => StartPostSpinShot();

    public void StartPostSpinShot() => StartShot();

    protected override void BeginShot()
    {
        animationInventory.SetCategory(CATEGORY_NAME, state.charanim.Contains("_lhand", StringComparison.Ordinal));
        BeginClip(position, animationInventory.CalcYaw(rim.Position.YZero()));
        ClearRequests();
        state.actionmode = CharacterState.ActionMode.Start;
        state.actiontype = CharacterState.ActionType.Jumpshot;
        state.ClientDirectionVector = character.m_vDirection;
        state.collision = true;
        state.rootAnimScale = Vector3.One;
    }

    protected override void PlayOnline() => Announce();
}
