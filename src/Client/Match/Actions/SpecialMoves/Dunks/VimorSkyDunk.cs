namespace Zanra;

/// <summary>A special move: <see cref="VimorMeteorJam"/> out of a walk through the air.</summary>
public class VimorSkyDunk : VimorMeteorJam
{
    private static readonly ActionClips s_clips = ClipsOf("vimor_skydunk");

    public override ID charBehavID => ID.VimorSkyDunk;

    public override ActionClips clips => s_clips;
}
