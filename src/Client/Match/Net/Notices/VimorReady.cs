namespace Zanra;

/// <summary>A player's special move became usable, or stopped being usable.</summary>
public sealed partial class VimorReady : Message
{
    [Required(1)] public partial uint charId { get; set; }
    [Required(2)] public partial bool onOff { get; set; }
}
