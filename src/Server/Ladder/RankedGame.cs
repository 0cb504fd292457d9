namespace BackEnd;

/// <summary>What one player did in a ranked match, and how it ended.</summary>
public sealed record RankedGame(int Character, int OwnTeamPoints, int OtherTeamPoints) : Figures
{
    public bool IsWon => !HasLeft && OwnTeamPoints > OtherTeamPoints;

    /// <summary>The computer played for him at the end, which counts as a loss.</summary>
    public bool HasLeft { get; init; }
}
