namespace Zanra;

/// <summary>Reports this client's own loading progress.</summary>
public sealed partial class LoadingComplete : Message
{
    [Required(1)] public partial uint peerID { get; set; }

    /// <summary>In per cent.</summary>
    [Required(2)] public partial uint progress { get; set; }
}
