namespace Zanra;

/// <summary>A client leaves its match.</summary>
public sealed partial class LogOut : Message
{
    [Required(1)] public partial uint clientId { get; set; }
    [Required(2)] public partial uint reason { get; set; }
}
