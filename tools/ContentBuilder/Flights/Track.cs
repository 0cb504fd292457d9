using System.Numerics;

namespace Sideline.ContentBuilder.Flights;

/// <summary>Everything that happened to one thrown ball. Reused from try to try.</summary>
internal sealed class Track
{
    public enum End
    {
        StillFlying,
        AtRest,
        LeftCourt,
        Stuck,
    }

    public List<Sample> Samples { get; } = [];

    public List<Hit> Hits { get; } = [];

    /// <summary>The force on the net, in newtons.</summary>
    public List<(float Time, Vector3 Force)> Pushes { get; } = [];

    /// <summary>When the ball's middle fell through the ring; negative when it never did.</summary>
    public float GoalTime { get; set; }

    /// <summary>The deepest that a ball beside the net pressed into it.</summary>
    public float NetDent { get; set; }

    public End Ending { get; set; }

    public bool Scores => GoalTime >= 0;

    public void Clear()
    {
        Samples.Clear();
        Hits.Clear();
        Pushes.Clear();
        GoalTime = -1;
        NetDent = 0;
        Ending = End.StillFlying;
    }

    public readonly record struct Sample(float Time, Vector3 Position, Quaternion Turn);

    /// <summary>A moment at which the ball struck something.</summary>
    public readonly record struct Hit(float Time, Part Part, float Speed, Vector3 Position);
}
