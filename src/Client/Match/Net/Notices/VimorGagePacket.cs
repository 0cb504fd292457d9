namespace Zanra;

/// <summary>A player's special-move gauge as the server counts it.</summary>
public sealed partial class VimorGagePacket : Message
{
    [Required(1)] public partial float time { get; set; }
    [Required(2)] public partial uint CharID { get; set; }
    [Required(3)] public partial float Gage { get; set; }

    /// <summary>What the last action added.</summary>
    [Optional(4)] public partial float ActionGage { get; set; }
}
