namespace Zanra;

/// <summary>The match server's answer to a login.</summary>
public sealed partial class LoginRes : Message
{
    [Required(1)] public partial ID result { get; set; }

    /// <summary>The number by which the match knows this client from now on.</summary>
    [Required(2)] public partial uint peerid { get; set; }

    /// <summary>The user's character in the match.</summary>
    [Required(3)] public partial uint charid { get; set; }

    [Required(4)] public partial string? nickname { get; set; }

    /// <summary>Whether a login succeeded, or why it did not.</summary>
    public enum ID
    {
        SUCCESS = 0,
        SUCCESS_GAME_RESUME = 1,
        ERROR_NEW_USER = 2,
        ERROR_DUPLICATE = 3,
        ERROR_INVALID_NICKNAME = 4,
        ERROR_NICKNAME_SIZE = 5,
        ERROR_INVALID_ID = 6,
        ERROR_ID_SIZE = 7,
        ERROR_PASSWORD_INVALID = 8,
        ERROR_PASSWORD_SIZE = 9,
        ERROR_INTERNAL = 10,
    }

    /// <summary>The last answer that a connecting transport took.</summary>
    public static LoginRes? last { get; set; }
}
