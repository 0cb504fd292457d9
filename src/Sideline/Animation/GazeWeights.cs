namespace Sideline;

/// <summary>How much of a body turns to what it watches; each from 0 to 1.</summary>
/// <param name="Whole">How far the gaze takes over from the motion.</param>
/// <param name="Chest">How far the chest turns along.</param>
/// <param name="Head">How far neck and head turn.</param>
/// <param name="Stiffness">How much of a half turn the head never makes.</param>
public readonly record struct GazeWeights(float Whole, float Chest, float Head, float Stiffness)
{
    /// <summary>The trunk is left to the motion.</summary>
    public static GazeWeights HeadOnly => new(1, 0, 1, 0);
}
