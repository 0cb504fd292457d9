namespace Zanra;

/// <summary>Switches one mentor of a character on or off.</summary>
public sealed partial class Mentor_EnablePacket : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial bool enabled { get; set; }
    [Required(3)] public partial int mentorID { get; set; }
}
