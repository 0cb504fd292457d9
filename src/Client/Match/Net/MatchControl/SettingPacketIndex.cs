namespace Zanra;

/// <summary>Sets the packet index of the character whose channel it comes on.</summary>
public sealed partial class SettingPacketIndex : Message
{
    [Required(1)] public partial uint packetindex { get; set; }
    [Required(2)] public partial float timeStamp { get; set; }
}
