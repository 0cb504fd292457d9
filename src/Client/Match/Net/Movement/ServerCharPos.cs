namespace Zanra;

/// <summary>Where the match server sees a character.</summary>
public sealed partial class ServerCharPos : Message
{
    [Required(1)] public partial uint CharID { get; set; }
    [Required(2)] public partial float x { get; set; }
    [Required(3)] public partial float z { get; set; }
    [Required(4)] public partial float yaw { get; set; }
}
