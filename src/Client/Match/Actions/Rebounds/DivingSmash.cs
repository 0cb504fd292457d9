namespace Zanra;

/// <summary>The special move that dives for a loose ball through everybody.</summary>
public class DivingSmash : Divingcatch
{
    private static readonly ActionClips s_clips = new() { Events = [CharAnimEvents.ballIn], Items = ["dynamic_catch"] };

    public override ID charBehavID => ID.DivingSmash;

    public override ActionClips clips => s_clips;

    public override bool isCollided => false;

    public override float capsuleRadius => stat.global.divingHandRadius;

    /// <summary>Nobody pays for a dive that only takes him off his feet.</summary>
    public override bool CanBehaviour() => base.CanBehaviour() && CanDivingCatchAI();
}
