namespace Zanra;

/// <summary>The authority gives a character its state back.</summary>
public sealed partial class RecoveryCharacterState : Message
{
    [Required(1)] public partial uint charId { get; set; }
    [Required(2)] public partial CharacterState? state { get; set; }
}
