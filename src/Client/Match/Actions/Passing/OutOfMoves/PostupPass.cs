namespace Zanra;

/// <summary>The pass out of a spin in the post.</summary>
public class PostupPass : MidMovePass
{
    private const string Front = "pass_postup_front";
    private const string Back = "pass_postup_back";

    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballOut], ByName = [Front, Back] };

    public override ID charBehavID => ID.PostupPass;

    public override ActionClips clips => s_clips;

    protected override string ClipToward(float receiverAngle) => receiverAngle is > -90 and < 90 ? Front : Back;
}
