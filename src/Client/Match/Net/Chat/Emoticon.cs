namespace Zanra;

/// <summary>An emoticon that a character shows.</summary>
public sealed partial class Emoticon : Message
{
    [Required(1)] public partial uint charId { get; set; }

    /// <summary>The emoticon's name.</summary>
    [Required(2)] public partial string? messageKey { get; set; }
}
