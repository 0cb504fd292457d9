namespace Zanra;

/// <summary>Names the peer that hosts the match.</summary>
public sealed partial class OptimalHost : Message
{
    [Required(1)] public partial uint peerId { get; set; }
}
