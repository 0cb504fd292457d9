namespace BackEnd;

/// <summary>What one player did in a ranked match, and how it ended.</summary>
public sealed record RankedGame(int Character, int OwnTeamPoints, int OtherTeamPoints)
{
    public bool IsWon => !HasLeft && OwnTeamPoints > OtherTeamPoints;

    /// <summary>The computer played for him at the end, which counts as a loss.</summary>
    public bool HasLeft { get; init; }

    public int Points { get; init; }

    public int Threes { get; init; }

    public int Rebounds { get; init; }

    public int Blocks { get; init; }

    public int Assists { get; init; }

    public int Steals { get; init; }

    public int LooseBalls { get; init; }
}
