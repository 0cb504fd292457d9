namespace Zanra;

/// <summary>The user has taken over a team-mate.</summary>
public sealed partial class ChangeUserControlPlayer : Message
{
    [Required(1)] public partial uint charID { get; set; }
}
