namespace Zanra;

/// <summary>A shot is called off while the ball is still in the hands.</summary>
public sealed partial class ShootCancelReq : Message
{
    [Required(1)] public partial uint charID { get; set; }
}
