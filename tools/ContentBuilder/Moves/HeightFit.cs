namespace Sideline.ContentBuilder;

/// <summary>Scales the jump so that the ball is at a given height at an event, whatever the body's size.</summary>
internal readonly record struct HeightFit(string EventName, float BallHeight);
