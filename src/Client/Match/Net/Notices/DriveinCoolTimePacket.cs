namespace Zanra;

/// <summary>The server holds drive-ins back for a while.</summary>
public sealed partial class DriveinCoolTimePacket : Message
{
    [Required(1)] public partial uint CharID { get; set; }
}
