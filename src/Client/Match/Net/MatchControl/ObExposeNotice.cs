namespace Zanra;

/// <summary>Observers have picked a player to watch.</summary>
public sealed partial class ObExposeNotice : Message
{
    /// <summary>The player's temporary id.</summary>
    [Required(1)] public partial uint charID { get; set; }
}
