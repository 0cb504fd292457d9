namespace Zanra;

/// <summary>Measures the latency and carries the server's clock; the server echoes it.</summary>
public sealed partial class Ping : Message
{
    [Required(1)] public partial uint peerID { get; set; }
    [Required(2)] public partial uint index { get; set; }
    [Optional(3)] public partial float serverTime { get; set; }

    /// <summary>How long a message takes one way, in seconds.</summary>
    [Optional(4)] public partial float latency { get; set; }
}
