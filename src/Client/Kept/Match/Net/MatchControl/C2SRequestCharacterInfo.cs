namespace Zanra;

/// <summary>Part of the protocol; clients neither send nor handle it.</summary>
public sealed partial class C2SRequestCharacterInfo : Message
{
    [Required(1)] public partial uint data { get; set; }
}
