namespace Zanra;

/// <summary>A start and a target point of a character, for developers.</summary>
public sealed partial class Debug_PositionPacket : Message
{
    [Required(1)] public partial uint CharID { get; set; }
    [Required(2)] public partial float StartPosx { get; set; }
    [Required(3)] public partial float StartPosz { get; set; }
    [Required(4)] public partial float TarGetPosx { get; set; }
    [Required(5)] public partial float TarGetPosz { get; set; }
}
