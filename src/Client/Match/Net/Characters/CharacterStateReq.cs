namespace Zanra;

/// <summary>The authority asks what a character is doing.</summary>
public sealed partial class CharacterStateReq : Message
{
    [Required(1)] public partial uint charId { get; set; }
}
