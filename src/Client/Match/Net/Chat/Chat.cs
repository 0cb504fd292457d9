namespace Zanra;

/// <summary>A fixed phrase that a character says.</summary>
public sealed partial class Chat : Message
{
    [Required(1)] public partial uint charId { get; set; }

    /// <summary>The phrase's text key.</summary>
    [Required(2)] public partial string? messageKey { get; set; }

    [Optional(3)] public partial bool toSameTeam { get; set; }

    public static Chat SetValues(uint charId, string messageKey) => new() { charId = charId, messageKey = messageKey };
}
