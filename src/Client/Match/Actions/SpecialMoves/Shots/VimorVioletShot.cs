namespace Zanra;

/// <summary>A special move: <see cref="VimorClairvoyanceShot"/> out of a dancer's leap.</summary>
public class VimorVioletShot : VimorClairvoyanceShot
{
    private static readonly ActionClips s_clips = new()
    {
        Events = [CharAnimEvents.ballOut],
        Items = ["vimor_violet_shot"],
    };

    public override ID charBehavID => ID.VimorVioletShot;

    public override ActionClips clips => s_clips;
}
