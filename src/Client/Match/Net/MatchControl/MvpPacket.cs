namespace Zanra;

/// <summary>Names the match's most valuable player.</summary>
public sealed partial class MvpPacket : Message
{
    [Required(1)] public partial uint charID { get; set; }
}
