namespace Zanra;

/// <summary>One effect of a character's runes.</summary>
public sealed partial class runeInfo : Message
{
    [Required(1)] public partial uint effect_id { get; set; }
    [Required(2)] public partial float value { get; set; }
}
