namespace Zanra;

/// <summary>A card effect of a character.</summary>
public sealed partial class CardEffect : Message
{
    [Required(1)] public partial uint id { get; set; }
    [Required(2)] public partial uint level { get; set; }
    [Required(3)] public partial bool is_main { get; set; }
}
