namespace Zanra;

/// <summary>Asks for the next view of the match server.</summary>
public sealed partial class C2SSyncCharPosNext : Message
{
    [Required(1)] public partial uint serialNum { get; set; }
}
