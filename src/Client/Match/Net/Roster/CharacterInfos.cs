namespace Zanra;

/// <summary>The players of a match, in one part or several; the part with index 0 is the last.</summary>
public sealed partial class CharacterInfos : Message
{
    [Repeated(1)] public partial List<CharacterInfo> charInfos { get; }
    [Required(2)] public partial int index { get; set; }
}
