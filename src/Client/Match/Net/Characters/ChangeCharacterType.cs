namespace Zanra;

/// <summary>Who controls a character from now on.</summary>
public sealed partial class ChangeCharacterType : Message
{
    [Required(2)] public partial CharacterType type { get; set; }
    [Required(3)] public partial uint charID { get; set; }
}
