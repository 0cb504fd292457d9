namespace Zanra;

/// <summary>How far one player's client has loaded.</summary>
public sealed partial class LoadingState : Message
{
    [Required(1)] public partial uint model { get; set; }
    [Required(2)] public partial uint charID { get; set; }
    [Required(3)] public partial CharacterType type { get; set; }
    [Required(4)] public partial string? nickName { get; set; }

    /// <summary>In per cent.</summary>
    [Required(5)] public partial uint progress { get; set; }

    /// <summary>His client is not there, and the match waits for him.</summary>
    [Optional(6)] public partial bool isAway { get; set; }
}
