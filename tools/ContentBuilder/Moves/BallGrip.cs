namespace Sideline.ContentBuilder;

/// <summary>How the ball lies in the hands.</summary>
internal enum BallGrip { Left, Right, BothSides, ShootingRight, ShootingLeft }
