namespace Zanra;

/// <summary>Checks who holds the ball. A client leaves the character to the channel.</summary>
public sealed partial class OwnballNotice : Message
{
    [Required(1)] public partial uint charID { get; set; }
}
