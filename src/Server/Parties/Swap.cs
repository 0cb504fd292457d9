namespace BackEnd;

/// <summary>One member of a party has asked another to change seats with him.</summary>
public sealed class Swap(Player asker, Player asked)
{
    public Player Asker { get; } = asker;

    public Player Asked { get; } = asked;

    /// <summary>Ends the wait for an answer. It is kept so that it is not collected before its time.</summary>
    internal ITimer? Deadline { get; set; }
}
