namespace Zanra;

/// <summary>Takes the controls away from the players of this client, or gives them back.</summary>
public sealed partial class FreezeUser : Message
{
    [Required(1)] public partial uint charId { get; set; }
    [Required(2)] public partial bool freezing { get; set; }
}
