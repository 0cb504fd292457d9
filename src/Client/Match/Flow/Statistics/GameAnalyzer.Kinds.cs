namespace Zanra;

public sealed partial class GameAnalyzer
{
    /// <summary>What a new score means.</summary>
    public enum ScoreState
    {
        None = 0,
        FirstScore = 1,
        Tie = 2,
        ThreePoint = 3,
        Reversal = 4,
        BuzzerBeater = 5,
        Chasing = 6,
        Leading = 7,
    }

    /// <summary>The goals whose scores are kept.</summary>
    public enum Turn
    {
        Current = 0,
        Last = 1,
        LastBefore = 2,
    }

    /// <summary>What players are compared in.</summary>
    public enum PointType
    {
        Score = 0,
        Rebound = 1,
        Steal = 2,
        Block = 3,
        Assist = 4,
    }

    /// <summary>What winning the ball is worth in the box score.</summary>
    internal enum Win
    {
        None,
        Block,
        Steal,
        Rebound,
        LooseBall,
    }

    public enum InGameAnalyticsEvent
    {
        ShootEvent = 0,
    }

    public enum InGameAnalyticsParam
    {
        GoalIn = 0,
        GoalFaild = 1,
        TwoPoint = 2,
        ThreePoint = 3,
    }
}
