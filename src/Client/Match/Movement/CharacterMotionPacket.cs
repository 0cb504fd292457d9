namespace Zanra;

/// <summary>A ball handler has changed the dribbling hand.</summary>
public sealed partial class CharacterMotionPacket : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial uint turn { get; set; }
    [Required(3)] public partial bool righthand { get; set; }
    [Required(4)] public partial float yaw { get; set; }
}
