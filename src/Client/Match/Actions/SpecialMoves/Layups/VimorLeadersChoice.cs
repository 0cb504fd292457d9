namespace Zanra;

/// <summary>The choice between dunk and layup, with clips of its own.</summary>
public class VimorLeadersChoice : VimorAceSelection
{
    private static readonly ActionClips s_clips = ClipsOf("vimor_leaderschoice_layup", "vimor_leaderschoice_dunk");

    public override ID charBehavID => ID.VimorLeadersChoice;

    public override ActionClips clips => s_clips;
}
