namespace Sideline;

/// <summary>What a frame's time goes into, in its order.</summary>
public enum FramePart
{
    /// <summary>Drawing the last frame, and waiting for this one.</summary>
    Drawing,

    /// <summary>Input, and what is loaded across frames.</summary>
    Loading,

    /// <summary>Fixed steps, with physics.</summary>
    FixedSteps,

    /// <summary>The components' frame steps.</summary>
    FrameSteps,

    /// <summary>Routines and tweens, and posing the bodies.</summary>
    Motion,

    /// <summary>Late steps and sound.</summary>
    LateSteps,
}
