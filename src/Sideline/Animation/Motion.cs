namespace Sideline;

/// <summary>A source of poses that an animator plays and fades.</summary>
internal abstract class Motion
{
    /// <summary>The clip that stands for it when somebody asks.</summary>
    public abstract AnimationClip Clip { get; }

    /// <summary>Seconds of the clip that have passed; a loop counts on.</summary>
    public abstract float Time { get; }

    /// <summary>How far the root has travelled from where the motion began.</summary>
    public abstract Placement Root { get; }

    /// <summary>Moves on and reports the events passed on the way.</summary>
    public abstract void Advance(float seconds, in MotionInput input, List<ClipEvent> events);

    /// <summary>The pose of the moment, relative to the root.</summary>
    public abstract void Sample(Pose result);

    /// <summary>Where that pose has the prop.</summary>
    public abstract HeldProp SampleProp();
}
