namespace Zanra;

/// <summary>Asks for a channel's messages; the server answers with the result.</summary>
public sealed partial class SubscribeChannel : Message
{
    [Required(1)] public partial uint channel { get; set; }
    [Optional(2)] public partial bool result { get; set; }
}
