namespace Zanra;

/// <summary>A special move: a false step, then a floater or, with the stick to a side, a fadeaway there.</summary>
public class VimorFakestepShot : StepShot
{
    private const string LeftClip = "vimor_fakestepshot_fadeaway_left";
    private const string RightClip = "vimor_fakestepshot_fadeaway_right";

    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.cancel, CharAnimEvents.jump, CharAnimEvents.ballOut],
        Items =
        [
            new("vimor_fakestepshot_floater", nameof(Style.Floater)),
            new(LeftClip, nameof(Style.LeftFadeAway)),
            new(RightClip, nameof(Style.RightFadeAway)),
        ],
    };

    private static readonly DeferredShot s_floater = new(BallBehaviour.Type.RANGE_SHOOT, Search: ShotPoint.Feet)
    {
        AsksLineByRay = true,
    };

    private static readonly DeferredShot s_fadeaway = s_floater with { Flight = BallBehaviour.Type.FADEAWAY };

    /// <summary>The endings, which are the animations' categories too.</summary>
    public enum Style
    {
        Floater = 0,
        LeftFadeAway = 1,
        RightFadeAway = 2,
    }

    public override ID charBehavID => ID.VimorFakestepShot;

    public override ActionClips clips => s_clips;

    protected override DeferredShot deferredShot => s_floater;

    private bool canFade
        => (CharacterAnimation.Find(table.bodyShape, LeftClip) ?? CharacterAnimation.Find(table.bodyShape, RightClip))
            is not null;

    /// <summary>The ending for a stick that points so many degrees to the right of the way to the rim.</summary>
    public static Style StyleOf(float angle) => angle switch
    {
        >= 45 and < 180 => Style.RightFadeAway,
        < -45 => Style.LeftFadeAway,
        _ => Style.Floater,
    };

    public override bool CanBehaviour() => server && IsWithinCorrectArea() && ownsBall && isInPlay;

    public override void Resolve(CharacterState record)
    {
        bool isFloater = nameof(Style.Floater).Equals(record.category, StringComparison.OrdinalIgnoreCase);
        RequestDeferredShot(record, isFloater ? s_floater : s_fadeaway);
    }

    protected override void BeginShot() => StartFakestepShot();

    private void StartFakestepShot()
    {
        animationInventory.SetCategory((canFade ? StyleOf(stepAngle) : Style.Floater).ToString());
        BeginStep();
        state.shootfutureposition = jumpPoint;
    }
}
