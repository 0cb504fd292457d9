namespace Sideline.ContentBuilder;

/// <summary>The ball rests in a grip, or goes from one hand over the floor to the same or the other hand.</summary>
internal readonly record struct BallHold(bool Bounces, BallGrip Grip, BallGrip Next, float Start, float End)
{
    public bool UsesBothHands => Grip > BallGrip.Right;
}
