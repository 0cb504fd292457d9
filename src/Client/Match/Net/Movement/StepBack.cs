namespace Zanra;

/// <summary>Part of the protocol; clients neither send nor handle it.</summary>
public sealed partial class StepBack : Message
{
    [Required(1)] public partial uint postupcharID { get; set; }
    [Required(2)] public partial uint stepbackcharID { get; set; }
}
