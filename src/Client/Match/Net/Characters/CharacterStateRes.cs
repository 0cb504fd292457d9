namespace Zanra;

/// <summary>What a character is doing, in answer to the authority.</summary>
public sealed partial class CharacterStateRes : Message
{
    [Required(1)] public partial uint charId { get; set; }
    [Required(2)] public partial CharacterState? state { get; set; }
}
