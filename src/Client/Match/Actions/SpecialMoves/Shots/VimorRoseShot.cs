namespace Zanra;

/// <summary>A special move: <see cref="VimorPhantomShot"/> out of a pirouette.</summary>
public class VimorRoseShot : VimorPhantomShot
{
    private static readonly ActionClips s_clips = ClipsOf("vimor_roseshot");

    public override ID charBehavID => ID.VimorRoseShot;

    public override ActionClips clips => s_clips;
}
