using System.Numerics;

namespace Zanra;

/// <summary>A special move: the jump shot that cannot miss, with a bow to the stands.</summary>
public class VimorWelcomeToVimorCity : Shoot
{
    private static readonly string[] _anim = ["welcome_to_vimorcity_left", "welcome_to_vimorcity_right"];

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items = ActionClip.EachAlone(_anim),
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.VIMORWELCOMETOVIMORCITY, ShotPoint.Hand)
    {
        ThreePointFrom = ShotPoint.Hand,
        StaysOnCourt = true,
        HasCancelTime = false,
    };

    public override ID charBehavID => ID.VimorWelcomeToVimorCity;

    public override ActionClips clips => s_clips;

    public override bool forceToSuccess => true;

    public override bool CanBehaviour() => mayUseBall && IsWithinCorrectArea() && !stat.isHeldBack;

    public override void ProcessSingleBehaviour()
    {
        BeginShot();
        Resolve(state);
        Announce();
    }

    public override void ProcessMultiBehaviour()
    {
        BeginShot();
        Vector3 takeOff = PointOf(state, ShotPoint.Jump);
        state.vimorStyle = 0;
        state.collision = false;
        state.isLongPass = !Stage.Current.IsInsideThreePointLine(takeOff);
        state.shootpercent = stat.GetShootPercent(charBehavID, takeOff, 0, 0, ignoreLog: true, applyBuff: true);
        ShowChance(state.motionstate, state.shootpercent);
        AnnounceShotAndAwaitEcho(OnCourt(PointOf(state, ShotPoint.Hand)), takeOff);
        DisableInputForClip();
    }

    public override void Resolve(CharacterState record) => RequestDeferredShot(record, s_shot);

    private void BeginShot()
    {
        animationInventory.SetCategory(ByFacing(_anim));
        BeginClip(position.YZero(), animationInventory.CalcYaw(rim.Position));
    }
}
