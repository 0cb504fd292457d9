using System.Numerics;

namespace Sideline;

/// <summary>Something soft that acts on a ball all the while it flies through or against it: a net, a wind.</summary>
public interface IMedium
{
    /// <summary>Whether a ball at this place could feel it.</summary>
    bool Reaches(Vector3 position);

    /// <summary>The medium's push on the ball, in metres a second each second. It may also brake the spin.</summary>
    Vector3 Act(ref FlyingBall ball, float seconds);
}
