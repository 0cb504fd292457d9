using Sideline;

namespace Zanra;

/// <summary>One way in which the ball moves. The ball has one for each <see cref="ID"/> and keeps one of them enabled.</summary>
public abstract partial class BallBehaviour : Component
{
    /// <summary>Which of the five this is.</summary>
    public abstract ID ballBehavID { get; }
}
