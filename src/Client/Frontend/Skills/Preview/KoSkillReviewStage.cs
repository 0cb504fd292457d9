using Sideline;
using Zanra;

/// <summary>The court on which skills are shown.</summary>
public sealed class KoSkillReviewStage : Component
{
    /// <summary>What carries the character.</summary>
    public Transform modelRoot = null!;

    /// <summary>The middle of the ring.</summary>
    public Transform targetRim = null!;
    public Camera mainCamera = null!;

    /// <summary>It gives way to the ball.</summary>
    public NetCloth Net = null!;

    public static KoSkillReviewStage? instance { get => field.OrNull(); private set; }

    /// <inheritdoc/>
    protected override void OnCreated() => instance = this;
}
