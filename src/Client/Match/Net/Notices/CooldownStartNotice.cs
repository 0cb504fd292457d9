namespace Zanra;

/// <summary>A cooldown that the server starts.</summary>
public sealed partial class CooldownStartNotice : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial int cooldownIndex { get; set; }

    /// <summary>What remains of the cooldown, in seconds.</summary>
    [Optional(3)] public partial float cooldownTime { get; set; }
}
