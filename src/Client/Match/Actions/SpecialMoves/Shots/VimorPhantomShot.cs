namespace Zanra;

/// <summary>A special move: a jump shot that drifts away from the defender, with a flight of its own.</summary>
public class VimorPhantomShot : CharacterBehaviour
{
    private static readonly ActionClips s_clips = ClipsOf("vimor_phantomshot");

    public override ID charBehavID => ID.VimorPhantomShot;

    public override ActionClips clips => s_clips;

    protected virtual BallBehaviour.Type ballBehavType => BallBehaviour.Type.PHANTOMSHOT;

    protected override DeferredShot deferredShot => new(ballBehavType, Search: ShotPoint.Feet) { AsksLineByRay = true };

    public override bool CanBehaviour() => isInPlay && ownsBall && IsWithinCorrectArea();

    public override void ProcessSingleBehaviour() => StartVimorPhantomShot();

    public override void ProcessMultiBehaviour() => StartVimorPhantomShot();

    protected static ActionClips ClipsOf(string clip)
        => new() { Events = [CharAnimEvents.cancel, CharAnimEvents.jump, CharAnimEvents.ballOut], Items = [clip] };

    private void StartVimorPhantomShot()
    {
        animationInventory.SetCategory(charBehavID.ToString());
        BeginSpecialMove(CharacterState.ActionType.Jumpshot);
        PlaySpecialShot();
    }
}
