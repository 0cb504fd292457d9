namespace Zanra;

/// <summary>Part of the protocol; clients neither send nor handle it.</summary>
public sealed partial class GameRemainTimePacket : Message
{
    [Required(1)] public partial uint turn { get; set; }
    [Required(2)] public partial float GameRemainTime { get; set; }
}
