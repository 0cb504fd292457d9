namespace Zanra;

/// <summary>A line of the server's calculation log.</summary>
public sealed partial class DebugCalculog : Message
{
    [Required(1)] public partial uint charID { get; set; }
    [Required(2)] public partial string? Calculog { get; set; }
}
