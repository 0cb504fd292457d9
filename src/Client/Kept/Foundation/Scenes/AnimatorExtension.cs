using Sideline;

/// <summary>Additions to animators.</summary>
public static class AnimatorExtension
{
    /// <summary>Seconds of the clip of a name among those that an animator can play; 0 when there is none.</summary>
    public static float GetClipLength(this Animator animator, string clipName)
        => animator.Controller is { } controller && controller.ClipNames.Contains(clipName)
            ? controller.FindClip(clipName)?.Length ?? 0
            : animator.LengthOf(clipName) ?? 0;
}
