/*
 * Names a style by index; grade and star stay off the wire while they are 0.
 */
namespace Zanra;

/// <summary>An equipped special-move style.</summary>
public sealed partial class VimorStyle : Message
{
    [Required(1)] public partial uint index { get; set; }
    [Optional(2)] public partial uint grade { get; set; }
    [Optional(3)] public partial uint star { get; set; }
}
