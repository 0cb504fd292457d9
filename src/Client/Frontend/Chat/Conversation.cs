/// <summary>Where something is said in the chat.</summary>
/// <param name="Channel">Whom it reaches, by the back end's number.</param>
/// <param name="Friend">The other one, if there are only two.</param>
public readonly record struct Conversation(int Channel, int Friend = 0)
{
    private const int WithFriend = 4;

    /// <summary>Not a conversation of its own: what others wrote to the user alone and he has not read.</summary>
    internal const int Missed = 7;

    /// <summary>Not a conversation of its own: all that was said in the club while the user was away.</summary>
    internal const int SaidInClub = 9;

    /// <summary>Said to everybody with a horn.</summary>
    internal const int ByHorn = 6;

    /// <summary>All who are in the lobby.</summary>
    public static readonly Conversation Everybody = new(1);

    /// <summary>The user's party.</summary>
    public static readonly Conversation Party = new(2);

    /// <summary>The user's club.</summary>
    public static readonly Conversation Club = new(5);

    public static Conversation With(int friend) => new(WithFriend, friend);

    /// <summary>Where a message belongs that has come from somebody; none if not into the lobby's chat.</summary>
    public static Conversation? Of(int channel, int sender) => channel switch
    {
        WithFriend => With(sender),
        ByHorn => Everybody,
        _ when channel == Everybody.Channel || channel == Party.Channel || channel == Club.Channel => new(channel),
        _ => null,
    };
}
