namespace Zanra;

/// <summary>Sent by the server and echoed with the match clock.</summary>
public sealed partial class HeartBeat : Message
{
    [Required(1)] public partial uint index { get; set; }
    [Optional(2)] public partial float Time { get; set; }
}
