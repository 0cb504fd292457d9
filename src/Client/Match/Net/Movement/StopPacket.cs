/*
 * Gives the stopping place as bare X and Z values, so the message carries no height.
 */
namespace Zanra;

/// <summary>Tells the authority where a character stopped.</summary>
public sealed partial class StopPacket : Message
{
    [Required(1)] public partial uint turn { get; set; }
    [Required(2)] public partial CharacterBehaviour.ID behaviour { get; set; }
    [Required(3)] public partial float StopPosX { get; set; }
    [Required(4)] public partial float StopPosZ { get; set; }
}
