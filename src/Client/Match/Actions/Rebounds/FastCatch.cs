namespace Zanra;

/// <summary>A lunge at a loose ball, for a player whose dive is still cooling down.</summary>
public class FastCatch : Divingcatch
{
    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballIn], Items = ["fastcatch"] };

    public override ID charBehavID => ID.FastCatch;

    public override ActionClips clips => s_clips;
}
