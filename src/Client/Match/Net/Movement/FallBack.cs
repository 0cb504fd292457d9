namespace Zanra;

/// <summary>Part of the protocol; clients neither send nor handle it.</summary>
public sealed partial class FallBack : Message
{
    [Required(1)] public partial uint TollancharID { get; set; }
    [Required(2)] public partial uint FallBackcharID { get; set; }
}
