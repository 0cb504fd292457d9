namespace Zanra;

/// <summary>Part of the protocol; clients neither send nor handle it.</summary>
public sealed partial class ShootSuccessPacket : Message
{
    [Required(1)] public partial uint charID { get; set; }
}
