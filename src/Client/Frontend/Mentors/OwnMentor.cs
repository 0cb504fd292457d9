/// <summary>A mentor whom the account has.</summary>
/// <param name="Insid">His own number: there can be several of the same assistant.</param>
/// <param name="Id">Who he is.</param>
public sealed record OwnMentor(int Insid, int Id);
