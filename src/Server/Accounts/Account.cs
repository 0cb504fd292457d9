namespace BackEnd;

/// <summary>An account as the database held it when it was read.</summary>
/// <param name="Uid">What everybody knows the account by.</param>
/// <param name="Name">What others see; empty until the user has chosen it.</param>
/// <param name="Icon">The head that he shows.</param>
/// <param name="Frame">The frame around that head.</param>
/// <param name="Starter">The character that he chose at his first login; 0 before.</param>
/// <param name="Exp">All experience so far.</param>
/// <param name="Coin">The currency that matches bring.</param>
/// <param name="Cash">The rare currency.</param>
/// <param name="Credit">His reputation, of which 100 is spotless.</param>
/// <param name="RankStage">His stage of the ladder; smaller is better.</param>
/// <param name="BestStage">The best stage that he has ever reached; 0 before his first ranked match.</param>
/// <param name="Created">Seconds since 1970.</param>
/// <param name="Seen">The second at which its player last came or went.</param>
public sealed record Account(
    int Uid, string Name, int Icon, int Frame, int Starter, int Exp, int Coin, int Cash, int Credit, int RankStage,
    int BestStage, long Created, long Seen)
{
    public int Level => Economy.AccountLevel(Exp);
}
