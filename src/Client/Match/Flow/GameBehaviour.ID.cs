namespace Zanra;

public abstract partial class GameBehaviour
{
    /// <summary>The states of a match.</summary>
    public enum ID
    {
        None = 0,
        MatchWaiting = 1,
        Jumpball = 3,
        Playing = 4,
        BallClear = 5,
        GoalIn = 6,
        AttackReady = 7,
        ShotclockViolation = 8,
        MatchResult = 9,
        Opening = 10,
        ExtraTimeAttack = 11,
    }
}
