using System.Numerics;
using Sideline.ContentBuilder;

namespace Sideline.Tests;

/// <summary>
/// Measures what the eye sees as skating: how far the ball of a foot moves over the floor while it is on it. It looks
/// only at the drawn pose, so it cannot be fooled by what the animation believes.
/// </summary>
internal sealed class SlideMeter(Animator animator)
{
    private const float TouchHeight = 0.004f;

    private readonly Vector3?[] _before = new Vector3?[2];
    private readonly float[] _slid = new float[2];

    /// <summary>The farthest that a foot slid between coming down and leaving the floor.</summary>
    public float Worst { get; private set; }

    public void Measure()
    {
        SolvedPose pose = animator.PoseForDrawing()!;
        Placement place = Placement.Of(animator.Transform);
        for (int foot = 0; foot < 2; foot++)
        {
            int toes = animator.Skeleton!.Limbs[foot].Tip;
            Vector3 toe = place.ToWorld(pose.Joints[toes]);
            bool touches = toe.Y < animator.Skeleton.Joints[toes].Y + TouchHeight;
            _slid[foot] = touches && _before[foot] is { } before
                ? _slid[foot] + Vector3.Distance(toe with { Y = 0 }, before)
                : 0;
            _before[foot] = touches ? toe with { Y = 0 } : null;
            Worst = MathF.Max(Worst, _slid[foot]);
        }
    }
}
