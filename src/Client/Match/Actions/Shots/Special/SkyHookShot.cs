using System.Numerics;

namespace Zanra;

/// <summary>A special move: a hook shot from so high that few can reach it.</summary>
public class SkyHookShot : SkillShot
{
    private const string Straight = "skyhookshot";
    private const string Left = "skyhookshot_left";
    private const string Right = "skyhookshot_right";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        ByName = [Straight, Left, Right],
    };

    private static readonly DeferredShot s_shot = new(BallBehaviour.Type.HIGH_SHOT, Search: ShotPoint.Feet)
    {
        HasCancelTime = false,
    };

    public override ID charBehavID => ID.SkyHookShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_shot;

    public override bool CanBehaviour()
        => ownsBall && gameManager.state.behaviour != GameBehaviour.ID.BallClear && IsWithinCorrectArea();

    /// <summary>The clip for the side that the stick points to.</summary>
    public string SelectAnimationName()
    {
        Vector3 toRim = Stage.Current.ToRim(position);
        string clip = character.input.IsLeftPressed(toRim) ? Left
            : character.input.IsRightPressed(toRim) ? Right
            : Straight;
        return CharacterAnimation.Find(table.bodyShape, clip) is null ? Straight : clip;
    }

    protected override void BeginShot()
    {
        BeginClip(position.YZero(), yawToRim, SelectAnimationName());
        state.collision = false;
    }

    protected override void PlayAlone()
    {
        Resolve(state);
        NotifyStateChanged(false);
    }

    protected override void PlayOnline()
    {
        state.isLongPass = character.IsThreePoint();
        DescribeShot(releasePoint, rootAtRelease);
        AnnounceAndAwaitEcho();
        DisableInputForClip();
    }
}
