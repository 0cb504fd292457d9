namespace BackEnd;

/// <summary>The place in a queue of one player, or of a party that is to stay on one side.</summary>
public sealed class Ticket(QueueKind kind, IReadOnlyList<Player> players, bool isParty)
{
    public QueueKind Kind { get; } = kind;

    public IReadOnlyList<Player> Players { get; } = players;

    /// <summary>The characters that are wished for the computer's seats on its side.</summary>
    public IReadOnlyList<int> Mates { get; init; } = [];

    /// <summary>Its players have last been told that nobody else is on the server.</summary>
    internal bool IsAlone { get; set; }

    /// <summary>After so long a wait the computer completes the match; 0 if the queue is for people alone.</summary>
    internal int Seconds { get; set; }

    /// <summary>Ends the wait for people, unless the queue is for them alone.</summary>
    internal ITimer? Patience { get; set; }

    /// <summary>The push that tells its players that they wait no longer.</summary>
    public PushKey CancelKey { get; } = isParty ? PushKey.TeamCancel : PushKey.CancelMatch;

    public void Push(PushKey key, object? detail = null)
    {
        foreach (Player player in Players)
        {
            player.Push(key, detail);
        }
    }
}
