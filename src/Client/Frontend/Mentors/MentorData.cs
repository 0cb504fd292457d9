/// <summary>A mentor who exists, and what it takes to have him.</summary>
/// <param name="Id">His row in the table of the match, which says what he does and when.</param>
/// <param name="IsCoach">Else he is an assistant.</param>
/// <param name="Level">The account's level from which on he can be hired.</param>
/// <param name="Coins">What he costs; 0 for who is there from the start.</param>
/// <param name="Pieces">How many pieces he costs instead.</param>
public sealed record MentorData(int Id, bool IsCoach, int Level, int Coins, int Pieces);
