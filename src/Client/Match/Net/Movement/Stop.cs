/*
 * Ties a stop to a turn and a packet index; a null currentPosition is not written.
 */
namespace Zanra;

/// <summary>The authority stops a character.</summary>
public sealed partial class Stop : Message
{
    [Required(1)] public partial uint turn { get; set; }
    [Required(2)] public partial uint packetindex { get; set; }
    [Required(3)] public partial Vec3? currentPosition { get; set; }
}
