namespace Zanra;

/// <summary>How a shot is decided that is rolled only shortly before the ball leaves the hand.</summary>
/// <param name="Flight">The kind of the ball's flight.</param>
/// <param name="Search">The place that a recorded flight is looked up for.</param>
public sealed record DeferredShot(BallBehaviour.Type Flight, ShotPoint Search)
{
    /// <summary>The shooter's modifiers that change the chance of this very shot: by a share, and by points.</summary>
    public (MentorBehaviour.ID Prb, MentorBehaviour.ID Abs)? Modifiers { get; init; }

    /// <summary>Where the ball's flight begins.</summary>
    public ShotPoint Release { get; init; } = ShotPoint.Hand;

    /// <summary>The place that decides between two points and three; without one the shot always counts two.</summary>
    public ShotPoint? ThreePointFrom { get; init; } = ShotPoint.Feet;

    /// <summary>It counts three wherever it is taken.</summary>
    public bool IsAlwaysThree { get; init; }

    /// <summary>It counts three if the way from there to the rim crosses the line, not by the area it is in.</summary>
    public bool AsksLineByRay { get; init; }

    /// <summary>The hand and the jump are kept inside the area that the shooter may move in.</summary>
    public bool StaysOnCourt { get; init; }

    /// <summary>The ball's authority is told the time of the clip's "cancel" event, rather than 0.</summary>
    public bool HasCancelTime { get; init; } = true;
}
