namespace Zanra;

/// <summary>The jump ball, in which a goal-driven player has nothing to choose.</summary>
public sealed class AIStateJumpBall : AIGoal;
