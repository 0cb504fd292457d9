/// <summary>The "err" of a reply of the back end, which says what the client does with the reply's "reason".</summary>
internal enum ReplyCode
{
    Success = 0,

    /// <summary>A box with one button.</summary>
    Message = 1,

    /// <summary>The connection is closed, and a box's button runs "ok_load".</summary>
    SessionOver = 2,

    /// <summary>A box whose buttons run "ok_load" and "cancel_load".</summary>
    Choice = 3,

    /// <summary>Whoever asked is told, through his error callback.</summary>
    Refused = 4,

    LoginQueue = 5,

    /// <summary>Like <see cref="SessionOver"/>, but who plays against the computer hears of it at his next request.</summary>
    Kicked = 6,

    /// <summary>Words that float over the lobby for a moment.</summary>
    Toast = 7,
}
