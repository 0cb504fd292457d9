namespace Zanra;

/// <summary>New statistics of the character whose channel it comes on.</summary>
public sealed partial class Mento_ChangeStat : Message
{
    [Required(1)] public partial uint CharID { get; set; }
    [Required(2)] public partial StatData? stat { get; set; }
}
