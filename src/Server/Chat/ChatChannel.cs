namespace BackEnd;

/// <summary>Whom a chat message is for, by its "type". One of any other type reaches nobody.</summary>
internal enum ChatChannel
{
    Everybody = 1,
    Party = 2,

    /// <summary>Both sides of the match that was found.</summary>
    Room = 3,

    /// <summary>The one account that the message names as "fuid".</summary>
    Private = 4,

    /// <summary>The club of whoever says it.</summary>
    Club = 5,

    /// <summary>Everybody, in the banner too. Each line takes a horn.</summary>
    Horn = 6,
}
