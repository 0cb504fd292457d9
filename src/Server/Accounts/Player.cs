namespace BackEnd;

/// <summary>Somebody who is logged in, for as long as he has a connection.</summary>
public sealed class Player
{
    private readonly World _world;

    internal Player(World world, int uid, Connection connection)
    {
        (_world, Uid, Connection, Invitations) = (world, uid, connection, new Invitations(world, uid));
        (Name, HasStarter) = (Account.Name, Account.Starter != 0);
    }

    public int Uid { get; }

    /// <summary>What the account is called, kept here for lists of everybody. Empty until its user has chosen it.</summary>
    public string Name { get; internal set; }

    /// <summary>He has chosen his first player, too.</summary>
    internal bool HasStarter { get; set; }

    /// <summary>He has come to the lobby, where others can meet him: what they ask a newcomer before, he doesn't see.</summary>
    public bool HasArrived => Name.Length > 0 && HasStarter;

    public Connection Connection { get; internal set => Move(out field, value); }

    /// <summary>For how long the back end had run when he came.</summary>
    public TimeSpan Since { get; internal set; }

    /// <summary>Read from the database at every use.</summary>
    public Account Account => _world.Accounts.Get(Uid);

    /// <summary>
    /// He has a connection. Who has lost his during a match stays in his party until the match is over.
    /// </summary>
    public bool IsHere => Connection.Player == this;

    public Party? Party { get; internal set; }

    /// <summary>The party that he was in last, until he left it or was sent out.</summary>
    internal (int Id, bool IsSentOut) LeftParty { get; set; }

    /// <summary>His place in a queue, while he waits.</summary>
    public Ticket? Ticket { get; internal set => Move(out field, value); }

    /// <summary>The match that was found for him, from its ready check until he is back in the lobby.</summary>
    public Room? Room { get; internal set => Move(out field, value); }

    /// <summary>Those that have come for him.</summary>
    public Invitations Invitations { get; }

    /// <summary>How many lines he may still say with a horn: those that he has spent.</summary>
    internal int Horns { get; set; }

    /// <summary>When he last looked at the rewards of a newcomer's days.</summary>
    public Day NewcomerDaysShown { get; internal set; }

    /// <summary>His match is over, and he has not come back to his party's room yet.</summary>
    internal bool ReadsResult { get; set; }

    /// <summary>He plays on his own machine, against the computer, or practises or watches a replay there.</summary>
    public bool PlaysAlone { get; internal set => Move(out field, value); }

    /// <summary>The match of others that he watches.</summary>
    internal RunningMatch? Watched { get; set => Move(out field, value); }

    /// <summary>What his friends see: 1 in the lobby, 2 in a queue, 3 in a match. Who is not here has 0.</summary>
    public int Status => !IsHere ? 0 : Room is not null || PlaysAlone || Watched is not null ? 3 : Ticket is not null ? 2 : 1;

    /// <summary>Tells him something as soon as the current act has succeeded.</summary>
    public void Push(PushKey key, object? detail = null)
    {
        // His old connection may be somebody else's by now.
        if (Connection.Player is null || IsHere)
        {
            _world.Post(Connection, (ushort)key, Replies.Success(detail));
        }
    }

    /// <summary>Tells him of a refusal that answers no request of his.</summary>
    public void Push(Refusal refusal)
        => _world.Post(Connection, (ushort)PushKey.HeartReply, Replies.Error(refusal, Connection.ReadsChinese));

    /// <summary>Sets what <see cref="Status"/> depends on.</summary>
    private void Move<T>(out T place, T value)
    {
        place = value;
        _world.Friends.Follow(Uid);
    }
}
